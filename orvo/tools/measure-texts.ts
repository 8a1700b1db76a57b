/** A length in metres, as users read it. */
export const lengthText = (metres: number): string =>
  metres > 1000 ? `${(metres / 1000).toFixed(2)}km` : `${metres.toFixed()}m`;

/** An area in square metres, as users read it. */
export const areaText = (squareMetres: number): string =>
  squareMetres > 1e6 ? `${(squareMetres / 1e6).toFixed(2)}km²` : `${squareMetres.toFixed()}m²`;
