import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { twoDigits } from '@/core/utils/text';

const formatSecInMinSecond = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;

interface ResendCountdownProps {
  /** Read once: a change while it runs has no effect. */
  seconds: number;
  onEnd: () => void;
}

/** The wait until a one-time code may be sent again. */
export function ResendCountdown({ seconds, onEnd }: ResendCountdownProps) {
  const [wait] = useState(seconds);
  const [secondsLeft, setSecondsLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);

  // Timers stand still while the person looks for the code in another app, and the phone's clock may be set meanwhile.
  useEffect(() => {
    const endsAt = performance.now() + wait * 1000;
    const timer = setInterval(() => {
      const left = Math.round((endsAt - performance.now()) / 1000);
      if (left > 0) return setSecondsLeft(left);
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);

  return (
    <Text role="timer" style={styles.text}>
      {`${Strings.RETRY_IN} ${formatSecInMinSecond(secondsLeft)}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...typography.label2P, fontVariant: ['tabular-nums'], color: colors.base.white },
});
