import { readFileSync } from 'node:fs';

// A picture can't use the page's fonts, so it brings the app's own along.
const face = (weight: number, file: string) => {
  const font = readFileSync(require.resolve(`@expo-google-fonts/plus-jakarta-sans/${file}.ttf`), 'base64');
  return `@font-face{font-family:words;font-weight:${weight};src:url(data:font/ttf;base64,${font})}`;
};

/** Defines the typeface of `words`, once in each picture. */
export const typeface = `<style>${face(400, '400Regular/PlusJakartaSans_400Regular')}${face(700, '700Bold/PlusJakartaSans_700Bold')}</style>`;

interface Lettering {
  size: number;
  weight: 400 | 700;
  color: string;
  opacity?: number;
}

export const words = (x: number, y: number, { size, weight, color, opacity = 1 }: Lettering, text: string) =>
  `<text x="${x}" y="${y}" fill="${color}" opacity="${opacity}" font-size="${size}" font-weight="${weight}" font-family="words">${text}</text>`;
