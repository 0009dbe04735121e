import { OneScreenStack } from '@/ui/OneScreenStack';
import PlaceholderScreen from '@/ui/PlaceholderScreen';
import { SocketProvider } from '../availability/SocketProvider';

export default function RecentNavigator() {
  return (
    <SocketProvider>
      <OneScreenStack name="PastSessionsScreen" component={PlaceholderScreen} />
    </SocketProvider>
  );
}
