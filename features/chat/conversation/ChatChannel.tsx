import { colors } from '@/constants/colors';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { ChatScreen } from './ChatScreen';

const BARS = { statusTopColor: colors.base.black100, statusBottomColor: colors.base.black100 };

/** The route "ChatScreen". Another channel is another visit: nothing of the last one stays. */
export default function ChatChannel({ route: { params }, navigation }: ScreenProps<'ChatScreen'>) {
  return (
    <AppSafeScreenView configuration={BARS}>
      <ChatScreen key={params.channelId} {...params} onLeave={() => navigation.goBack()} />
    </AppSafeScreenView>
  );
}
