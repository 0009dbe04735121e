import { useEffect, useState } from 'react';
import families from '@/constants/fontFamilies.json';
import { fonts } from '@/platform/kits/fonts';

// Single files: a package's index would bring all of its weights. Clash Display is in no open package,
// so constants/fontFamilies.json gives its names to Poppins.
const files: Record<string, number> = {
  Fraunces_600SemiBold: require('@expo-google-fonts/fraunces/600SemiBold/Fraunces_600SemiBold.ttf'),
  PlusJakartaSans_400Regular: require('@expo-google-fonts/plus-jakarta-sans/400Regular/PlusJakartaSans_400Regular.ttf'),
  PlusJakartaSans_600SemiBold: require('@expo-google-fonts/plus-jakarta-sans/600SemiBold/PlusJakartaSans_600SemiBold.ttf'),
  PlusJakartaSans_700Bold: require('@expo-google-fonts/plus-jakarta-sans/700Bold/PlusJakartaSans_700Bold.ttf'),
  Poppins_400Regular: require('@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'),
  Poppins_500Medium: require('@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'),
  Poppins_600SemiBold: require('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
};

const faceNamed = (name: string) => ({ file: files[name]!, weight: Number(/\d+/.exec(name)) });

const loadAll = () =>
  Promise.allSettled(
    Object.entries(families).map(([family, faces]) => fonts.load(family, faces.map(faceNamed))),
  );

/** Loads the app's fonts and says when that is over. One that fails counts too: the system's face stands in. */
export function useAppFonts(): boolean {
  const [areLoaded, setLoaded] = useState(false);
  useEffect(() => {
    void loadAll().then(() => setLoaded(true));
  }, []);
  return areLoaded;
}
