import { attempt } from '@/core/errors';
import { sound } from '@/platform/kits/sound';
import type { Player, PlayerOptions, SoundSource } from '@/platform/kits/sound/contract';

let player: Player | null = null;
/** Stands for the load in progress: whatever comes after it calls it off. */
let loading: object | null = null;

async function unload(): Promise<void> {
  const held = player;
  player = loading = null;
  await attempt('[SoundManager] Failed to unload sound:', () => held?.release());
}

/** Replaces whatever is loaded, and starts playing. */
async function loadSound(source: SoundSource, options: Omit<PlayerOptions, 'onEnd'> = {}): Promise<void> {
  void unload();
  const thisLoad = (loading = {});
  await attempt('[SoundManager] Failed to load sound:', async () => {
    await sound.takeAudio();
    if (loading !== thisLoad) return;
    player = sound.createPlayer(source, { ...options, onEnd: () => void unload() });
    player.play();
  });
}

/**
 * The one player for the ring. No failure gets out: a call goes on without sound. It sets the phone's audio mode, so
 * a sound during a call takes a player of its own from the kit.
 */
export const SoundManager = { loadSound, unload };
