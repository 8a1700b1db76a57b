import { interfaceOf } from '../core/interface-of';

/** Decides how the features of a vector tile look. Only the older build publishes it. */
export class VectorTileRenderer extends interfaceOf('canRender', 'render', 'unRender', 'show') {}
