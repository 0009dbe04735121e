import { BlockedStatus } from '@/constants/enums';
import { footerTextOf } from './blockState';

const { NOT_BLOCKED, BLOCKED_BY_SELF, BLOCKED_BY_OTHERS } = BlockedStatus;
const byMe = { frozen: true, blocked_status: { 7: BLOCKED_BY_SELF, 8: BLOCKED_BY_OTHERS } };
const byPeer = { frozen: true, blocked_status: { 7: BLOCKED_BY_OTHERS, 8: BLOCKED_BY_SELF } };

test.each<[string, Partial<Parameters<typeof footerTextOf>[0]>, string | null]>([
  ['nothing is known', {}, null],
  ['nobody is blocked', { is_blocked: NOT_BLOCKED }, null],
  [
    'the peer is banned, and blocked too',
    { ...byMe, is_blocked: BLOCKED_BY_SELF, isPeerBanned: true },
    'This user is no longer available.',
  ],
  [
    'the peer has blocked, and the list doesn’t know',
    { ...byPeer, is_blocked: NOT_BLOCKED },
    'This chat is currently unavailable.',
  ],
  ['a user has blocked', { ...byMe, is_blocked: BLOCKED_BY_SELF }, 'You blocked this buddy'],
  ['a host has blocked', { ...byMe, is_blocked: BLOCKED_BY_SELF, isHost: true }, 'You blocked this user'],
  ['only the list knows of a block', { is_blocked: BLOCKED_BY_OTHERS }, ''],
  ['the channel is frozen without a block', { frozen: true }, ''],
])('the footer when %s', (_, signs, text) => {
  expect(footerTextOf({ ownUserId: 7, isHost: false, isPeerBanned: false, ...signs })).toBe(text);
});
