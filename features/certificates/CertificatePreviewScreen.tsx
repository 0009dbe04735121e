import { useEffect, useEffectEvent } from 'react';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/tokens';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { CertificatePreview, isThisImageUri, Strings } from '@/libs/experts-certificates';
import { PartsProvider } from '@/libs/ui-kit/parts';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { parts } from '@/ui/parts';
import { certificateTheme } from '@/ui/theme/certificateTheme';

export function CertificatePreviewScreen({ navigation, route }: ScreenProps<'CertificatePreview'>) {
  const { fileUri } = route.params;

  const logView = useEffectEvent(() =>
    logScreenEvent(A.VIEWED_CERTIFICATE_PREVIEW, {
      [A.SCREEN_NAME]: A.CERTIFICATE_PREVIEW_SCREEN,
      [A.LABEL]: A.CERTIFICATIONS_FLOW,
      [A.CERTIFICATE_EXTENSION]: isThisImageUri(fileUri) ? Strings.IMAGE : Strings.PDF,
    }),
  );
  useEffect(() => logView(), []);

  return (
    <AppSafeScreenView configuration={{ statusTopColor: colors.layout.secondary.color2 }}>
      <PartsProvider parts={parts}>
        <CertificatePreview
          theme={certificateTheme}
          fileUri={fileUri}
          handleBackPress={() => navigation.goBack()}
        />
      </PartsProvider>
    </AppSafeScreenView>
  );
}
