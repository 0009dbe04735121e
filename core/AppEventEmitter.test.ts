import { recorder } from '@/platform/dev/recorder';
import { AppEventEmitter } from './AppEventEmitter';

test('a handler that throws is reported, and stops neither the next one nor the sender', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const next = jest.fn();
  AppEventEmitter.on('paid', () => {
    throw new Error('broken');
  });
  AppEventEmitter.on('paid', next);

  AppEventEmitter.emit('paid', 99);

  expect(next).toHaveBeenCalledWith(99);
  expect(recorder.callsTo('crashReports.recordError')).toHaveLength(1);
});
