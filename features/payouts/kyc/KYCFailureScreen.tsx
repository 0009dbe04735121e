import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { ThemedButton } from '@/ui/ThemedButton';
import { ErrorBadge } from '../ErrorBadge';
import { statusProperties, type KycFacts } from './events';
import { StatusFrame } from './StatusFrame';

interface KYCFailureScreenProps {
  message: string;
  description: string;
  /** Below 0, as only the server can say it, there is no count to show. */
  attemptsLeft: number;
  facts: KycFacts;
  onRetry: () => void;
  onClose: () => void;
}

export function KYCFailureScreen(props: KYCFailureScreenProps) {
  const { message, description, attemptsLeft, facts, onRetry, onClose } = props;
  useViewEvent(A.KYC_VERIFICATIOIN_FAILED, {
    ...statusProperties(facts),
    [A.STATUS]: 'failure',
    [A.KYC_FAILURE_REASON]: description,
  });
  const hasNone = attemptsLeft === 0;
  return (
    <StatusFrame
      variant="secondary"
      picture={<ErrorBadge size={88} />}
      title={message}
      description={description}
      onClose={onClose}
    >
      <ThemedButton
        title={attemptsLeft < 0 ? 'No Attempts Left' : `Try Again (${attemptsLeft} Left)`}
        disabled={hasNone}
        labelColor={hasNone ? colors.base.white : undefined}
        buttonStyle={{ minWidth: 200, marginTop: 20, paddingHorizontal: 24 }}
        onPress={onRetry}
      />
    </StatusFrame>
  );
}
