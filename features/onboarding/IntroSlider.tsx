import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { Layout } from '@/ui/Layout';
import { OfferPaginationDots } from '@/ui/OfferPaginationDots';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { ThemedButton } from '@/ui/ThemedButton';
import { useGoToStep } from './useGoToStep';

const SLIDE_MS = 2000;

const slides = [
  {
    title: 'Feel good within minutes',
    description: 'Share your feelings over audio and video calls',
    image: require('@/assets/images/IntroSlider2.png'),
  },
  {
    title: 'Talk to someone who relates to it',
    description: 'Connect with a wellness buddy in seconds',
    image: require('@/assets/images/IntroSlider1.png'),
  },
];

export default function IntroSlider() {
  const goToStep = useGoToStep();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const slide = slides[index]!;
  // On small screens the pictures leave room for the longest text so far, so that their size doesn't change at each swipe.
  const [textsTop, setTextsTop] = useState<number>();
  const insets = useSafeAreaInsets();
  const imageStyle = [styles.image, { maxHeight: textsTop && textsTop - insets.top }];

  const page = `page_${index + 1}`;
  useViewEvent(AnalyticsConstants.VIEWED_WELCOME_SCREEN, { page }, page);

  // Runs once to the last slide: whoever swipes back after that wants to stay there.
  useEffect(() => {
    const timer = setInterval(() => {
      const next = (pager.current?.getCurrentIndex() ?? slides.length) + 1;
      if (next < slides.length) pager.current?.scrollTo({ index: next });
      else clearInterval(timer);
    }, SLIDE_MS);
    return () => clearInterval(timer);
  }, []);

  return (
    <AppSafeScreenView configuration={{ hideTopBar: true }}>
      <Layout>
        <Pager
          ref={pager}
          items={slides}
          onIndexChange={setIndex}
          renderItem={({ image }) => (
            <Image aria-hidden source={image} resizeMode="contain" style={imageStyle} />
          )}
        />
        <View
          style={styles.pagination}
          onLayout={({ nativeEvent: { layout } }) => setTextsTop((top = Infinity) => Math.min(top, layout.y))}
        >
          <View style={styles.texts}>
            <Text role="heading" style={styles.title}>
              {slide.title}
            </Text>
            <Text style={styles.description}>{slide.description}</Text>
          </View>
          <View style={styles.dots}>
            <OfferPaginationDots
              count={slides.length}
              currentIndex={index}
              dotStyle={styles.dot}
              activeDotStyle={styles.dot}
            />
          </View>
          <ThemedButton
            title={Strings.LOGIN}
            labelStyle={typography.label1P}
            buttonStyle={styles.button}
            onPress={() => goToStep(Redirect.LOGIN_SCREEN, { source: 'login_cta' })}
          />
        </View>
      </Layout>
    </AppSafeScreenView>
  );
}

const styles = StyleSheet.create({
  image: { width: '100%', height: '70%' },
  // Swipes pass through the texts to the pager below.
  pagination: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: 16,
    gap: 24,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  texts: { gap: 4, pointerEvents: 'none' },
  title: { ...typography.headline1, color: colors.base.white, textAlign: 'center' },
  description: { ...typography.body2, color: colors.base.white, textAlign: 'center' },
  dots: { paddingVertical: 12, pointerEvents: 'none' },
  dot: { width: 8, height: 8 },
  button: { width: '100%' },
});
