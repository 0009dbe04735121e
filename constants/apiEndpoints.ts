export const ApiEndpoints = {
  CHAT_LIST: '/chats/chats/list/',
  CHAT_CONFIG: '/chats/chats/config/',
  RECHARGE_PACKAGES_OFFERS: '/wallets/recharge-packages/offers/',
} as const;
