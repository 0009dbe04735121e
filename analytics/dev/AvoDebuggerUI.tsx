import { useState } from 'react';
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { theme } from '@/constants/theme';
import { analyticsDebugEventStore as store, type DebugEvent } from './analyticsDebugEventStore';
import { LogCard } from './LogCard';
import { logStyles } from './logStyles';

export function AvoDebuggerUI() {
  const [search, setSearch] = useState('');
  const shown = store
    .getAllEvents()
    .filter(({ eventName }) => eventName.toLowerCase().includes(search.toLowerCase()));
  return (
    <>
      <TextInput
        aria-label="Search by event name"
        placeholder="Search by event name..."
        placeholderTextColor={theme.colors.grey.placeholder}
        autoCapitalize="none"
        value={search}
        onChangeText={setSearch}
        style={styles.search}
      />
      <FlatList
        data={shown}
        contentContainerStyle={logStyles.list}
        keyExtractor={(_, position) => String(position)}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Text style={logStyles.empty}>No matching events found.</Text>}
        renderItem={({ item }) => (
          <LogCard title={item.eventName} failed={item.fieldError.length > 0}>
            {item.eventProperties.map((property) => (
              <Property key={property.name} {...property} />
            ))}
          </LogCard>
        )}
      />
    </>
  );
}

function Property({ id, name, value }: DebugEvent['eventProperties'][number]) {
  return (
    <View style={logStyles.row}>
      <Text style={logStyles.text}>{id || name}:</Text>
      {store.validateFieldValue(value) ? (
        <Text style={logStyles.code}>{JSON.stringify(value, null, 2)}</Text>
      ) : (
        <Text style={[logStyles.code, logStyles.failed, styles.missing]}>{String(value)}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  search: {
    marginHorizontal: 12,
    marginTop: 12,
    padding: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: theme.colors.grey.placeholder,
    color: theme.colors.base.black,
  },
  missing: { minWidth: 40, paddingHorizontal: 4, backgroundColor: theme.colors.error.light50 },
});
