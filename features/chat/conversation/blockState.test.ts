import { footerTextOf } from './blockState';

const byMe = { frozen: true, blocked_status: { 7: 0, 8: 1 } };
const byPeer = { frozen: true, blocked_status: { 7: 1, 8: 0 } };

test.each<[string, Partial<Parameters<typeof footerTextOf>[0]>, string | null]>([
  ['nothing is known', {}, null],
  ['nobody is blocked', { is_blocked: -1 }, null],
  [
    'the peer is banned, and blocked too',
    { ...byMe, is_blocked: 0, isPeerBanned: true },
    'This user is no longer available.',
  ],
  [
    'the peer has blocked, and the list doesn’t know',
    { ...byPeer, is_blocked: -1 },
    'This chat is currently unavailable.',
  ],
  ['a user has blocked', { ...byMe, is_blocked: 0 }, 'You blocked this buddy'],
  ['a host has blocked', { ...byMe, is_blocked: 0, isHost: true }, 'You blocked this user'],
  ['only the list knows of a block', { is_blocked: 1 }, ''],
  ['the channel is frozen without a block', { frozen: true }, ''],
])('the footer when %s', (_, signs, text) => {
  expect(footerTextOf({ ownUserId: 7, isHost: false, isPeerBanned: false, ...signs })).toBe(text);
});
