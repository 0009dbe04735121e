// One module, so that in a browser what they share comes with the first of them and not at the start.
export { AccountPrivacyScreen } from './AccountPrivacyScreen';
export { BlockedScreen } from './blocked/BlockedScreen';
export { AccountDeletion } from './deletion/AccountDeletion';
export { ReportOverviewScreen } from './reports/ReportOverviewScreen';
