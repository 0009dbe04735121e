import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { globalValues } from '@/core/state/globalValues';
import { useSpoken } from '@/platform/views/useSpoken';
import { bookingOf } from '../booking';
import { useCall, useCallState } from '../CallScope';

const NOTICE = 'You are muted. Unmute to speak.';

export function SpeakingWhileMutedNotification() {
  const call = useCall();
  const isSpeaking = useCallState((state) => state.isSpeakingWhileMuted);

  useEffect(() => {
    if (!isSpeaking) return;
    logGenericEvent(A.SPEAKING_WHILE_MUTED_NOTIFICATION, {
      is_speaking_while_muted: true,
      is_host: globalValues.getState().isHost,
      booking_id: bookingOf(call)?.id ?? null,
    });
  }, [call, isSpeaking]);

  const spoken = useSpoken(isSpeaking && NOTICE);
  if (!isSpeaking) return null;
  return (
    <Text role="alert" {...spoken} style={styles.notice}>
      {NOTICE}
    </Text>
  );
}

const styles = StyleSheet.create({
  // It floats: it comes and goes with every sentence, and the picture must not jump with it.
  notice: {
    ...typography.label2,
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.base.white,
    backgroundColor: colors.base.black50,
  },
});
