import { Text, type StyleProp, type TextStyle } from 'react-native';
import { CustomerSupportScreenConfigType, TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';

const { success, error, whiteOpacity } = theme.colors;

const both = (color: string) => ({ color, textColor: color });
const active = { label: 'Active', text: 'Active Ticket', ...both(success.light400) };
const actionPending = { label: 'Action Pending', text: 'Action Pending', ...both(error.light400) };
const over = { color: whiteOpacity.body, textColor: whiteOpacity.placeholderText };

const GROUPS = new Map<unknown, typeof active>([
  [TicketStatus.OPEN, active],
  [TicketStatus.PENDING, active],
  [TicketStatus.WAITING_ON_THIRD_PARTY, active],
  [TicketStatus.REOPENED, active],
  [TicketStatus.ACTION_PENDING, actionPending],
  [TicketRequestStatus.ATTACHMENT_REQUESTED, actionPending],
  [TicketRequestStatus.WRITE_UP_REQUESTED, actionPending],
  [TicketStatus.RESOLVED, { label: 'Resolved', text: 'Resolved Ticket', ...over }],
  [TicketStatus.CLOSED, { label: 'Closed', text: 'Closed', ...over }],
]);

/** A code as the server sends it. One given as text belongs to no group, and neither does `NOT_ABLE_TO_CONNECT`. */
type Status = number | null | undefined;

export function getTicketStatus(status: Status, textStyle: StyleProp<TextStyle> = typography.label2) {
  const group = GROUPS.get(status);
  return group ? <Text style={[textStyle, { color: group.color }]}>{group.label}</Text> : '';
}

export const getTicketStatusText = (status: Status) => GROUPS.get(status)?.text ?? '';

export const returnTicketStatusAndColor = (status: Status) => ({
  text: getTicketStatusText(status),
  color: GROUPS.get(status)?.textColor ?? over.textColor,
});

const REFERENCE_TYPES = new Map<unknown, string>([
  [CustomerSupportScreenConfigType.CALL, 'booking'],
  [CustomerSupportScreenConfigType.OTHER, 'other'],
  [CustomerSupportScreenConfigType.PAYMENT, 'payment'],
  [CustomerSupportScreenConfigType.CHAT, 'chat'],
]);

/** The events' name for what a ticket of this type is about. */
export const getCustomerSupportScreenConfigKey = (type: unknown) => REFERENCE_TYPES.get(type);
