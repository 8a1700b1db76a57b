import { box, label, path, svg } from './svg.ts';

/** Stands for a photo of a device, its number readable. */
export const photo = (subject: string, number: string) =>
  svg(
    900,
    1200,
    [
      box(0, 0, 900, 1200, { fill: '#cfc9bd' }),
      box(0, 880, 900, 320, { fill: '#a79f90' }),
      path('M450 250a190 190 0 1 0 1 0z', {
        fill: '#f7f7f4',
        stroke: '#c9c9c2',
        'stroke-width': 14,
      }),
      path('M450 400a40 40 0 1 0 1 0z', { fill: '#d8443a' }),
      box(190, 720, 520, 120, { fill: '#fff', stroke: '#555', 'stroke-width': 3 }),
      path(Array.from({ length: 44 }, (_, bar) => `M${215 + bar * 11} 735v50`).join(''), {
        stroke: '#111',
        'stroke-width': 5,
        'stroke-dasharray': '50 3',
      }),
      label(450, 812, 32, `NO. ${number}`),
      label(450, 1050, 56, subject, { fill: '#fff' }),
    ].join(''),
  );
