/*
 * Values by which the older build differs; `differences.older.ts` has its own. Single constants, so that
 * pages which are bundled carry only those that they use.
 */

/* Geometries */

/** Coordinates in GeoJSON that are rounded to digits are texts. */
export const roundedToTexts = false;
/** The copy of a path has the path's spatial reference. */
export const pathCopiesKeepReference = true;
/** The envelope of a geometry has its spatial reference. */
export const envelopesKeepReference = true;

/* Layers */

/** Keeps a layer visible at its farthest zoom level; in metres a pixel. */
export const zoomMargin = 0.001;
/** Boxes that are edited have a handle at each corner, not only at two. */
export const handlesAtAllCorners = false;
/** What was removed from a layer lies above all others when it is added again. */
export const addingRaises = false;
/** A feature layer without a symbol shows features in the engine's own look. */
export const bareFeaturesShow = false;
/** A cluster that `hitTest` meets shows its elements. */
export const pickedClustersScatter = true;
/** The code of layers of vector tiles in `LayerType`. */
export const vectorTileLayer = 14;
/** Vector tiles show only if their layer is told their size or their projection. */
export const vectorTilesNeedSize = true;
/** Vector tiles are drawn by the look that a symbol had at first. */
export const vectorTilesKeepStyles = true;

/* Symbols */

/** Markers may hold their picture as bare Base64 text, not only its address. */
export const barePictures = false;
/** How wide the outline of a text is drawn that has a width of 0. */
export const zeroOutline = 0;

/* Commands and tools */

/** A command that empties all layers is greyed out. */
export const clearAllIsGrey = true;
/** Tools that draw show a crosshair at every move, whatever their cursor is. */
export const drawsWithCrosshair = true;
/** To edit an element ends when the next one comes, and at a press that the tool turns down. */
export const editingEndsItself = true;
/** The decimals of coordinates that are measured. */
export const measuredDecimals = 6;
/** The command that selects on the layer of what was measured. */
export const selectMeasureLayer = 'SelectMeasureLayer';

/* Plot symbols */

/** What they answer as their type that have none of their own, and the two plainest. */
export const plotTypes = {
  algorithm: '../PlotAlgorithm',
  polyline: '../../../sfs/geom/Polyline',
  polygon: '../../../sfs/geom/Polygon',
};
/** Their signs get the height of the pointer when they are dragged. */
export const dragsChangeHeight = true;
