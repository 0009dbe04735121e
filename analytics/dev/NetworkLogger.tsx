import { FlatList, Text } from 'react-native';
import { LogCard } from './LogCard';
import { logStyles } from './logStyles';
import { type LoggedRequest, useRequestLog } from './requestLog';

export function NetworkLogger() {
  const requests = useRequestLog((log) => log.requests);
  return (
    <>
      <Text role="heading" style={logStyles.header}>
        Requests
      </Text>
      <FlatList
        data={requests}
        contentContainerStyle={logStyles.list}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={<Text style={logStyles.empty}>No requests logged.</Text>}
        renderItem={({ item }) => <RequestCard {...item} />}
      />
    </>
  );
}

function RequestCard({ id: _id, method, status, ...details }: LoggedRequest) {
  const path = details.url.replace(/^\w+:\/\/[^/]+|\?.*/g, '');
  const outcome = status === 0 ? 'no answer' : (status ?? '…');
  return (
    <LogCard title={`${outcome} ${method} ${path}`} failed={status === 0 || (status ?? 0) >= 400}>
      <Text selectable style={logStyles.code}>
        {JSON.stringify(details, null, 2)}
      </Text>
    </LogCard>
  );
}
