// One module, so that in a browser what they share is loaded once.
export { AccountPrivacyScreen } from './AccountPrivacyScreen';
export { BlockedScreen } from './blocked/BlockedScreen';
export { AccountDeletion } from './deletion/AccountDeletion';
export { ReportOverviewScreen } from './reports/ReportOverviewScreen';
