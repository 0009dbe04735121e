import { daysAgo } from './times';
import type { DisciplinaryAction, Person } from './types';

export type Sanction = 'warning' | 'ban';

const WARNING = 3;
const BAN = 4;
const REASON = 'Abusive language during a call';

/** A record to look at, with nothing in it that still holds. */
export const pastActions = (): DisciplinaryAction[] => [
  {
    id: 2,
    icon: 'Prohibit',
    title: 'Account suspended',
    reason: 'Asked for personal details',
    created_at: daysAgo(9),
    expired_at: daysAgo(7),
  },
  { id: 1, icon: 'Warning', title: 'Warning', reason: REASON, created_at: daysAgo(24.3), expired_at: null },
];

const warningScreen = ({ id, reason }: DisciplinaryAction) => ({
  name: 'Warning',
  render_type: WARNING,
  is_skippable: true,
  icon: '/pictures/warning.svg',
  title: 'You have been warned',
  description: 'Somebody reported a conversation with you, and it broke our community guidelines.',
  section: {
    title: { type: 'text', value: reason },
    description: 'If it happens again, your account may be suspended.',
  },
  cta_config: { title: 'Got it', action: { type: 'api', value: `/reporting/disciplinary-action/${id}/` } },
});

const banScreen = ({ expired_at }: DisciplinaryAction) => ({
  name: expired_at ? 'Temporary Block' : 'Permanent Block',
  render_type: BAN,
  is_skippable: false,
  icon: '/pictures/ban.svg',
  title: expired_at ? 'Your account is suspended' : 'Your account has been closed',
  description: 'You broke our community guidelines, which keep Mivo a safe place to talk.',
  section: expired_at && {
    title: { type: 'icon', value: 'Timer' },
    description: 'Your account will be restored',
    timer: { expires_at: expired_at },
  },
  cta_config: { title: 'Contact support' },
});

/** Goes into the person's record, and meets them at their next start. A ban without `seconds` never ends. */
export function discipline(person: Person, sanction: Sanction, seconds?: number): void {
  const isBan = sanction === 'ban';
  const action = {
    id: person.disciplinaryActions.length + 1,
    icon: isBan ? 'Prohibit' : 'Warning',
    title: isBan ? 'Account suspended' : 'Warning',
    reason: REASON,
    created_at: new Date().toISOString(),
    expired_at: isBan && seconds !== undefined ? new Date(Date.now() + seconds * 1000).toISOString() : null,
  };
  person.disciplinaryActions.unshift(action);
  person.startUp.screen_config = isBan ? banScreen(action) : warningScreen(action);
}

/** What the person meets now: a ban holds to the millisecond, and no longer. */
export function screenConfigOf({ startUp: { screen_config: screen } }: Person) {
  const section = screen?.section as { timer?: { expires_at?: string } } | null | undefined;
  const isOver = screen?.render_type === BAN && Date.parse(section?.timer?.expires_at ?? '') <= Date.now();
  return isOver ? null : screen;
}

export const isBanned = (person: Person) => screenConfigOf(person)?.render_type === BAN;

export function acknowledgeWarning({ startUp }: Person): void {
  if (startUp.screen_config?.render_type === WARNING) startUp.screen_config = null;
}
