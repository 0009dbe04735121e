export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** Defines a fill for `url(#id)`, from the top left to the bottom right. */
export const gradient = (id: string, [from, to]: readonly [string, string]) =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

export const shape = (fill: string, d: string, opacity = 1) =>
  `<path fill="${fill}" opacity="${opacity}" d="${d}"/>`;

export const line = (color: string, width: number, d: string, opacity = 1) =>
  `<path fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}" d="${d}"/>`;

export const dot = (fill: string, x: number, y: number, radius: number, opacity = 1) =>
  `<circle fill="${fill}" cx="${x}" cy="${y}" r="${radius}" opacity="${opacity}"/>`;

export const box = (fill: string, x: number, y: number, width: number, height: number, radius = 0) =>
  `<rect fill="${fill}" x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"/>`;

export const placed = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** The content, and its mirror image in a picture of this width. */
export const mirrored = (width: number, content: string) =>
  `${content}<g transform="matrix(-1 0 0 1 ${width} 0)">${content}</g>`;
