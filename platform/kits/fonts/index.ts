import { Asset } from 'expo-asset';
import { recorded } from '../recorded';
import type { FontsKit } from './contract';

/** Not through expo-font: it declares every face as regular, and the browser would thicken the bold ones again. */
export const fonts = recorded<FontsKit>('fonts', {
  async load(family, faces) {
    const loads = faces.map(({ file, weight }) => {
      const face = new FontFace(family, `url("${Asset.fromModule(file).uri}")`, { weight: String(weight) });
      document.fonts.add(face);
      return face.load();
    });
    await Promise.all(loads);
  },
});
