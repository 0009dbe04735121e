import { useEffect, useState } from 'react';
import { FlatList, ScrollView, Text, View } from 'react-native';
import { logStyles } from './logStyles';
import { type SocketLogEntry, WebSocketTracker } from './WebSocketTracker';

const EDGE_COLORS = {
  connect: '#4caf50',
  send: '#2196f3',
  receive: '#ff9800',
  error: '#f44336',
  close: '#9e9e9e',
};

export function SocketLogger() {
  const [logs, setLogs] = useState<SocketLogEntry[]>([]);
  useEffect(() => WebSocketTracker.getInstance().subscribe(setLogs), []);
  return (
    <>
      <Text role="heading" style={logStyles.header}>
        WebSocket Logs
      </Text>
      <FlatList
        data={logs}
        contentContainerStyle={logStyles.list}
        ListEmptyComponent={<Text style={logStyles.empty}>No WebSocket activity logged.</Text>}
        renderItem={({ item }) => (
          <View style={[logStyles.card, { borderLeftWidth: 4, borderLeftColor: EDGE_COLORS[item.type] }]}>
            <Text style={logStyles.text}>{new Date(item.timestamp).toLocaleTimeString()}</Text>
            <Text style={logStyles.text}>{item.url}</Text>
            <Text style={logStyles.title}>{item.type.toUpperCase()}</Text>
            <ScrollView horizontal>
              <Text style={logStyles.code}>{JSON.stringify(item.data)}</Text>
            </ScrollView>
          </View>
        )}
      />
    </>
  );
}
