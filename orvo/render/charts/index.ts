/** Small charts of features' values, on the map. */

export { ChartRenderer } from './chart-renderer';
export { BarChart, LineChart, PieChart } from './charts';
export { StatChart } from './stat-chart';
export { Symbol2Image } from './symbol-2-image';
