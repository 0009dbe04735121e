import type { gatewayPage as developmentPage } from '../dev/gatewayPage';

const noPage: typeof developmentPage = {
  show(gateway) {
    throw new Error(`${gateway} takes payments on phones only`);
  },
  dismiss: () => false,
};

/** What the gateways' browser halves open. Only a development build has it. */
export const gatewayPage: typeof developmentPage =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'development' ? require('../dev/gatewayPage').gatewayPage : noPage;
