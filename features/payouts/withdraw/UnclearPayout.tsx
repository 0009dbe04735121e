import { Strings } from '@/constants/strings';
import { Spinner } from '@/ui/Spinner';
import { StatusMessage } from '@/ui/StatusMessage';

/** Stands in the form's place, so that nobody asks for the same payout again. */
export const UnclearPayout = ({ isChecking, onCheck }: { isChecking: boolean; onCheck: () => void }) =>
  isChecking ? (
    <Spinner />
  ) : (
    <StatusMessage
      icon="Clock"
      title="No answer yet"
      detail="Your withdrawal may have started. Please see your earnings before you ask for another one."
      action={{ title: Strings.CHECK_AGAIN, onPress: onCheck }}
    />
  );
