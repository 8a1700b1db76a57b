/** What stands on a map sheet beside the map: texts, pictures, north arrow, scale bar, legend. */

export {
  LegendLabel,
  NorthArrow,
  Pattern,
  PatternType,
  PictureLabel,
  ScaleBar,
  TextLabel,
  TextStyle,
} from './patterns';
