import { byPriority } from '../utils/byPriority';
import { listOf } from '../utils/values';

export interface FeedBanner {
  id: number | string;
  /** Higher comes first. */
  priority?: number;
  background?: { url?: string };
  /** The address that a tap opens. */
  action?: string | null;
  inapp_webview?: boolean;
}

export interface FeedBanners {
  data?: FeedBanner[];
  /** Milliseconds for each slide; -1 keeps the strip still. */
  auto_scroll_time?: number;
}

/** In the order in which they are shown. */
export const bannersOf = ({ data }: FeedBanners) => byPriority(listOf(data));

const DEFAULT_SLIDE_MS = 3000;

export const slideTimeOf = ({ auto_scroll_time: time }: FeedBanners) =>
  time === -1 ? undefined : time || DEFAULT_SLIDE_MS;
