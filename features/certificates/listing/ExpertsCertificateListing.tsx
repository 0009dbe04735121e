import { reloadOutdated } from '@/core/outdated';
import { ExpertsCertificates } from '@/libs/experts-certificates';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { Layout } from '@/ui/Layout';
import { LoadFailed } from '@/ui/NoRows';
import { certificateTheme } from '@/ui/theme/certificateTheme';
import { DeleteConfirmationBottomSheet, UploadCertificateBottomSheet } from './sheets';
import { useExpertsCertificateListing } from './useExpertsCertificateListing';

/** A host's own certificates: they upload, look at and delete them here. */
export function ExpertsCertificateListing() {
  const { bottomSheetProps, failure, ...listing } = useExpertsCertificateListing();
  return (
    <AppSafeScreenView configuration={{ hideTopBar: true }}>
      <Layout variant="primary">
        <ExpertsCertificates theme={certificateTheme} {...listing}>
          <LoadFailed error={failure} onRetry={reloadOutdated} />
        </ExpertsCertificates>
      </Layout>
      <UploadCertificateBottomSheet {...bottomSheetProps.upload} />
      <DeleteConfirmationBottomSheet {...bottomSheetProps.delete} />
    </AppSafeScreenView>
  );
}
