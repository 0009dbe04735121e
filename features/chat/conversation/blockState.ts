import { BlockedStatus } from '@/constants/enums';

const { NOT_BLOCKED, BLOCKED_BY_SELF, BLOCKED_BY_OTHERS } = BlockedStatus;

/** Two sources tell of a block: the channel's data at once, and our own server's chat list when it is loaded again. */
interface BlockSigns {
  frozen?: boolean;
  /** By the user id of each member. */
  blocked_status?: Record<string, number | undefined> | null;
  /** The chat list's word. */
  is_blocked?: number;
  ownUserId: number | null | undefined;
}

export const blockStatusOf = ({ blocked_status, is_blocked, ownUserId }: BlockSigns) =>
  blocked_status ? blocked_status[String(ownUserId)] : is_blocked;

/** What stands in place of the input: a text, which may be empty. Null while the person may write. */
export function footerTextOf(signs: BlockSigns & { isPeerBanned: boolean; isHost: boolean }): string | null {
  const { frozen, blocked_status, is_blocked = NOT_BLOCKED, ownUserId, isPeerBanned, isHost } = signs;
  if (isPeerBanned) return 'This user is no longer available.';
  if (!frozen) return is_blocked === NOT_BLOCKED ? null : '';
  if (blocked_status?.[String(ownUserId)] === BLOCKED_BY_OTHERS) return 'This chat is currently unavailable.';
  if (is_blocked !== BLOCKED_BY_SELF) return '';
  return isHost ? 'You blocked this user' : 'You blocked this buddy';
}
