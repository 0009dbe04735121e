import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { attempt } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { sound } from '@/platform/kits/sound';
import type { Player } from '@/platform/kits/sound/contract';
import { Lottie } from '@/platform/views/Lottie';
import type { Gift } from './gift';

/** For a file that neither comes nor fails. */
const LONGEST_MS = 20_000;

interface GiftAnimationProps {
  giftData: Gift;
  onAnimationFinish: () => void;
}

/** Plays for as long as it is mounted. Touches go through it, so that the call can still be muted or ended. */
export function GiftAnimation({ giftData, onAnimationFinish }: GiftAnimationProps) {
  const { isHost } = useGlobalContext('isHost');

  useEffect(() => {
    let player: Player | undefined;
    void attempt('The gift’s sound failed:', () => {
      player = sound.createPlayer(require('@/assets/sounds/gifts/gift_animation_sound.wav'));
      player.play();
    });
    return () => player?.release();
  }, []);

  useTimeout(onAnimationFinish, LONGEST_MS, giftData);

  return (
    <View testID="gift-animation" style={styles.layer}>
      <Lottie
        source={giftData.animationUrl}
        speed={isHost ? -1 : 1}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
        onFinish={onAnimationFinish}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0,0,0,0.20)', pointerEvents: 'none' },
});
