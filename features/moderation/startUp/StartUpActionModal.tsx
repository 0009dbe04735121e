import { MODAL_RENDER_TYPES } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { HeaderBackButton } from '@/ui/HeaderBackButton';
import { Layout } from '@/ui/Layout';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { BLockedBanModal } from './BLockedBanModal';
import { StartUpActionContent } from './StartUpActionContent';

const { BLOCKED, POSITIVE, NEGATIVE } = MODAL_RENDER_TYPES;

/** The ban or the notice that the server puts before the app. Any other kind has nothing to show but the way back. */
export default function StartUpActionModal({ navigation, route }: ScreenProps<'StartUpActionModal'>) {
  const { screenConfig } = route.params.transformedStartUpData;
  if (screenConfig?.renderType === BLOCKED) {
    // A ban that is lengthened counts down anew.
    return <BLockedBanModal key={screenConfig.section.timer.expiresAt} screenConfig={screenConfig} />;
  }
  if (screenConfig?.renderType === POSITIVE || screenConfig?.renderType === NEGATIVE) {
    return <StartUpActionContent screenConfig={screenConfig} />;
  }
  return (
    <Layout variant="tertiary">
      <ScreenHeader>
        <HeaderBackButton onPress={() => navigation.goBack()} />
      </ScreenHeader>
    </Layout>
  );
}
