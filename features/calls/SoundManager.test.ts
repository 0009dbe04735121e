import { recorder } from '@/platform/dev/recorder';
import { SoundManager } from './SoundManager';

afterEach(() => SoundManager.unload());

const heard = () => recorder.calls.map(({ name }) => name).filter((name) => /\.(play|release)$/.test(name));

test('a new sound takes the place of the last', async () => {
  await SoundManager.loadSound('one');
  await SoundManager.loadSound('two');
  expect(heard()).toEqual(['sound.play', 'sound.release', 'sound.play']);
});

test('a sound that is unloaded while it loads never plays', async () => {
  await Promise.all([SoundManager.loadSound('one'), SoundManager.unload()]);
  expect(heard()).toEqual([]);
});
