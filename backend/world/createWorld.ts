import { createChat } from '../chat/state';
import { createCalls } from './calls';
import { createCertificateRules } from './certificates';
import { cast, createCast } from './cast';
import { createFeedback } from './feedback';
import { addHistory } from './history';
import { createCrowd } from './hosts';
import { createPayments } from './payments';
import { createPayouts } from './payouts';
import { createQuestionnaire } from './questionnaire';
import { createColleagues } from './therapists';
import { createSupport } from './support';
import type { World } from './types';

export interface WorldOptions {
  /** How many hosts the feed holds, the two of the cast included. */
  hosts?: number;
  code?: string;
  /** The cast has past calls and sessions. */
  withHistory?: boolean;
}

const HOUR = 3_600_000;

export function createWorld(options: WorldOptions = {}): World {
  const world = createFreshWorld(options);
  if (options.withHistory) addHistory(world);
  return world;
}

function createFreshWorld({ hosts = 25, code = '123456' }: WorldOptions): World {
  const banner = (id: number, name: string, action: string, inapp_webview = false) => ({
    id,
    priority: 10 - id,
    background: { url: `/pictures/banner/${name}.svg` },
    action,
    inapp_webview,
  });
  const announcement = (id: number, name: string, type: number, value = '') => ({
    id,
    attachment: `/pictures/announcement/${name}.svg`,
    attachment_type: 'image',
    announcement_type: name,
    action: { type, value },
    inapp_webview: type === 0,
    is_collapsible: type === 0,
  });

  return {
    startedAt: Date.now(),
    settings: {
      code,
      maxResends: 3,
      accessLifeMs: HOUR,
      refreshLifeMs: 30 * 24 * HOUR,
      truecallerNumber: `+91${cast.customer.mobile}`,
      feedPageSize: 20,
      avatarPageSize: 10,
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
    feedBanners: {
      data: [
        banner(1, 'coins', 'mivo://mivo/WalletScreen'),
        banner(2, 'privacy', '/outside/page/privacy', true),
        banner(3, 'night', ''),
      ],
      auto_scroll_time: 5000,
    },
    therapistFeedBanners: {
      data: [banner(4, 'privacy', '/outside/page/privacy', true)],
      auto_scroll_time: -1,
    },
    appointments: [],
    questionnaire: createQuestionnaire(),
    offerLayouts: null,
    chat: createChat(),
    announcements: [announcement(1, 'battery', 3), announcement(2, 'evenings', 0, '/outside/page/evenings')],
  };
}
