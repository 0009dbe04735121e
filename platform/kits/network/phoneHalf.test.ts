import NetInfo from '@react-native-community/netinfo';
import { network } from './index.native';

jest.mock('@react-native-community/netinfo', () => ({ addEventListener: jest.fn() }));

test('a change of network is a moment offline, and a change of signal is nothing', () => {
  const heard: boolean[] = [];
  network.onConnection((isConnected) => heard.push(isConnected));
  const [[report]] = jest.mocked(NetInfo.addEventListener).mock.calls as [[(state: object) => void]];
  const after = (type: string, isConnected: boolean | null) => {
    heard.length = 0;
    report({ type, isConnected });
    return [...heard];
  };
  expect([
    after('unknown', null),
    after('wifi', true),
    after('wifi', true),
    after('cellular', true),
    after('none', false),
    after('wifi', true),
  ]).toEqual([[], [true], [], [false, true], [false], [true]]);
});
