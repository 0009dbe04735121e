import { lazyScreen } from '@/ui/lazyScreen';
import type { ComplaintSheetProps } from './ComplaintSheet';

// History and chat both offer it, so a browser would otherwise load it at the start.
const ComplaintSheet = lazyScreen(() => import('./ComplaintSheet'));

export type ComplaintType = ComplaintSheetProps['selectedType'];

/** Asks for a reason, then reports or blocks the other person of a session or a chat. Every opening starts afresh. */
export function OptionsSelectorBottomSheet({
  modalVisible = true,
  ...props
}: ComplaintSheetProps & { modalVisible?: boolean }) {
  return modalVisible ? <ComplaintSheet {...props} /> : null;
}
