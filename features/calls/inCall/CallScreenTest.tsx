import { CallScope } from '../CallScope';
import { CallLeaveOnUnmount } from './CallLeaveOnUnmount';
import { TavunCallContent, type TavunCallContentProps } from './TavunCallContent';

type CallScreenProps = Omit<TavunCallContentProps, 'isTherapistFlow' | 'callStartedAt'>;

/** What a caller's screen shows once the host has accepted. */
export function CallScreenTest(props: CallScreenProps) {
  return (
    <CallScope call={props.call}>
      <CallLeaveOnUnmount call={props.call} />
      <TavunCallContent {...props} />
    </CallScope>
  );
}
