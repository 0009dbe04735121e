import { recorder } from '@/platform/dev/recorder';
import { startTrace, stopTrace } from './traces';

const traceName = 'joining';

test('a trace gets its attributes and is stopped once', async () => {
  await startTrace({ traceName, attributes: [{ name: 'net_info_type', value: '4g' }] });
  await stopTrace({ traceName });
  await stopTrace({ traceName });
  expect(recorder.calls).toEqual([
    { name: 'performance.startTrace', args: [traceName] },
    { name: 'performance.putAttribute', args: [traceName, 'net_info_type', '4g'] },
    { name: 'performance.stopTrace', args: [traceName] },
  ]);
});

test('a stop that comes before the start has completed does nothing', async () => {
  await Promise.all([startTrace({ traceName }), stopTrace({ traceName })]);
  expect(recorder.callsTo('performance.stopTrace')).toEqual([]);
});

test('a trace whose stop failed can be stopped again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  recorder.answer('performance.stopTrace', () => Promise.reject(new Error('broken')));
  await startTrace({ traceName });
  await stopTrace({ traceName });
  await stopTrace({ traceName });
  expect(recorder.callsTo('performance.stopTrace')).toHaveLength(2);
});
