import { recorded } from '../recorded';
import type { Player, Sound } from './contract';

export const sound = recorded<Sound>('sound', {
  takeAudio: async () => {},
  giveBackAudio: async () => {},

  createPlayer(source, { isLooping = false, volume = 1, onEnd } = {}) {
    const audio =
      typeof Audio === 'undefined'
        ? null
        : Object.assign(new Audio(String(source)), { loop: isLooping, volume, onended: () => onEnd?.() });
    return recorded<Player>('sound', {
      // A browser refuses to play before the page's first touch, and calls a quick pause a failure.
      play: () => void audio?.play().catch(() => {}),
      release() {
        audio?.pause();
        audio?.removeAttribute('src');
      },
    });
  },
});
