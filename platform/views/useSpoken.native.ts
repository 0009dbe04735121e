import { use, useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import type { Speak, UseSpoken } from './useSpoken.types';

/** What is gone again sooner, nobody has seen either. */
const SEEN_MS = 100;

// On iOS it waits for what is being said, which often is the name of the button just pressed.
export const speak: Speak = (text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

const NOTHING = {};
const said = new WeakSet<object>();

/** iOS knows no live regions. Android does, and so would say everything twice if it had them too. */
export const useSpoken: UseSpoken = (text, occasion = text) => {
  const isCovered = use(CoveredContext);
  const isDue = useRef(false);
  useEffect(() => {
    isDue.current = true;
  }, [occasion]);
  // What comes while another screen lies above is said once that has gone.
  useTimeout(
    () => {
      if (!text || !isDue.current) return;
      isDue.current = false;
      if (typeof occasion === 'object' && occasion) {
        if (said.has(occasion)) return;
        said.add(occasion);
      }
      speak(text);
    },
    !isCovered && SEEN_MS,
    occasion,
  );
  return NOTHING;
};
