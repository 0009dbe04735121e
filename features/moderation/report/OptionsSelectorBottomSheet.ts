import type { ComponentType } from 'react';
import { lazyScreen } from '@/ui/lazyScreen';
import type { ComplaintSheetProps } from './ComplaintSheet';

export type ComplaintType = ComplaintSheetProps['selectedType'];

/**
 * Asks for a reason, then reports or blocks the other person of a session or a chat. Mount it for each opening, so that
 * it starts afresh. History and chat both offer it, so a browser would otherwise load it at the start.
 */
export const OptionsSelectorBottomSheet: ComponentType<ComplaintSheetProps> = lazyScreen(
  () => import('./ComplaintSheet'),
);
