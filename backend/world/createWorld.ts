import { createChat } from '../chat/state';
import { createCalls } from './calls';
import { createCertificateRules } from './certificates';
import { createCast } from './cast';
import { createFeedback } from './feedback';
import { addHistory } from './history';
import { createCrowd } from './hosts';
import { createFeedBanners } from './notices';
import { createPayments } from './payments';
import { createPayouts } from './payouts';
import { createColleagues } from './therapists';
import { createSupport } from './support';
import { createQuestionnaire } from './therapy';
import type { World } from './types';

export interface WorldOptions {
  /** How many hosts the feed holds, the two of the cast included. */
  hosts?: number;
  code?: string;
  /** The cast has past calls and sessions. */
  withHistory?: boolean;
}

export function createWorld({ hosts = 25, code = '123456', withHistory }: WorldOptions = {}): World {
  const world: World = {
    startedAt: Date.now(),
    settings: {
      code,
      maxResends: 3,
      accessLifeMs: 3_600_000,
      feedPageSize: 20,
      avatarPageSize: 10,
      tellsTime: true,
    },
    people: [...createCast(), ...createColleagues(), ...createCrowd(Math.max(hosts - 2, 0))],
    signIns: [],
    blocks: [],
    resends: new Map(),
    uploads: new Map(),
    payments: createPayments(),
    payouts: createPayouts(),
    feedback: createFeedback(),
    calls: createCalls(),
    support: createSupport(),
    certificates: createCertificateRules(),
    bookings: [],
    exchangeRate: { is_visible: false, coins: 5, diamonds: 1, enable_dual_currency: false },
    feedBanners: createFeedBanners(),
    appointments: [],
    questionnaire: createQuestionnaire(),
    offerLayouts: null,
    chat: createChat(),
  };
  if (withHistory) addHistory(world);
  return world;
}
