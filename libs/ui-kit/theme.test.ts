import { createTheme, tavunDefaultTheme } from './theme';

test('colours merge one by one, and a style replaces the style of the same name whole', () => {
  const base = createTheme(tavunDefaultTheme, {
    styles: { handle: { paddingTop: 8 }, container: { flex: 1 } },
  });

  expect(
    createTheme(base, { colors: { background: 'red' }, styles: { handle: { paddingBottom: 0 } } }),
  ).toEqual({
    source: 'tavun',
    colors: { ...tavunDefaultTheme.colors, background: 'red' },
    styles: { handle: { paddingBottom: 0 }, container: { flex: 1 } },
  });
  expect(base.colors.background).toBe('#1a1a1a');
});
