export const differences = {
  roundedToTexts: true,
  pathCopiesKeepReference: false,
  envelopesKeepReference: false,
  vectorTileLayer: 12,
  zoomMargin: 0,
};
