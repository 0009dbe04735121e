import { createAudioPlayer, setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio';
import { Platform } from 'react-native';
import type { Sound } from './contract';

export const sound: Sound = {
  takeAudio: () =>
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: Platform.OS === 'ios' ? 'duckOthers' : 'doNotMix',
    }),

  async giveBackAudio() {
    // Android gives the focus back with the last player, and would refuse all later ones after this.
    if (Platform.OS === 'ios') await setIsAudioActiveAsync(false);
  },

  createPlayer(source, { isLooping = false, volume = 1, onEnd } = {}) {
    // Without the option, a player that pauses or ends on iOS switches off the session, which is the call's too.
    const player = createAudioPlayer(source, { keepAudioSessionActive: true });
    player.loop = isLooping;
    player.volume = volume;
    const listening = player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
      if (didJustFinish && !isLooping) onEnd?.();
    });
    return {
      play: () => player.play(),
      release() {
        listening.remove();
        player.pause(); // a removed player plays on
        player.remove();
      },
    };
  },
};
