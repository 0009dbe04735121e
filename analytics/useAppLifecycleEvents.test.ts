import { renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { recorder } from '@/platform/dev/recorder';
import { useAppLifecycleEvents } from './useAppLifecycleEvents';

test.each([
  ['active', ['app_open_normal']],
  ['background', ['app_open_from_background']],
  ['inactive', []],
] as const)(
  'started while %s it logs %j, and then only the way to the background',
  async (state, opening) => {
    AppState.currentState = state;
    const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
    renderHook(useAppLifecycleEvents);
    for (const next of ['inactive', 'background', 'active'] as const) listen.mock.lastCall?.[1](next);
    await new Promise(setImmediate);

    expect(recorder.callsTo('firebaseAnalytics.logEvent').map(([name]) => name)).toEqual([
      ...opening,
      'app_put_in_background',
    ]);
  },
);
