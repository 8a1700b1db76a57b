/*
 * Fills a page layout with a layer of plot symbols and a layer of labels, then turns it into HTML
 * and appends that to the page. The layout is a map of its own, apart from the one with the tools.
 * The legend is built from the plot layer, so that layer must be complete and on the sheet before.
 */
import orvo from '..';
import { dot, plotSymbols } from './layers';

const { LegendLabel, NorthArrow, ScaleBar, TextLabel, TextStyle } = orvo.carto;
const { Element, SimpleLineSymbol } = orvo.sfs;
const { Point } = orvo.geom;

const style = (fontSize: number) =>
  new TextStyle({
    ...{ color: '#223', fontFamily: 'system-ui', fontSize },
    ...{ fontStyle: 'normal', fontWeight: 'normal' },
  });

const arrow = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><path d="M20 2L32 38L20 30L8 38Z"/></svg>',
)}`;

/** Puts together a page layout with plot symbols, title, north arrow, scale bar and legend, and prints it. */
export function showSheet() {
  const sheet = new orvo.maps.PageLayout({ defaultExtent: { center: [0, 0], maxZoom: 22 } });
  sheet.init({ targetId: 'sheet' });
  sheet.setResolution(1);
  const plots = plotSymbols(0, 0);
  // The legend builder below asks for the layer by this name, so the two must stay equal.
  plots.name = 'plotLayer';
  const fence = new orvo.geom.Path();
  fence.addPoint([-60, 60].map(x => new Point({ x, y: 60 })));
  const line = new orvo.geom.Polyline();
  line.addGeometry(fence);
  plots.addElements([
    new Element({ kind: 'Fence', geometry: line, symbol: new SimpleLineSymbol() }),
    new Element({ kind: 'Hydrant', geometry: new Point({ x: -90, y: 0 }), symbol: dot('#c33') }),
  ]);
  sheet.addLayer(plots);
  const patterns = new orvo.lys.PatternLayer({ map: sheet });
  patterns.add(new TextLabel({ x: 0, y: 115, text: 'Site plan', textStyle: style(22) }));
  patterns.add(
    new NorthArrow({ x: 150, y: 100, source: arrow, width: 40, height: 40, opacity: 1 }),
  );
  // Read after `setResolution`, so that the text belongs to the resolution the sheet is shown at.
  const scale = `1:${sheet.getScale()}`;
  const size = { width: 120, height: 24, background: '#9c3' };
  patterns.add(new ScaleBar({ x: -115, y: -110, scale, unit: '米', ...size }));

  const legend = new orvo.them.DefaultLegendBuilder({ map: sheet }).build('plotLayer');
  const styles = { titleStyle: style(14), contentStyle: style(12) };
  patterns.add(new LegendLabel({ x: 120, y: -70, width: 100, height: 40, legend, ...styles }));
  // The printed copy arrives through the callback; an element with the id `print` must exist by
  // then.
  sheet.toHtml(printed => document.getElementById('print')!.append(printed));
}
