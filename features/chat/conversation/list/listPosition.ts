import { createStore } from 'zustand';
import type { ChatMessage } from '@/platform/kits/chatService/contract';

/** A message of one line. */
const USUAL_HEIGHT = 64;
/** This near to the foot counts as there. */
const NEAR_FOOT = 40;
/** Keeps the first unread message clear of the floating date. */
const ROOM_ABOVE_UNREAD = 40;

interface PositionState {
  /** How far from the foot the list opens; unknown until the unread messages have been laid out. */
  opensAt: number | undefined;
  isAtFoot: boolean;
  /** When the message at the top edge was sent; missing where the conversation's beginning shows. */
  topTime?: string;
}

export type ListPosition = ReturnType<typeof createListPosition>;

/**
 * Where the inverted list stands. It adds the rows' heights up itself: the list's own record goes stale in a browser,
 * where a row that a new message pushes up doesn't report its new place.
 */
export function createListPosition(
  messages: () => readonly ChatMessage[],
  firstUnreadId: string | undefined,
) {
  const unread = messages().slice(0, messages().findIndex(({ id }) => id === firstUnreadId) + 1);
  const hasUnread = unread.length > 0;
  const store = createStore<PositionState>(() => ({
    opensAt: hasUnread ? undefined : 0,
    isAtFoot: !hasUnread,
  }));
  const heights = new Map<string, number>();
  const heightOf = ({ id }: ChatMessage) => heights.get(id) ?? USUAL_HEIGHT;
  let windowHeight = 0;
  let offset = 0;

  function review() {
    let { opensAt } = store.getState();
    if (opensAt === undefined) {
      if (windowHeight === 0 || !unread.every(({ id }) => heights.has(id))) return;
      const top = unread.reduce((sum, message) => sum + heightOf(message), ROOM_ABOVE_UNREAD);
      offset = opensAt = top - windowHeight > NEAR_FOOT ? top - windowHeight : 0;
    }
    let reached = 0;
    const atTop = messages().find((message) => (reached += heightOf(message)) > offset + windowHeight);
    store.setState({ opensAt, isAtFoot: offset <= NEAR_FOOT, topTime: atTop?.created_at });
  }

  return {
    store,
    unreadRows: unread.length,
    setRowHeight(id: string, height: number) {
      if (heights.get(id) === height) return;
      heights.set(id, height);
      review();
    },
    setWindowHeight(height: number) {
      windowHeight = height;
      review();
    },
    setOffset(distance: number) {
      offset = distance;
      review();
    },
  };
}
