import { wait } from '@/core/utils/values';
import { recorder } from '@/platform/dev/recorder';
import { handleForegroundService } from './handleForegroundService';

test('going offline while the service is still starting leaves it stopped', async () => {
  recorder.answer('device.os', () => 'android');
  for (const isOnline of [true, true, false]) handleForegroundService(isOnline);
  await wait(0);
  expect(recorder.calls.map(({ name }) => name).filter((name) => /start|stop/.test(name))).toEqual([
    'foregroundService.start',
    'foregroundService.stop',
  ]);
});
