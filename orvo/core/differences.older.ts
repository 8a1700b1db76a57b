export const differences = {
  roundedToTexts: true,
  pathCopiesKeepReference: false,
  envelopesKeepReference: false,
};
