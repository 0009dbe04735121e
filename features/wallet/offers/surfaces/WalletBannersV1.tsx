import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { OfferPaginationDots } from '@/ui/OfferPaginationDots';
import { Pager } from '@/ui/Pager';

const SLIDE_MS = 4000;
/** After a touch, so much passes before the clock starts again. */
const REST_MS = 1000;
const HEIGHT = 150;

/** Pictures that take turns. After the last it jumps back to the first; they can't be tapped. */
export function WalletBannersV1({ banners }: { banners: { image: string }[] }) {
  const [index, setIndex] = useState(0);
  const [mode, setMode] = useState<'playing' | 'held' | 'resting'>('playing');
  useTimeout(() => setMode('playing'), mode === 'resting' && REST_MS);

  return (
    <View>
      <Pager
        items={banners}
        height={HEIGHT}
        autoPlayInterval={mode === 'playing' ? SLIDE_MS : undefined}
        onIndexChange={setIndex}
        onHeldChange={(isHeld) => setMode(isHeld ? 'held' : 'resting')}
        renderItem={({ image }) => <RemoteImage uri={image} contentFit="contain" style={styles.picture} />}
      />
      <View style={styles.dots}>
        <OfferPaginationDots count={banners.length} currentIndex={index} dotStyle={styles.dot} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: '75%', height: HEIGHT },
  dots: { position: 'absolute', bottom: 20, width: '100%', pointerEvents: 'none' },
  dot: { width: 6, height: 6, backgroundColor: '#888' },
});
