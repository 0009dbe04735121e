import { Keyboard } from 'react-native';
import { listens, recorded } from '../recorded';
import type { KeyboardKit } from './contract';

/** A browser makes room for its keyboard by itself, so here it always counts as closed. */
export const keyboard = recorded<KeyboardKit>('keyboard', {
  current: () => ({ isOpen: false, height: 0 }),
  dismiss: () => Keyboard.dismiss(),
  onChange: listens,
});
