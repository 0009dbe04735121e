import { takeTurns } from '@/core/utils/takeTurns';

/** Logins and logouts run one after another: the clean-up of one must not wipe what the next has stored. */
export const inSessionOrder = takeTurns((work: () => Promise<void>) => work());
