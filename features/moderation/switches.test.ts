import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { transformStartupConfigDataModel } from '@/core/query/startupConfigModel';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import { RemoteConfigService } from '@/core/remoteConfig';
import { setGlobalValues } from '@/core/state/globalValues';
import { remoteConfig } from '@/platform/kits/remoteConfig';
import { useBlockFeatureEnabled, useReportFeatureEnabled } from './switches';

const host = { isHost: true, isTherapist: false };
const therapist = { isHost: true, isTherapist: true };

test.each([
  ['a customer', { isHost: false, isTherapist: false }, null, { block: false, report: true }],
  ['a host', host, null, { block: true, report: true }],
  ['a therapist without a configuration', therapist, null, { block: false, report: false }],
  ['a therapist who may block', therapist, { is_blocking_enabled: true }, { block: true, report: false }],
  ['a therapist who may report', therapist, { is_reporting_enabled: true }, { block: false, report: true }],
])('%s, once the hosts’ switch has arrived', async (_, role, therapist_config, offered) => {
  const switchHosts = async (isOn: boolean) => {
    jest.spyOn(remoteConfig, 'fetchAll').mockResolvedValue({ block_feature_host_enabled: String(isOn) });
    await RemoteConfigService.initialize();
  };
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const raw = { therapist_config };
  if (therapist_config)
    client.setQueryData(getStartupConfiguration.queryKey, {
      raw,
      transformed: transformStartupConfigDataModel(raw),
    });
  setGlobalValues(role);
  await switchHosts(false);

  const { result } = renderHook(
    () => ({ block: useBlockFeatureEnabled(), report: useReportFeatureEnabled() }),
    {
      wrapper: (props: PropsWithChildren) => createElement(QueryClientProvider, { client, ...props }),
    },
  );
  await act(() => switchHosts(true));
  expect(result.current).toEqual(offered);
});
