import type { TicketDetail } from '../items';
import { IssuePicker, type IssuePickerProps } from './IssuePicker';
import { TicketView, type TicketViewProps } from './TicketView';

type ItemDetailsProps = { ticket: TicketDetail | undefined } & IssuePickerProps &
  Omit<TicketViewProps, 'ticket'>;

/** A session or payment: with its ticket or, if there is none, with the issues that can be raised about it. */
export function ItemDetails({ ticket, ...props }: ItemDetailsProps) {
  return ticket ? <TicketView {...props} ticket={ticket} /> : <IssuePicker {...props} />;
}
