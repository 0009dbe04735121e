import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { MODAL_RENDER_TYPES } from '@/constants/enums';
import { routeByOrder } from '@/core/navigation/fromOutside';
import type { StartupConfigDataModel } from '@/core/query/startupConfigModel';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { WarningModal } from '../moderation/WarningModal';
import { tavunLogOut } from '../session/logOut';

interface StartUpConfigRendererProps {
  /** Called once nothing stands in the way of the home screen's own pop-ups. */
  handleStartUpActionCompletion: () => void;
}

/** Keeps the start-up configuration loaded, and carries out what it orders. */
export function StartUpConfigRenderer({ handleStartUpActionCompletion }: StartUpConfigRendererProps) {
  const navigation = useNavigation();
  const config = useStartupConfigurationQuery().data?.transformed;

  const carryOut = useEffectEvent((config: StartupConfigDataModel) => {
    if (config.forceLogout) return routeByOrder(() => void tavunLogOut());
    if (config.screenConfig && !config.screenConfig.isSkippable)
      return routeByOrder(() =>
        navigation.navigate('StartUpActionModal', { transformedStartUpData: config }),
      );
    if (!config.screenConfig) handleStartUpActionCompletion();
    return undefined;
  });
  useEffect(() => config && carryOut(config), [config]);

  const screen = config?.screenConfig;
  if (!config || !screen?.isSkippable || screen.renderType !== MODAL_RENDER_TYPES.WARNING) return null;
  return <WarningModal data={config} />;
}
