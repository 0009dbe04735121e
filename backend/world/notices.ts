/**
 * Holds the banners for the feeds and the announcements for a host's home screen, all built by
 * small helpers from an id, a picture name and an action.
 */
interface Banner {
  id: number;
  priority: number;
  background: { url: string };
  action?: string;
  inapp_webview: boolean;
}

/**
 * Priority falls as the id rises: banner 1 gets 9, banner 3 gets 7.
 */
const banner = (id: number, name: string, action: string, inapp_webview = false): Banner => ({
  id,
  priority: 10 - id,
  background: { url: `/pictures/banner/${name}.svg` },
  action,
  inapp_webview,
});

export const createFeedBanners = () => ({
  data: [
    banner(1, 'coins', 'mivo://mivo/WalletScreen'),
    banner(2, 'privacy', '/outside/page/privacy', true),
    banner(3, 'night', ''),
  ],
  auto_scroll_time: 5000,
});

export const therapistFeedBanners = {
  data: [banner(4, 'privacy', '/outside/page/privacy', true)],
  auto_scroll_time: -1,
};

/**
 * Type 0 alone makes an announcement both open in the web view and collapsible.
 */
const announcement = (id: number, name: string, type: number, value = '') => ({
  id,
  attachment: `/pictures/announcement/${name}.svg`,
  attachment_type: 'image',
  announcement_type: name,
  action: { type, value },
  inapp_webview: type === 0,
  is_collapsible: type === 0,
});

/** On a host's home screen. */
export const announcements = [
  announcement(1, 'battery', 3),
  announcement(2, 'evenings', 0, '/outside/page/evenings'),
];
