/** In which the older build answers otherwise than this one; `differences.older.ts` has its values. */
export const differences = {
  /** Coordinates in GeoJSON that are rounded to digits are texts. */
  roundedToTexts: false,
  /** The copy of a path has the path's spatial reference. */
  pathCopiesKeepReference: true,
  /** The envelope of a geometry has its spatial reference. */
  envelopesKeepReference: true,
  /** Boxes that are edited have a handle at each corner, not only at two. */
  handlesAtAllCorners: false,
  /** The code of layers of vector tiles in `LayerType`. */
  vectorTileLayer: 14,
  /** Keeps a layer visible at its farthest zoom level; in map units a pixel. */
  zoomMargin: 0.001,
  /** A command that empties all layers is greyed out. */
  clearAllIsGrey: true,
  /** Tools that draw show a crosshair at every move, whatever their cursor is. */
  drawsWithCrosshair: true,
  /** To edit an element ends when the next one comes, and at a press that the tool turns down. */
  editingEndsItself: true,
  /** Vector tiles show only if their layer is told their size or their projection. */
  vectorTilesNeedSize: true,
  /** Vector tiles are drawn by the look that a symbol had at first. */
  vectorTilesKeepStyles: true,
  /** A feature layer without a symbol shows features in the engine's own look. */
  bareFeaturesShow: false,
  /** A cluster that `hitTest` meets shows its elements. */
  pickedClustersScatter: true,
  /** Markers may hold their picture as bare Base64 text, not only its address. */
  barePictures: false,
  /** How wide the outline of a text is drawn that has a width of 0. */
  zeroOutline: 0,
  /** The decimals of coordinates that are measured. */
  measuredDecimals: 6,
  /** The command that selects on the layer of what was measured. */
  selectMeasureLayer: 'SelectMeasureLayer',
  /** What plot symbols answer as their type that have none of their own, and the two plainest. */
  plotTypes: {
    algorithm: '../PlotAlgorithm',
    polyline: '../../../sfs/geom/Polyline',
    polygon: '../../../sfs/geom/Polygon',
  },
  /** Signs of a plot symbol get the height of the pointer when they are dragged. */
  dragsChangeHeight: true,
};
