import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ThemedButton } from '@/ui/ThemedButton';
import type { CallSwitchModalConfig } from './modalConfigs';
import { switchProperties } from './switchProperties';
import { TavunCallSwitchModal } from './TavunCallSwitchModal';

/** Draws nothing without a config. */
export function CallSwitchModalManager({ config }: { config: CallSwitchModalConfig | null }) {
  const { isHost, walletBalance } = useGlobalContext('isHost', 'walletBalance');
  const variant = config?.variant;

  const properties = () => ({
    ...switchProperties(),
    [A.IS_HOST]: isHost,
    [A.CALL_SWITCH_MODAL_VARIANT]: variant,
  });
  const logView = useEffectEvent(() => logScreenEvent(A.VIEWED_CALL_SWITCH_MODAL, properties()));
  useEffect(() => {
    if (variant) logView();
  }, [variant, walletBalance]);

  if (!config) return null;
  const { title, subtitle, icon, buttons } = config;
  return (
    <TavunCallSwitchModal title={title} subtitle={subtitle} icon={icon}>
      {buttons.length > 0 && (
        <View style={styles.row}>
          {buttons.map(({ onPress, buttonStyle, ...button }) => (
            <ThemedButton
              key={button.title}
              {...button}
              buttonHeight={40}
              buttonStyle={[styles.button, buttonStyle]}
              onPress={() => {
                logTapEvent(A.TAP_CALL_SWITCH_CTA_TITLE(button.title), properties());
                onPress();
              }}
            />
          ))}
        </View>
      )}
    </TavunCallSwitchModal>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 20 },
  button: { flex: 1, maxWidth: 168 },
});
