import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { OfferPaginationDots } from '@/ui/OfferPaginationDots';
import { Pager, type PagerHandle } from '@/ui/Pager';

const SLIDE_MS = 4000;
/** After a touch, so much passes before the clock starts again. */
const REST_MS = 1000;
const HEIGHT = 150;

/** Pictures that take turns. After the last it jumps back to the first; they can't be tapped. */
export function WalletBannersV1({ banners }: { banners: { image: string }[] }) {
  const { width } = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [mode, setMode] = useState<'playing' | 'held' | 'resting'>('playing');
  const count = banners.length;

  const turnPage = useEffectEvent(() => {
    const next = (index + 1) % count;
    pager.current?.scrollTo({ index: next, animated: next > 0 });
  });
  useEffect(() => {
    if (mode === 'held') return undefined;
    const timer =
      mode === 'playing'
        ? setInterval(() => turnPage(), SLIDE_MS)
        : setInterval(() => setMode('playing'), REST_MS);
    return () => clearInterval(timer);
  }, [mode, count]);

  return (
    <View>
      <Pager
        ref={pager}
        items={banners}
        width={width}
        height={HEIGHT}
        onIndexChange={setIndex}
        onHeldChange={(isHeld) => setMode(isHeld ? 'held' : 'resting')}
        renderItem={({ image }) => <RemoteImage uri={image} contentFit="contain" style={styles.picture} />}
      />
      <View style={styles.dots}>
        <OfferPaginationDots count={count} currentIndex={index} dotStyle={styles.dot} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: '75%', height: HEIGHT },
  dots: { position: 'absolute', bottom: 20, width: '100%', pointerEvents: 'none' },
  dot: { width: 6, height: 6, backgroundColor: '#888' },
});
