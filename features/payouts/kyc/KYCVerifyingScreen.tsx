import { ActivityIndicator } from 'react-native';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { statusProperties, type KycFacts } from './events';
import { StatusFrame } from './StatusFrame';

export function KYCVerifyingScreen({ facts }: { facts: KycFacts }) {
  useViewEvent(A.VIEWED_KYC_VERIFICATION_STATUS_SCREEN, {
    ...statusProperties(facts),
    [A.STATUS]: 'verifying',
  });
  return (
    <StatusFrame
      variant="tertiary"
      picture={<ActivityIndicator aria-label="Verifying" size="large" color={colors.base.white} />}
      title="Verifying KYC"
      description={"This may take a few seconds\nDon't close the app"}
    />
  );
}
