/** The hints that are remembered in the record of viewed hints. */
export const ToolTipNames = {
  WALLET_BALANCE_FTUE: 'WALLET_BALANCE_FTUE',
  TOGGLE_AVAILABILITY: 'TOGGLE_AVAILABILITY',
  SWITCH_VIDEO_CALL_FTUE: 'SWITCH_VIDEO_CALL_FTUE',
  REQUEST_CALL_HINT: 'REQUEST_CALL_HINT',
  EDIT_PROFILE_TOOLTIP: 'EDIT_PROFILE_TOOLTIP',
} as const;

export type ToolTipName = keyof typeof ToolTipNames;

export const ToolTipContent = {
  WALLET_BALANCE_FTUE: 'Your current wallet balance is indicated here',
  TOGGLE_AVAILABILITY: 'Tap here to toggle on/off your availability',
  SWITCH_VIDEO_CALL_FTUE: 'Tap here to switch to video call!',
  REQUEST_CALL_HINT: 'Get a call when your buddy is available!',
  CHAT_TOOLTIP: 'Now chat with your favourite buddies!',
  EDIT_PROFILE_TOOLTIP: 'You can edit your profile details here',
  CERTIFICATE_BADGE_FTUE: 'This badge means the listener has been officially certified.',
} as const;
