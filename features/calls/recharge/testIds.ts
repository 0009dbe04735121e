export const TestIdConstants = {
  IN_CALL_RECHARGE_BOTTOM_SHEET: 'in-call-recharge-bottom-sheet',
  IN_CALL_RECHARGE_LIST: 'in-call-recharge-list',
  IN_CALL_RECHARGE_CARD: 'in-call-recharge-card',
  COINS_VALUE: 'coins-value',
  DURATION_INFO: 'duration_info',
  ADD_COINS_BUTTON: 'add-coins-button',
  VIEW_MORE_PLANS_BUTTON: 'view-more-plans-button',
} as const;
