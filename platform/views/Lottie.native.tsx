import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOurAnimation } from './animationAddress';
import type { LottieProps } from './Lottie.types';

export function Lottie({
  source,
  loop = false,
  speed = 1,
  progress,
  contentFit = 'contain',
  onFinish,
  style,
}: LottieProps) {
  const isRefused = typeof source === 'string' && !isOurAnimation(source);
  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    if (isRefused) finish();
  }, [isRefused, source]);

  return (
    <View aria-hidden style={[styles.box, style]}>
      {!isRefused && (
        <LottieView
          source={typeof source === 'string' ? { uri: source } : (source as AnimationObject)}
          autoPlay={progress === undefined}
          loop={loop}
          speed={speed}
          progress={progress ?? 0}
          resizeMode={contentFit}
          style={StyleSheet.absoluteFill}
          onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
          onAnimationFailure={() => onFinish?.()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden', pointerEvents: 'none' } });
