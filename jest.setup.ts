import { recorder } from '@/platform/dev/recorder';

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native-keyboard-controller', () => ({
  ...require('react-native-keyboard-controller/jest'),
  KeyboardContext: require('react').createContext({}),
}));

// Parts are drawn without the app, whose keyboard kit they would wait for.
jest.mock('./platform/views/KeyboardKit.native', () => ({
  ...jest.requireActual('./platform/views/KeyboardKit.native'),
  WithKeyboardKit: ({ children }: { children: unknown }) => children,
}));

// It looks for its native half as it loads, which on phones waits for the first document.
jest.mock('react-native-pdf', () => 'PdfView');

// Its own second is soon over while other checks keep the machine busy.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 10_000 });
  return library;
});

// The browser half of the key/value store keeps its texts here.
const texts = new Map<string, string>();
globalThis.localStorage = {
  get length() {
    return texts.size;
  },
  key: (index) => [...texts.keys()][index] ?? null,
  getItem: (key) => texts.get(key) ?? null,
  setItem: (key, text) => void texts.set(key, text),
  removeItem: (key) => void texts.delete(key),
  clear: () => texts.clear(),
};

beforeEach(() => {
  recorder.reset();
  texts.clear();
});

// Development builds print every analytics event, which would bury the results.
const { log } = console;
console.log = (...args) => {
  if (!/^(AnalyticsEvent|AppsFlyer) /.test(String(args[0]))) log(...args);
};
