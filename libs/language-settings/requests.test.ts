import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { createMivoConfig, createTavunConfig, useFetchLanguages, useUpdateLanguage } from '.';

function mount<Result>(hook: () => Result) {
  const once = { retry: false, gcTime: Infinity };
  const client = new QueryClient({ defaultOptions: { queries: once, mutations: once } });
  const wrapper = (props: PropsWithChildren) => createElement(QueryClientProvider, { client, ...props });
  return renderHook(hook, { wrapper }).result;
}

const body = { languages: [{ id: 7, name: 'Bengali', selected_image: 'on.png' }, {}] };

test.each([
  ['bare', body],
  ['wrapped', { data: body }],
])('a %s list gives rows with text ids, and empty texts for what is missing', async (_, data) => {
  const list = mount(() => useFetchLanguages(createMivoConfig(async () => ({ data }))));
  await waitFor(() => expect(list.current.loading).toBe(false));
  expect(list.current.data).toEqual({
    raw: body,
    transformed: {
      languages: [
        { id: '7', name: 'Bengali', selectedImage: 'on.png', unselectedImage: '' },
        { id: '', name: '', selectedImage: '', unselectedImage: '' },
      ],
    },
  });
});

test.each([
  ['list/', { a: 1, b: null, c: 'x y&z', d: false }, 'list/?a=1&c=x+y%26z&d=false'],
  ['list/?v=2', { a: 0 }, 'list/?v=2&a=0'],
  ['list/', { a: null, b: undefined }, 'list/'],
])('%s with %j asks for %s', async (languages, params, url) => {
  const client = jest.fn().mockResolvedValue({ data: body });
  const list = mount(() => useFetchLanguages(createMivoConfig(client, { languages }), params));
  await waitFor(() => expect(list.current.loading).toBe(false));
  expect(client.mock.calls).toEqual([[{ method: 'get', url }]]);
});

test('a save asks for the list again, but does not wait for it', async () => {
  const client = jest
    .fn()
    .mockResolvedValueOnce({ data: body })
    .mockResolvedValueOnce({ data: { data: { message: 'Saved', language: { id: 7 } } } })
    .mockReturnValue(new Promise(() => {}));
  const api = createTavunConfig(client);
  const hooks = mount(() => ({ list: useFetchLanguages(api), save: useUpdateLanguage(api) }));
  await waitFor(() => expect(hooks.current.list.loading).toBe(false));

  await act(() => hooks.current.save.updateLanguage({ languageId: '7', userId: '42' }));

  await waitFor(() =>
    expect(hooks.current.save.data?.transformed).toMatchObject({ message: 'Saved', language: { id: '7' } }),
  );
  expect(client.mock.calls.slice(1)).toEqual([
    [{ method: 'patch', url: 'tavun/profile/42/', data: { preferred_languages: ['7'] } }],
    [{ method: 'get', url: 'tavun/onboarding/languages/' }],
  ]);
});

test.each([
  [{ response: { data: { message: 'Closed' } } }, 'Closed', 'Closed'],
  [new Error('Network Error'), 'Something went wrong', 'Failed to update language'],
])('the failure %j has words', async (failure, ofList, ofSave) => {
  const api = createMivoConfig(() => Promise.reject(failure));
  const hooks = mount(() => ({ list: useFetchLanguages(api), save: useUpdateLanguage(api) }));
  await act(() =>
    expect(hooks.current.save.updateLanguage({ languageId: '7', userId: '42' })).rejects.toBe(failure),
  );
  await waitFor(() =>
    expect(hooks.current).toMatchObject({ list: { error: ofList }, save: { error: ofSave } }),
  );
});
