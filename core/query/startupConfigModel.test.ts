import { transformStartupConfigDataModel, type RawStartupConfig } from './startupConfigModel';

test.each<[string, RawStartupConfig, object]>([
  [
    'nothing sent',
    {},
    {
      forceLogout: false,
      screenConfig: null,
      isChatEnabled: false,
      feedTabs: [],
      therapistConfig: { feedPollingIntervalInSecs: 20 },
    },
  ],
  [
    'an empty screen has all its nested objects',
    { screen_config: {} },
    {
      screenConfig: {
        name: '',
        isSkippable: false,
        section: { title: { value: null }, timer: { expiresAt: '' } },
        ctaConfig: { action: { type: null } },
      },
    },
  ],
  [
    'the nested switch wins',
    { is_therapist_enabled: true, therapist_config: { is_enabled: false } },
    { isTherapistEnabled: false },
  ],
  [
    'the old switch serves alone',
    { is_therapist_enabled: true, therapist_config: null },
    { isTherapistEnabled: true },
  ],
  [
    'odd orders and texts',
    { force_logout: 'odd', screen_config: { name: 7, title: {}, section: 'odd' } } as never,
    { forceLogout: false, screenConfig: { name: '7', title: null, section: { title: { value: null } } } },
  ],
  ['a screen that is no record', { screen_config: 'odd' as never }, { screenConfig: null }],
  ['tabs that are no list', { feed: { tabs: {} as never } }, { feedTabs: [] }],
  [
    'a null tab',
    { feed: { tabs: [null as never, { type: 'buddy', name: 'Buddies' }] } },
    { feedTabs: [{ type: 'buddy' }] },
  ],
  [
    'a zero stays',
    { therapist_config: { feed_polling_interval_in_secs: 0 } },
    { therapistConfig: { feedPollingIntervalInSecs: 0 } },
  ],
])('%s', (_, raw, model) => expect(transformStartupConfigDataModel(raw)).toMatchObject(model));
