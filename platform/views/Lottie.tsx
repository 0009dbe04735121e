import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOurAnimation } from './animationAddress';
import type { LottieProps } from './Lottie.types';

async function contentOf(source: LottieProps['source'], signal: AbortSignal): Promise<object> {
  if (typeof source !== 'string') return JSON.parse(JSON.stringify(source)); // the player writes into it
  if (!isOurAnimation(source)) throw new Error('Not on our hosts');
  const response = await fetch(source, { signal });
  const content = await response.json();
  if (!response.ok || !Array.isArray(content?.layers)) throw new Error('Not an animation');
  return content;
}

// The light player: the full one evaluates code that it finds in a file.
const loadPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default;

/** lottie-react-native can't play backwards or stand at a progress in a browser, and loads its player from a CDN. */
export function Lottie({
  source,
  loop = false,
  speed = 1,
  progress,
  contentFit = 'contain',
  onFinish,
  style,
}: LottieProps) {
  const box = useRef<HTMLDivElement>(null);
  const [animation, setAnimation] = useState<AnimationItem>();
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    const stop = new AbortController();
    let loaded: AnimationItem | undefined;
    async function load() {
      const [player, animationData] = await Promise.all([loadPlayer(), contentOf(source, stop.signal)]);
      if (stop.signal.aborted || !box.current) return;
      loaded = player.loadAnimation({
        container: box.current,
        animationData,
        loop,
        autoplay: false,
        rendererSettings: { preserveAspectRatio: `xMidYMid ${contentFit === 'cover' ? 'slice' : 'meet'}` },
      });
      // The player swallows a broken file's error. Only fonts make a sound one load later.
      if (!loaded.isLoaded && !('fonts' in animationData)) throw new Error('Not an animation');
      loaded.addEventListener('complete', () => finish());
      setAnimation(loaded);
    }
    load().catch(() => !stop.signal.aborted && finish());
    return () => {
      stop.abort();
      loaded?.destroy();
      setAnimation(undefined);
    };
  }, [source, loop, contentFit]);

  useEffect(() => {
    if (!animation) return;
    const lastFrame = animation.totalFrames - 1;
    if (progress !== undefined) return animation.goToAndStop(progress * lastFrame, true);
    animation.setDirection(speed < 0 ? -1 : 1);
    animation.setSpeed(Math.abs(speed));
    animation.goToAndPlay(speed < 0 ? lastFrame : 0, true);
  }, [animation, speed, progress]);

  return (
    <View aria-hidden style={[styles.box, style]}>
      <div ref={box} style={{ position: 'absolute', inset: 0, display: 'flex' }} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden', pointerEvents: 'none' } });
