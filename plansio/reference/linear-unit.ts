/** Metres in the unit of each EPSG code: metre, foot, US survey foot, kilometre. */
const METRES: Record<number, number> = { 9001: 1, 9002: 0.3048, 9003: 1200 / 3937, 9036: 1000 };

export class LinearUnit {
  private readonly code: number;

  constructor(code: number) {
    this.code = code;
  }

  getCode(): number {
    return this.code;
  }

  /** Metres per unit; NaN for an unknown code. */
  getConversionFactor(): number {
    return METRES[this.code] ?? Number.NaN;
  }

  IsEqual(other: LinearUnit): boolean {
    return this.getConversionFactor() === other.getConversionFactor();
  }

  Clone(): LinearUnit {
    return new LinearUnit(this.code);
  }
}
