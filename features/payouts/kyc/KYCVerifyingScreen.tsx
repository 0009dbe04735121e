import { ActivityIndicator } from 'react-native';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { statusProperties, useViewEvent, type KycFacts } from './events';
import { StatusFrame } from './StatusFrame';

export function KYCVerifyingScreen({ facts }: { facts: KycFacts }) {
  useViewEvent(logScreenEvent, A.VIEWED_KYC_VERIFICATION_STATUS_SCREEN, {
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
