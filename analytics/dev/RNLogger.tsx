import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { theme } from '@/constants/theme';
import { extraConfig } from '@/core/env';
import { Modal } from '@/platform/views/Modal';
import { AvoDebuggerUI } from './AvoDebuggerUI';
import { Draggable } from './Draggable';
import { NetworkLogger } from './NetworkLogger';
import { setupWebSocketLogger } from './setupWebSocketLogger';
import { SocketLogger } from './SocketLogger';

const LOGS = [
  { title: '📡 Network Logger', Log: NetworkLogger },
  { title: '🪵 Event Logger', Log: AvoDebuggerUI },
  { title: '🌐 WebSocket Logger', Log: SocketLogger },
];

/** The developer overlay: a button that opens the logs of requests, analytics events and socket traffic. */
export function RNLogger() {
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [shown, setShown] = useState<(typeof LOGS)[number] | null>(null);
  useEffect(() => setupWebSocketLogger(), []);
  if (!extraConfig.enableDebugger) return null;

  return (
    <>
      {/* Closed, it fits into the screens' left margin and covers nothing of theirs. */}
      <Draggable initialPosition={{ x: 0, y: 60 }}>
        <View style={isMenuOpen && styles.menu}>
          <Pressable
            role="button"
            aria-label="Developer tools"
            aria-expanded={isMenuOpen}
            hitSlop={12}
            onPress={() => setMenuOpen(!isMenuOpen)}
          >
            <Image
              source={require('@/assets/images/icon.png')}
              style={isMenuOpen ? styles.menuIcon : styles.icon}
            />
          </Pressable>
          {isMenuOpen &&
            LOGS.map((log) => (
              <Pressable
                key={log.title}
                role="button"
                onPress={() => {
                  setShown(log);
                  setMenuOpen(false);
                }}
              >
                <Text style={styles.entry}>{log.title}</Text>
              </Pressable>
            ))}
        </View>
      </Draggable>
      {shown && (
        <Modal transparent onRequestClose={() => setShown(null)}>
          <View style={styles.layer}>
            <Pressable
              role="button"
              aria-label="Close the log"
              onPress={() => setShown(null)}
              style={styles.close}
            >
              <Text>✖️</Text>
            </Pressable>
            <View style={styles.sheet}>
              <shown.Log />
            </View>
          </View>
        </Modal>
      )}
    </>
  );
}

const { white, black } = theme.colors.base;

const styles = StyleSheet.create({
  icon: { width: 16, height: 16, borderRadius: 8, opacity: 0.5 },
  menu: { padding: 12, borderRadius: 12, backgroundColor: white },
  menuIcon: { width: 32, height: 32, borderRadius: 16 },
  entry: { paddingVertical: 10, fontSize: 15, color: black },
  layer: { flex: 1, padding: 12, paddingTop: 52, gap: 12, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  close: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: white,
  },
  sheet: { flex: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: white },
});
