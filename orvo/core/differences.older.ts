/* Geometries */
export const roundedToTexts = true;
/**
 * TypeScript gives this constant the literal type `false`, not `boolean`, so code that checks it
 * is typed for this one value.
 */
export const pathCopiesKeepReference = false;
export const envelopesKeepReference = false;

/* Layers */
export const zoomMargin = 0;
export const handlesAtAllCorners = true;
export const addingRaises = true;
export const bareFeaturesShow = true;
export const pickedClustersScatter = false;
/**
 * A number among flags: set to 0, it would count as false wherever it is tested for truth.
 */
export const vectorTileLayer = 12;
export const vectorTilesNeedSize = false;
export const vectorTilesKeepStyles = false;

/* Symbols */
export const barePictures = true;
export const zeroOutline = 3;

/* Commands and tools */
export const clearAllIsGrey = false;
export const drawsWithCrosshair = false;
export const editingEndsItself = false;
export const measuredDecimals = 4;
export const selectMeasureLayer = 'SelectMeasuerLayer';

/* Plot symbols */
export const plotTypes = { algorithm: 'plotalgorithm', polyline: 'polyline', polygon: 'polygon' };
export const dragsChangeHeight = false;
