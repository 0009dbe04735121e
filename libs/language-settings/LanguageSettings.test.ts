import { fireEvent, render, screen } from '@testing-library/react-native';
import { createElement, type ComponentProps } from 'react';
import { LanguageSettings, type LanguageSettingsState, type LanguageTheme } from '.';

const theme = { colors: { text: {} }, styles: {} } as LanguageTheme;
const actions = {
  handleLanguageSelect: jest.fn(),
  handleContinuePress: jest.fn(),
  handleBackPress: jest.fn(),
};
const chosen: LanguageSettingsState = {
  languages: [{ id: '5', name: 'Kannada', selectedImage: '', unselectedImage: '' }],
  selectedLanguageId: '5',
  previousLanguageId: null,
  isLoading: false,
  isUpdating: false,
};

const settings = (
  state: Partial<LanguageSettingsState>,
  more?: Partial<ComponentProps<typeof LanguageSettings>>,
) => createElement(LanguageSettings, { theme, actions, state: { ...chosen, ...state }, ...more });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  [{}, 1],
  [{ previousLanguageId: '6' }, 1],
  [{ previousLanguageId: '5' }, 0],
  [{ selectedLanguageId: null, previousLanguageId: '5' }, 0],
  [{ isLoading: true }, 0],
  [{ isUpdating: true }, 0],
])('with %j a tap on the button counts %i times', (state, times) => {
  render(settings(state));
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(actions.handleContinuePress).toHaveBeenCalledTimes(times);
});

test('the back button and the subtitle can be left out', () => {
  render(settings({}, { config: { showBackButton: false, subtitle: '' } }));
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  expect(screen.queryByText('Choose your preferred language')).toBeNull();
});

test('the owner hears once of the opening, and of every change between busy and idle', () => {
  const eventsActions = { trackScreenMounted: jest.fn(), trackLoadingStateChange: jest.fn() };
  render(settings({ isLoading: true }, { eventsActions }));
  for (const state of [{}, { selectedLanguageId: null }, { isUpdating: true }]) {
    screen.rerender(settings(state, { eventsActions }));
  }
  expect(eventsActions.trackScreenMounted).toHaveBeenCalledTimes(1);
  expect(eventsActions.trackLoadingStateChange.mock.calls).toEqual([[true], [false], [true]]);
});
