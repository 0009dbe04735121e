import { useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { ThemedButton } from '@/ui/ThemedButton';
import { Caption, GallerySection } from './GallerySection';

const FILLS = [colors.secondary.secondary500, colors.primary.primary800, colors.success.success800];

const drawPage = (kind: string) => (backgroundColor: string, index: number) => (
  <View style={[styles.page, { backgroundColor }]}>
    <Text style={styles.text}>
      {kind} {index + 1}
    </Text>
  </View>
);

export function PagersSection() {
  const width = useWindowDimensions().width - 32;
  const slides = useRef<PagerHandle>(null);
  const [slide, setSlide] = useState(0);
  const [banner, setBanner] = useState(0);
  return (
    <GallerySection title="Pagers">
      <Pager
        items={FILLS}
        renderItem={drawPage('Banner')}
        width={width}
        height={72}
        loop
        autoPlayInterval={3000}
        onIndexChange={setBanner}
      />
      <Caption>Going round, at banner {banner + 1}</Caption>
      <Pager
        ref={slides}
        items={FILLS}
        renderItem={drawPage('Slide')}
        width={width}
        height={72}
        onIndexChange={setSlide}
      />
      <Caption>With two ends, at slide {slide + 1}</Caption>
      <ThemedButton title="Next slide" onPress={() => slides.current?.scrollTo({ index: slide + 1 })} />
    </GallerySection>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  text: { ...typography.title2, color: colors.base.white },
});
