const mockTold: [name: string, value: unknown][] = [];

jest.mock('react-native-moengage', () => ({
  __esModule: true,
  default: {
    identifyUser: (id: string) => mockTold.push(['id', id]),
    setUserName: (name: string) => mockTold.push(['name', name]),
    setUserAttribute: (name: string, value: unknown) => mockTold.push([name, value]),
    logout() {},
  },
}));

const { moEngage } = jest.requireActual<typeof import('./index.native')>('./index.native');

function tellAbout(id: number, balance: number) {
  mockTold.length = 0;
  moEngage.setUniqueId(id);
  moEngage.setUserName('Arjun');
  moEngage.setUserAttribute('languages', ['Hindi']);
  moEngage.setUserAttribute('balance', balance);
  return mockTold.map(([name]) => name);
}

test('hears only what has changed, and everything again about the next person', () => {
  const all = ['id', 'name', 'languages', 'balance'];
  expect(tellAbout(1, 50)).toEqual(all);
  expect(tellAbout(1, 40)).toEqual(['balance']);
  expect(tellAbout(2, 40)).toEqual(all);
  moEngage.logout();
  expect(tellAbout(2, 40)).toEqual(all);
});
