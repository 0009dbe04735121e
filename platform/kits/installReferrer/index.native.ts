import { Platform } from 'react-native';
import { PlayInstallReferrer } from 'react-native-play-install-referrer';
import type { InstallReferrer } from './contract';

export const installReferrer: InstallReferrer = {
  read: () =>
    new Promise((resolve) => {
      // On iOS the package never calls back.
      if (Platform.OS !== 'android') resolve(null);
      else PlayInstallReferrer.getInstallReferrerInfo((info, error) => resolve(error ? null : info));
    }),
};
