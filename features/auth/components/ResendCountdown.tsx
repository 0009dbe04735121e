import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { twoDigits } from '@/core/utils/text';

const WAIT_SECONDS = 59;

export function ResendCountdown({ onEnd }: { onEnd: () => void }) {
  const [secondsLeft, setSecondsLeft] = useState(WAIT_SECONDS);
  const end = useEffectEvent(onEnd);

  // Goes by the clock: timers stand still while the person looks for the code in another app.
  useEffect(() => {
    const endsAt = Date.now() + WAIT_SECONDS * 1000;
    const timer = setInterval(() => {
      const left = Math.min(WAIT_SECONDS, Math.round((endsAt - Date.now()) / 1000));
      if (left > 0) return setSecondsLeft(left);
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, []);

  return (
    <Text role="timer" style={styles.text}>
      {`${Strings.RETRY_IN} 00:${twoDigits(secondsLeft)}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...typography.label2P, fontVariant: ['tabular-nums'], color: colors.base.white },
});
