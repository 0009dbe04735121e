import { MODAL_RENDER_TYPES } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { TitledScreen } from '@/ui/TitledScreen';
import { BLockedBanModal } from './BLockedBanModal';
import { StartUpActionContent } from './StartUpActionContent';

const { BLOCKED, POSITIVE, NEGATIVE } = MODAL_RENDER_TYPES;

/** The ban or the notice that the server puts before the app. Any other kind has nothing to show but the way back. */
export default function StartUpActionModal({ route }: ScreenProps<'StartUpActionModal'>) {
  const { screenConfig } = route.params.transformedStartUpData;
  if (screenConfig?.renderType === BLOCKED) {
    // A ban that is lengthened counts down anew.
    return <BLockedBanModal key={screenConfig.section.timer.expiresAt} screenConfig={screenConfig} />;
  }
  if (screenConfig?.renderType === POSITIVE || screenConfig?.renderType === NEGATIVE) {
    return <StartUpActionContent screenConfig={screenConfig} />;
  }
  return <TitledScreen variant="tertiary" />;
}
