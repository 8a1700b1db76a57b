/** Tables of counts, sums and averages over the elements of a layer. */

export { ElementStatistics, PlotStatistics } from './element-statistics';
export {
  GroupStatisticsInput,
  KindGroup,
  KindItem,
  KindStatisticsInput,
  KindStatisticsItem,
  StatisticsField,
  StatisticsInput,
  StatisticsItem,
  StatisticsWay,
} from './inputs';
export {
  GroupStatisticsOutput,
  KindCell,
  KindRow,
  KindStatisticsOutput,
  StatisticsOutput,
  StatisticsRow,
} from './outputs';
