import { SdkObject } from '../../core/sdk-object';

/** Hosts may name it; it has nothing to offer. */
export class Symbol2Image extends SdkObject {}
