import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { OfferPaginationDots } from '@/ui/OfferPaginationDots';
import { Pager } from '@/ui/Pager';
import { StatusMessage } from '@/ui/StatusMessage';

interface ImageCarouselProps {
  uris: string[];
  /** An index beyond the last image starts at that one. */
  initialIndex?: number;
  /** The share of the window's height that a page takes. */
  pageShare: number;
  /** From the bottom. */
  dotsOffset: number;
}

/** Pictures in full, one a page, and round again after the last. */
export function ImageCarousel({ uris, initialIndex = 0, pageShare, dotsOffset }: ImageCarouselProps) {
  const { width, height } = useWindowDimensions();
  const [currentIndex, setCurrentIndex] = useState(Math.max(0, Math.min(initialIndex, uris.length - 1)));
  return (
    <View style={styles.place}>
      <Pager
        loop
        items={uris}
        width={width * 0.96}
        height={height * pageShare}
        initialIndex={currentIndex}
        onIndexChange={setCurrentIndex}
        renderItem={(uri, index) => (
          <RemoteImage
            uri={uri}
            contentFit="contain"
            label={`Image ${index + 1}`}
            standIn={<StatusMessage icon="WarningCircle" title="This picture can't be shown" />}
            style={styles.picture}
          />
        )}
      />
      {uris.length > 1 && (
        <View style={[styles.dots, { bottom: dotsOffset }]}>
          <OfferPaginationDots
            count={uris.length}
            currentIndex={currentIndex}
            dotStyle={styles.dot}
            activeDotStyle={styles.dot}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%', borderRadius: 16 },
  dots: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  dot: { width: 8, height: 8, marginHorizontal: 4 },
});
