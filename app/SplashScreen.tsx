import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { handleInitialNavigation } from '@/core/navigation/navigationService';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { screen } from '@/platform/kits/screen';
import { useAppFonts } from '@/ui/fonts';

/** Stands until the fonts are loaded and the session restore has named the first route. */
export default function SplashScreen({ navigation }: ScreenProps<'SplashScreen'>) {
  const fontsLoaded = useAppFonts();
  const { initialRouteName } = useGlobalContext('initialRouteName');

  useEffect(() => {
    if (!fontsLoaded) return;
    // Another version may have stored a route that this one lacks; the splash would then stand for ever.
    const known: (string | null)[] = [null, ...navigation.getState().routeNames];
    handleInitialNavigation(
      navigation,
      known.includes(initialRouteName) ? initialRouteName : Redirect.INTRO_APP_SLIDER,
    );
    screen.hideLaunchScreen();
  }, [fontsLoaded, navigation, initialRouteName]);

  // A login that ends meanwhile leads to the sign-in without waiting for the fonts.
  useEffect(() => () => screen.hideLaunchScreen(), []);

  return (
    <View style={styles.screen}>
      <Image
        aria-label="Mivo"
        source={require('@/assets/images/splash.png')}
        resizeMode="contain"
        style={styles.logo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary.primary600,
  },
  logo: { width: 212, height: 212 },
});
