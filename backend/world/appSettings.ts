export type AppSettings = ReturnType<typeof createAppSettings>;

/** What the server has one person's app show and do. */
export const createAppSettings = (isHost: boolean) => ({
  startUp: {
    force_logout: false,
    /** A warning or a ban, among others. */
    screen_config: null as Record<string, unknown> | null,
    username_popup_config: {
      home_screen: noPopUp(),
      chat_screen: noPopUp(),
      therapist_feed_screen: noPopUp(),
    },
    initialize_chat_sdk: true,
    is_chat_enabled: true,
    therapist_config: {
      is_enabled: false,
      is_blocking_enabled: true,
      is_reporting_enabled: true,
      feed_polling_interval_in_secs: 20,
    },
    feed: {
      tabs: [
        { type: 'buddy', name: 'Buddies' },
        { type: 'therapist', name: 'Therapists' },
      ],
    },
  },
  offers: {
    version: 'v2' as 'v1' | 'v2',
    /** Offers open by themselves on the home screen. */
    pending: false,
    /** Version 2: so many of them at most, up to four; modals and sheets in turn. */
    popUpCount: 2,
    /** Version 2: banners stay at the home screen's foot. */
    sticky: false,
    walletBanners: true,
    /** Coins that don't reach bring the pop-ups in place of a plain package; in version 1, a discounted one. */
    onLowBalance: false,
    viewedIds: [] as number[],
  },
  deviceSampling: {
    is_enabled: false,
    data: {
      performance_thresholds: { memory: {}, battery: {}, cpu: {}, network: {}, storage: {} },
      weightage: {},
      global_sample_interval_secs: 15,
      call_sample_interval_secs: 3,
      call_data_sampling_duration_secs: 20,
    } as Record<string, unknown> | null,
  },
  menu: {
    enable_language_change: !isHost,
    certification_tab: { is_visible: isHost, badge: { is_visible: isHost, text: 'New' } },
  },
});

const noPopUp = () => ({ enabled: false, daily_show_count: 1 });
