import { useGlobalContext } from '@/core/state/GlobalContext';
import { OneScreenStack } from '@/ui/OneScreenStack';
import { SocketProvider } from '../availability/SocketProvider';
import { CallTabs } from './callLogs/CallTabs';
import { PastSessionsScreen } from './recent/PastSessionsScreen';

export default function RecentNavigator() {
  const { isHost } = useGlobalContext('isHost');
  return (
    <SocketProvider>
      <OneScreenStack name="PastSessionsScreen" component={isHost ? CallTabs : PastSessionsScreen} />
    </SocketProvider>
  );
}
