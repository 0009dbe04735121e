declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    HelpAndSupportCategoryScreen: { source?: string } | undefined;
    OtherIssueScreen: undefined;
    ImagePreviewScreen: undefined;
    QuickHelpScreen: undefined;
    QuickHelpOptionScreen: undefined;
    CallSupportScreen: undefined;
    ChatSupportScreen: undefined;
    CallFormDetailsScreen: undefined;
    ChatFormDetailsScreen: undefined;
    PaymentSupportScreen: undefined;
    PaymentDetailsScreen: undefined;
    TicketListingPage: undefined;
    TicketDetailsScreen: undefined;
    VideoPlayerScreen: undefined;
    ReOpenTicketScreen: undefined;
    OtherIssueDetailsScreen: undefined;
  }
}

export {};
