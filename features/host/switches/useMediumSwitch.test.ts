import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { apiClient } from '@/core/http/apiClient';
import { queryClient } from '@/core/query/queryClient';
import { SnackbarContext } from '@/ui/snackbar/useSnackbar';
import { getHostRecord, noteAvailability } from '../requests';
import { useMediumSwitch } from './useMediumSwitch';

const snackbar = { showSnackbar() {}, hideSnackbar() {} };
const wrapper = ({ children }: PropsWithChildren) =>
  createElement(
    QueryClientProvider,
    { client: queryClient },
    createElement(SnackbarContext, { value: snackbar }, children),
  );

const after = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(1);
  });

test.each([
  ['is offline if she was switched off again before the answer came', [true, false], false],
  ['is online if a message said so before the answer came', [true], true],
])('a host who goes online %s', async (_, messages, isOn) => {
  jest.useFakeTimers();
  const record = (is_available: boolean) => ({ data: { sessions: { audio: { id: 7, is_available } } } });
  const get = jest.spyOn(apiClient, 'get').mockResolvedValue(record(false));
  let answer: (value: object) => void = () => {};
  jest.spyOn(apiClient, 'patch').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const useAudio = () => useMediumSwitch('audio', useQuery(getHostRecord).data?.sessions?.audio);
  const { result } = renderHook(useAudio, { wrapper });
  await after(() => {});

  await after(() => result.current.choose(true));
  get.mockResolvedValue(record(isOn));
  for (const message of messages) await after(() => noteAvailability('audio', message));
  await after(() => answer({}));

  expect(result.current.isOn).toBe(isOn);
  queryClient.clear();
});
