import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { backButton } from '@/platform/kits/backButton';
import type { Choice } from '../kits/dialogs/contract';
import { useDrawnDialogs } from '../kits/dialogs/drawn';
import { useSpoken } from './useSpoken';

const TOAST_MS = 2000;

/** Stands in for the system's toast (browser, iOS) and alert box (browser). Mounted once, above everything. */
export function SystemDialogs() {
  const { toast, alert } = useDrawnDialogs();
  return (
    <View style={styles.layer}>
      {alert && <AlertBox {...alert} />}
      {toast !== null && <Toast key={toast} text={toast} />}
    </View>
  );
}

function Toast({ text }: { text: string }) {
  useTimeout(() => useDrawnDialogs.setState({ toast: null }), TOAST_MS);
  const spoken = useSpoken(text);
  return (
    <View role="alert" {...spoken} style={styles.toast}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

function closeAlert() {
  useDrawnDialogs.setState({ alert: null });
  return true;
}

function AlertBox({ title, message, choices }: { title: string; message: string; choices: Choice[] }) {
  useEffect(() => backButton.onPress(closeAlert), []);

  return (
    <View style={styles.shade}>
      <View role="alertdialog" aria-modal aria-label={title} style={styles.box}>
        <Text style={styles.title}>{title}</Text>
        {message !== '' && <Text style={styles.text}>{message}</Text>}
        <View style={styles.choices}>
          {choices.map(({ text, onPress }) => (
            <Pressable
              key={text}
              role="button"
              style={styles.choice}
              onPress={() => {
                closeAlert();
                onPress?.();
              }}
            >
              <Text style={styles.choiceText}>{text}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 20_000, pointerEvents: 'box-none' },
  toast: {
    position: 'absolute',
    bottom: 96,
    alignSelf: 'center',
    maxWidth: '86%',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: '#3C3C43',
    pointerEvents: 'none',
  },
  shade: { flex: 1, justifyContent: 'center', padding: 32, backgroundColor: '#00000099' },
  box: { padding: 24, paddingBottom: 12, gap: 12, borderRadius: 24, backgroundColor: '#2B2930' },
  title: { color: '#FFFFFF', fontSize: 18, fontWeight: '600' },
  text: { color: '#FFFFFF', fontSize: 14 },
  choices: { flexDirection: 'row', justifyContent: 'flex-end' },
  choice: { padding: 12 },
  choiceText: { color: '#FF9E44', fontSize: 14, fontWeight: '600' },
});
