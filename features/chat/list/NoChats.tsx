import { StatusMessage } from '@/ui/StatusMessage';

export const NoChats = () => (
  <StatusMessage icon="ChatText" title="No chats yet" detail="Your chats history will be displayed here" />
);
