import { Facility } from '../../analysis/facility';
import { list, optional, own, record } from '../../core/record';

/** Facilities of one type. */
export class FacilitySchema extends record({
  typeCode: optional<string | number>(),
  /** Also the name of the symbol that shows them. */
  typeName: optional<string>(),
  alias: optional<string>(),
  facilities: own(list<Facility>),
}) {
  /** Anything but a facility is ignored. */
  addFacility(facility: Facility) {
    if (facility instanceof Facility) this.facilities.push(facility);
  }

  getCount(): number {
    return this.facilities.length;
  }

  getFacility(index: number): Facility | undefined {
    return this.facilities[index];
  }

  getTypeCode() {
    return this.typeCode;
  }

  getTypeName() {
    return this.typeName;
  }
}

/** The types of facilities that a host offers. */
export class FacilityProvider extends record({ facilitySchemas: own(list<FacilitySchema>) }) {
  /** Anything but a schema is ignored. */
  add(schema: FacilitySchema) {
    if (schema instanceof FacilitySchema) this.facilitySchemas.push(schema);
  }

  find(typeCode: string | number): FacilitySchema | undefined {
    // biome-ignore lint/suspicious/noDoubleEquals: a number finds the code that is its text.
    return this.facilitySchemas.find(schema => schema.typeCode == typeCode);
  }

  /** The list itself, not a copy. */
  list(): FacilitySchema[] {
    return this.facilitySchemas;
  }
}
