import { FlashList } from '@shopify/flash-list';
import { memo, useCallback, useEffect, useSyncExternalStore } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';

const start = Array.from({ length: 500 }, (_, id) => ({
  id,
  name: `Person ${id}`,
  about: `Speaks about topic ${id % 17}, ${id % 9} years`,
  free: id % 2 === 0,
}));
const cards = new Map(start.map((card) => [card.id, card]));
const watchers = new Map<number, Set<() => void>>();

function useCard(id: number) {
  const subscribe = useCallback(
    (wake: () => void) => {
      const ofCard = watchers.get(id) ?? new Set();
      watchers.set(id, ofCard.add(wake));
      return () => void ofCard.delete(wake);
    },
    [id],
  );
  return useSyncExternalStore(subscribe, () => cards.get(id)!);
}

const nothing = () => {};

const Row = memo(({ id }: { id: number }) => {
  const { name, about, free } = useCard(id);
  return (
    <View style={styles.row} testID="host-card">
      <Image source={{ uri: `/avatar/${id % 40}.svg` }} style={styles.picture} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text numberOfLines={1}>{about}</Text>
      </View>
      <Pressable style={[styles.button, !free && styles.busy]} disabled={!free} onPress={nothing}>
        <Text>{free ? 'Call' : 'Busy'}</Text>
      </Pressable>
      <Pressable style={styles.button} onPress={nothing}>
        <Text>Chat</Text>
      </Pressable>
    </View>
  );
});

const renderItem = ({ item }: { item: { id: number } }) => <Row id={item.id} />;
const keyOf = ({ id }: { id: number }) => String(id);

/** The cheapest live list that we know: its data never changes, and each row listens to its own card. */
export function FeedFloor() {
  useEffect(() => {
    const socket = new WebSocket(`ws://${location.host}/live`);
    socket.onmessage = (event) => {
      const { id, free } = JSON.parse(event.data);
      cards.set(id, { ...cards.get(id)!, free });
      watchers.get(id)?.forEach((wake) => wake());
    };
    return () => socket.close();
  }, []);

  return (
    <View style={styles.page}>
      <FlashList data={start} keyExtractor={keyOf} renderItem={renderItem} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, height: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, height: 80 },
  picture: { width: 56, height: 56, borderRadius: 28 },
  texts: { flex: 1 },
  name: { fontWeight: '600' },
  button: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#cde' },
  busy: { backgroundColor: '#eee' },
});
