import { rawStore } from '@/core/storage/rawStore';
import { saveData } from '@/core/storage/storage';
import { tavunLogOut } from '@/features/session/logOut';
import { recorder } from '@/platform/dev/recorder';
import { plugInLogoutSteps } from './logoutSteps';

const store = (values: object) =>
  Promise.all(Object.entries(values).map(([key, value]) => saveData(key, value)));
const storedKeys = async () => (await rawStore.keys()).sort();
const fail = () => Promise.reject(new Error('Down'));

beforeAll(plugInLogoutSteps);
beforeEach(() => {
  jest.restoreAllMocks();
  jest.spyOn(console, 'error').mockImplementation();
});

describe('logging out', () => {
  test.each(['moEngage.logout', 'notifications.dismissAll', 'chatService.removePushDevice'])(
    'cleans up although %s fails',
    async (method) => {
      await store({
        access: 't',
        name: 'Asha',
        chat_feature_used: true,
        event_id: 'e',
        last_show_date_home: 'd',
      });
      recorder.answer('chatService.userID', () => '7');
      recorder.answer(method, fail);
      await tavunLogOut();
      expect(await storedKeys()).toEqual([
        'chat_feature_used',
        'event_id',
        'last_show_date_home',
        'userJourneyCompleted',
      ]);
      expect(recorder.callsTo('chatService.disconnect')).toHaveLength(1);
    },
  );

  test('waits only a few seconds for services that never answer', async () => {
    await store({ access: 't' });
    recorder.answer('chatService.userID', () => '7');
    for (const method of ['moEngage.logout', 'chatService.removePushDevice', 'phoneAuth.signOut'])
      recorder.answer(method, () => new Promise(() => {}));
    jest.useFakeTimers();
    void tavunLogOut();
    await jest.advanceTimersByTimeAsync(5000);
    jest.useRealTimers();
    expect(await storedKeys()).toEqual(['userJourneyCompleted']);
    expect(recorder.callsTo('chatService.disconnect')).toHaveLength(1);
  });

  test('clears everything but the mark of a used chat when the keys can’t be listed', async () => {
    await store({ access: 't', event_id: 'e', chat_feature_used: true });
    jest.spyOn(rawStore, 'keys').mockImplementationOnce(fail);
    await tavunLogOut();
    expect(await storedKeys()).toEqual(['chat_feature_used', 'userJourneyCompleted']);
    expect(recorder.callsTo('chatService.connect')).toEqual([]);
  });
});
