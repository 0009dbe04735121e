import { use, useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo } from 'react-native';
import { CoveredContext } from '@/libs/ui-kit/covered';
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
  const speakOnce = useEffectEvent(() => {
    if (!text || isCovered) return;
    if (typeof occasion === 'object' && occasion) {
      if (said.has(occasion)) return;
      said.add(occasion);
    }
    speak(text);
  });
  useEffect(() => {
    const timer = setTimeout(() => speakOnce(), SEEN_MS);
    return () => clearTimeout(timer);
  }, [occasion]);
  return NOTHING;
};
