// One module, so that in a browser what they share is loaded once.
export { HelpAndSupportCategory } from './home/HelpAndSupportCategory';
export { OtherIssueScreen } from './form/OtherIssueScreen';
export {
  CallFormDetailsScreen,
  ChatFormDetailsScreen,
  OtherIssueDetailsScreen,
  PaymentDetailsScreen,
} from './details/ItemDetailsScreens';
export { TicketDetailsScreen } from './details/TicketDetailsScreen';
export { ImagePreviewScreen } from './images/ImagePreviewScreen';
export { ReOpenTicketScreen } from './tickets/ReOpenTicketScreen';
export { PaymentSupportScreen } from './payments/PaymentSupportScreen';
export { CallSupportScreen, ChatSupportScreen } from './sessions/SessionListScreens';
export { QuickHelpOptionScreen } from './quickHelp/QuickHelpOptionScreen';
export { QuickHelpScreen } from './quickHelp/QuickHelpScreen';
export { VideoPlayerScreen } from './quickHelp/VideoPlayerScreen';
export { TicketListingPage } from './raisedTickets/TicketListingPage';
