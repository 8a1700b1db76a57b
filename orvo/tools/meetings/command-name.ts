/**
 * Turns a list of words into an object in which each name is its own value, so `CommandName.Fire`
 * is 'Fire'. Names are split at whitespace, so line breaks and order within the list don't matter,
 * but a name can't contain a space.
 */
const names = `
  CreateMeeting JoinMeeting ManageMeeting BringToTop SendToBottom Model EarthQuake Fire ModelPlayer
  ClearModel AddFeature EditFeature TopologicalRelation CenterPointRegion Boundary GeometryBuffer
  ConvexHull Difference Intersect Union SymmetricDifference Clip EnvelopeClip DrawTopologicalOperator
  Simplify Cut LineCut ClearTopology Thematic ThematicAddTool ThematicEditTool Chart ClassBreaks
  DotDensity ClearRender Gps ClearGps CutVectorLayer CutRasterLayer ClearCut ReGeocoder
  SearchAroundAddr IdentifySearchAddr ClearGeoCoder IdentifySearchAround SimpleFlashAnimationTool
  PictureFlashAnimationTool PointSlideAlongLineTool PointSpreadAnimationTool
`;

/** The names under which hosts with meetings register their commands. */
export const CommandName = Object.fromEntries(names.match(/\S+/g)!.map(name => [name, name]));
