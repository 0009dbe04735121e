import { useLayoutEffect, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { callLayer } from '@/core/navigation/callLayer';
import { backButton } from '@/platform/kits/backButton';
import { keyboard } from '@/platform/kits/keyboard';
import { AboveRoutes } from '@/platform/views/AboveRoutes';

/**
 * Where an incoming call is drawn: mount it after the navigator, once for the ring and the call that follows. It takes
 * all touches and the back key; the keyboard and the screens' sheets and hints make way, and links wait. It is no
 * `Modal`, which on Android would keep the back key from the call's own listeners.
 */
export function CallLayer({ children }: PropsWithChildren) {
  // Before the content's effects, so that its own back listeners are asked first.
  useLayoutEffect(() => {
    const stopListening = backButton.onPress(() => true);
    callLayer.setState({ isUp: true });
    keyboard.dismiss();
    return () => {
      stopListening();
      callLayer.setState({ isUp: false });
    };
  }, []);

  return (
    <AboveRoutes isModal>
      <View
        role="dialog"
        aria-label="Call"
        aria-modal
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
      >
        {children}
      </View>
    </AboveRoutes>
  );
}

/** Goes around the navigator. TalkBack knows no modal views, and would go on reading the screens beneath a call. */
export function BeneathCallLayer({ children }: PropsWithChildren) {
  const isUnderCall = useStore(callLayer, ({ isUp }) => isUp);
  // Never flattened away: the native stack would change its parent with every ring.
  return (
    <View collapsable={false} aria-hidden={isUnderCall} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
