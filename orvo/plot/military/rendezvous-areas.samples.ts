import type { Samples } from '../samples';

const points = '0 0,100 20,60 80';

export const samples: Samples = {
  RendezvousArea1Algorithm: { points, drawn: { '0 0,100 20 > 60 80': ['Polyline 0 0 (404) 0 0'] } },
  RendezvousArea2Algorithm: { points },
  RendezvousArea3Algorithm: { points },
  RendezvousArea4Algorithm: { points },
};
