import type { ChatUser } from '@/platform/kits/chatService/contract';

export const nameOf = (user: ChatUser | undefined) => user?.name || user?.username || user?.id || '';
