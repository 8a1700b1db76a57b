import { BarChart, LineChart, PieChart } from 'echarts/charts';
import { GridComponent, TooltipComponent } from 'echarts/components';
import { init, use } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';

/** In pixels: the dots of a line fit in. The library would keep room for large charts. */
const margins = { left: 3, right: 3, bottom: 3 };

/**
 * Makes a chart in a page element, with the parts of the library that the SDK's charts need.
 * @param color of the items, in their order
 */
export function chartIn(element: HTMLElement, color: string[]) {
  use([BarChart, LineChart, PieChart, GridComponent, TooltipComponent, CanvasRenderer]);
  return init(element, { color, grid: margins });
}
