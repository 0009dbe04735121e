import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';

export interface BlockChange {
  /** The other person's id on the chat and video services. */
  streamId: string;
  isBlocked: boolean;
}

/** For lists that leave blocked people out. */
export function announceBlockChange(streamId: unknown, isBlocked: boolean): void {
  const change: BlockChange = { streamId: String(streamId), isBlocked };
  AppEventEmitter.emit(EventEmitterEvents.BLOCK_CHANGED, change);
}
