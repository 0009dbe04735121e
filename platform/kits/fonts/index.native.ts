import { loadAsync } from 'expo-font';
import type { FontsKit } from './contract';

/**
 * The faces are built into the app with their weights (plugins/withFonts.js), and expo-font skips the families that
 * the system knows that way. What is left are the names on iOS that differ from those inside the font files.
 */
export const fonts: FontsKit = {
  async load(family, [first]) {
    if (first) await loadAsync(family, first.file);
  },
};
