/*
 * Posts requests for routes, closest facilities and service areas and rebuilds the answers, in two
 * styles. One client returns promises and puts the name of the network into the path. The other
 * reports to success and failure callbacks and sends its analyses through one shared solve. Both
 * pass the request on as the caller left it, so normalize and isValid are the caller's to call
 * beforehand.
 */
import { interfaceOf } from '../../core/interface-of';
import { list, optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';
import type { Failure, Success } from '../ask';
import { post, rebuilt } from '../call';
import { callbackClient } from '../callback-client';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';
import { ServiceCapability } from '../records';
import type {
  ClosestFacilityOutput,
  ClosestFacilityResult,
  RouteOutput,
  RouteResult,
  ServiceAreaOutput,
  ServiceAreaResult,
} from './answers';
import type {
  ClosestFacilityInput,
  ClosestFacilityParameters,
  RouteInput,
  RouteParameters,
  ServiceAreaInput,
  ServiceAreaParameters,
} from './requests';

/** A way to count what roads cost. */
export class WNASExpressionsSummary extends record({
  $type: 'WNASExpressionsSummary',
  name: optional<string>(),
  alias: optional<string>(),
  impedance: optional<string>(),
}) {}

export class WNASExpressionsSummaries extends record({
  $type: 'WNASExpressionsSummaries',
  routeExpressions: list<WNASExpressionsSummary>,
  closestFacilityExpressions: list<WNASExpressionsSummary>,
  serviceAreaExpressions: list<WNASExpressionsSummary>,
}) {}

export class WNASCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  radius: optional<number>(),
  expressions: optional<WNASExpressionsSummaries>(),
  $type: 'WNASCapability',
}) {}

/**
 * Both interfaces take their method names from this list, so a change here reaches the promising
 * and the calling client alike.
 */
const analyses = ['route', 'closestFacility', 'serviceArea'];

export class IWNASService extends interfaceOf(IGeoService, ...analyses) {}

/** Finds ways on a network of roads. */
export class RestWNASService extends geoClient('wnas', IWNASService, {
  route: (network: string, input: RouteInput) =>
    post([network, 'route'], {}, input, (output?: RouteOutput) => {
      // Roads can arrive without fields that another road of the chain brings, so reset has to run
      // before the caller reads them. An empty answer, or one without roads, passes through as it
      // is.
      output?.roadInfo?.reset();
      return output;
    }),
  closestFacility: (network: string, input: ClosestFacilityInput) =>
    post([network, 'closestFacility'], {}, input, rebuilt<ClosestFacilityOutput>),
  serviceArea: (network: string, input: ServiceAreaInput) =>
    post([network, 'serviceArea'], {}, input, rebuilt<ServiceAreaOutput>),
}) {}

export class INetworkAnalysisService extends interfaceOf(...analyses) {}

/** The same, of a service that knows one network. */
export class RestNetworkAnalysisService extends callbackClient(INetworkAnalysisService, {
  /** @param path with a slash before it */
  solve: (path: string, parameters: object) => post(path.slice(1), {}, parameters, rebuilt<never>),
}) {
  /**
   * Returns nothing: the result or the failure comes through the callbacks. The slash is cut off
   * in solve, so '/route' is posted as 'route'.
   */
  route(parameters: RouteParameters, success?: Success<RouteResult>, failure?: Failure) {
    this.solve('/route', parameters, success, failure);
  }

  closestFacility(
    parameters: ClosestFacilityParameters,
    success?: Success<ClosestFacilityResult>,
    failure?: Failure,
  ) {
    this.solve('/closestFacility', parameters, success, failure);
  }

  serviceArea(
    parameters: ServiceAreaParameters,
    success?: Success<ServiceAreaResult>,
    failure?: Failure,
  ) {
    this.solve('/serviceArea', parameters, success, failure);
  }
}
