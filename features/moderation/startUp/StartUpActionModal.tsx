import { MODAL_RENDER_TYPES } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { BLockedBanModal } from './BLockedBanModal';
import { StartUpActionContent } from './StartUpActionContent';

/** The ban or the notice that the server puts before the app. Any other kind leaves the screen empty. */
export default function StartUpActionModal({ route }: ScreenProps<'StartUpActionModal'>) {
  const { screenConfig } = route.params.transformedStartUpData;
  if (!screenConfig) return null;
  const { renderType, section } = screenConfig;
  if (renderType === MODAL_RENDER_TYPES.BLOCKED) {
    // A ban that is lengthened counts down anew.
    return <BLockedBanModal key={section.timer.expiresAt} screenConfig={screenConfig} />;
  }
  const isNotice = renderType === MODAL_RENDER_TYPES.POSITIVE || renderType === MODAL_RENDER_TYPES.NEGATIVE;
  return isNotice ? <StartUpActionContent screenConfig={screenConfig} /> : null;
}
