import { isHost } from '../world/person';
import type { Person } from '../world/types';

export function messagesRemaining({ chat, wallet }: Person): number {
  return chat.free_message_balance + Math.floor(wallet.balance / Math.max(chat.coins_per_message, 1));
}

/** Takes a free message while one is left, else coins; says whether it could. What the app claims doesn't count. */
export function chargeMessage(sender: Person): boolean {
  const { chat, wallet } = sender;
  if (isHost(sender)) return true;
  if (chat.free_message_balance > 0) chat.free_message_balance--;
  else if (wallet.balance >= chat.coins_per_message) wallet.balance -= chat.coins_per_message;
  else return false;
  return true;
}
