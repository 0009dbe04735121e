import { MODAL_RENDER_TYPES } from '@/constants/enums';
import { apiClient } from '@/core/http/apiClient';
import { queryClient } from '@/core/query/queryClient';
import { rewriteQuery } from '@/core/query/rewriteQuery';
import type { StartupConfigDataModel } from '@/core/query/startupConfigModel';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import { serverNow } from '@/core/serverClock';
import { orLook } from '@/core/settle';

const warningIn = ({ screenConfig }: StartupConfigDataModel) =>
  screenConfig?.renderType === MODAL_RENDER_TYPES.WARNING
    ? (screenConfig.ctaConfig.action.value ?? '')
    : null;

const fetchConfiguration = () => queryClient.fetchQuery({ ...getStartupConfiguration, staleTime: 0 });

/** Tells the server that the warning behind that address has been seen. */
export const acknowledgeWarning = (address: string): Promise<unknown> =>
  orLook(
    apiClient.patch(address, { is_viewed: new Date(serverNow()).toISOString() }),
    async () => warningIn((await fetchConfiguration()).transformed) !== address || undefined,
  );

/** Goes on to whatever the configuration holds now. An old copy of it must not bring the warning back. */
export async function leaveWarning(address: string): Promise<void> {
  await fetchConfiguration().catch(() => {});
  rewriteQuery<{ transformed: StartupConfigDataModel }>(getStartupConfiguration.queryKey, (cached) =>
    warningIn(cached.transformed) === address
      ? { ...cached, transformed: { ...cached.transformed, screenConfig: null } }
      : cached,
  );
}
