import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/kits/keyboard';
import type { KeyboardState } from '@/platform/kits/keyboard/contract';

export function useKeyboardState(): KeyboardState {
  const [state, setState] = useState(() => keyboard.current());
  useEffect(() => keyboard.onChange(setState), []);
  return state;
}
