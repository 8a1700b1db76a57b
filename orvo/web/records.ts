import { optional, record } from '../core/record';

/** What a service tells about one of its layers; each kind of service adds fields of its own. */
export class ServiceCapability extends record({
  $type: 'ServiceCapability',
  name: optional<string>(),
  /** the EPSG code of the layer's data */
  srid: optional<number>(),
}) {}

export class ServiceIdentification extends record({
  $type: 'ServiceIdentification',
  title: optional<string>(),
  serviceType: optional<string>(),
  serviceTypeVersion: optional<string>(),
}) {}

export class ServiceOperation extends record({
  $type: 'ServiceOperation',
  name: optional<string>(),
  operate: optional<unknown>(),
}) {}

export class ServiceMetadata extends record({
  $type: 'ServiceMetadata',
  identification: optional<ServiceIdentification>(),
  operations: optional<ServiceOperation[]>(),
  contents: optional<unknown>(),
}) {}
