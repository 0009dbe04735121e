import ReactMoE from 'react-native-moengage';

jest.mock('react-native-moengage', () => ({
  __esModule: true,
  default: Object.fromEntries(
    ['identifyUser', 'setUserName', 'setUserAttribute', 'logout'].map((name) => [name, jest.fn()]),
  ),
}));

const { moEngage } = jest.requireActual<typeof import('./index.native')>('./index.native');

function tellAbout(id: number, balance: number) {
  jest.clearAllMocks();
  moEngage.setUniqueId(id);
  moEngage.setUserName('Arjun');
  moEngage.setUserAttribute('languages', ['Hindi']);
  moEngage.setUserAttribute('wallet_balance', balance);
  return jest.mocked(ReactMoE.setUserAttribute).mock.calls.map(([name]) => name);
}

test('hears only what has changed, and everything again about the next person', () => {
  const all = ['languages', 'wallet_balance'];
  expect(tellAbout(1, 50)).toEqual(all);
  expect(tellAbout(1, 40)).toEqual(['wallet_balance']);
  expect(tellAbout(2, 40)).toEqual(all);
  moEngage.logout();
  expect(tellAbout(2, 40)).toEqual(all);
  expect(ReactMoE.setUserName).toHaveBeenCalledTimes(1);
});
