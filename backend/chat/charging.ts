import { isHost } from '../world/person';
import type { Person } from '../world/types';

export function messagesRemaining({ chat, wallet }: Person): number {
  return chat.free_message_balance + Math.floor(wallet.balance / Math.max(chat.coins_per_message, 1));
}

/**
 * Takes a free message while one is left, else coins, and says how many. Null: there were too few. What the app claims
 * doesn't count.
 */
export function chargeMessage(sender: Person): number | null {
  const { chat, wallet } = sender;
  if (isHost(sender)) return 0;
  if (chat.free_message_balance > 0) {
    chat.free_message_balance--;
    return 0;
  }
  if (wallet.balance < chat.coins_per_message) return null;
  wallet.balance -= chat.coins_per_message;
  return chat.coins_per_message;
}
