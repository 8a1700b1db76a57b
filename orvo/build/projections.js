// Of the projection library's forty projections, those of the systems that have a code here
// and the one that buffers are drawn in.
import aeqd from 'proj4/lib/projections/aeqd';
import stere from 'proj4/lib/projections/stere';
import tmerc from 'proj4/lib/projections/tmerc';
import utm from 'proj4/lib/projections/utm';

export default function addTo(proj4) {
  for (const projection of [aeqd, stere, tmerc, utm]) proj4.Proj.projections.add(projection);
}
