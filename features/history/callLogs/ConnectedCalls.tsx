import { logConnectedChatTap } from './events';
import { useCallLogSessions } from './requests';
import { SectionedCallList } from './SectionedCallList';

export function ConnectedCalls({ isActiveTab }: { isActiveTab: boolean }) {
  const query = useCallLogSessions(isActiveTab);
  return <SectionedCallList query={query} missedCallsData={false} logChatTap={logConnectedChatTap} />;
}
