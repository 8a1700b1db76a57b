export const differences = {
  roundedToTexts: true,
  pathCopiesKeepReference: false,
  envelopesKeepReference: false,
  vectorTileLayer: 12,
  zoomMargin: 0,
  clearAllIsGrey: false,
  drawsWithCrosshair: false,
  editingEndsItself: false,
  vectorTilesNeedSize: false,
  vectorTilesKeepStyles: false,
  bareFeaturesShow: true,
  pickedClustersScatter: false,
};
