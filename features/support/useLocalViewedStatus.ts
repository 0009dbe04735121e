import { useState } from 'react';
import type { TicketDetail } from './items';
import type { Id } from './types';

interface ViewedRow {
  id: Id | null;
  ticketDetail?: TicketDetail;
  isViewed?: boolean;
}

function viewed<Row extends ViewedRow>(row: Row): Row {
  if (row.ticketDetail) return { ...row, ticketDetail: { ...row.ticketDetail, isViewed: true } };
  return 'isViewed' in row ? { ...row, isViewed: true } : row;
}

/**
 * Remembers, for as long as a list is open, which of its rows' tickets the person has opened. Their dots go without a
 * new request. The list hands `updateItemViewedStatus` to the detail screen.
 */
export function useLocalViewedStatus() {
  const [localViewedItems, setItems] = useState<ReadonlySet<number>>(new Set());

  const updateItemViewedStatus = (id: Id) => setItems((items) => new Set(items).add(Number(id)));
  const applyLocalViewedStatus = <Row extends ViewedRow>(rows: readonly Row[]) =>
    rows.map((row) => (localViewedItems.has(Number(row.id)) ? viewed(row) : row));

  return { updateItemViewedStatus, applyLocalViewedStatus };
}
