import type { PageLayout } from '../../map/page-layout';
import type { Pattern } from '../../render/patterns';

/** What the host's view gets to edit a pattern, and to choose from. */
export interface PatternRequest {
  pattern?: Pattern;
  /** Pictures. */
  northArrows?: unknown[];
  /** Layers that have a legend. */
  legendLayers?: { layerId: string; layerAlias: string }[];
}

/** The text of a scale bar. */
export const scaleOf = (sheet: PageLayout) => `1:${sheet.getScale()}`;
