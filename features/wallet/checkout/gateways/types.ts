import type { GatewayResult, PaymentOrder } from '../models';

export type HandlerInput = PaymentOrder & { userName: string; userContact: string };

export type OnSuccess = (result: GatewayResult) => void;
export type OnError = (error: unknown) => void;

/** One attempt to pay. */
export interface PaymentHandler {
  /** Returns at once. It throws where the order lacks the gateway's data. */
  pay(input: HandlerInput, onSuccess: OnSuccess, onError: OnError): void;
  /** Also cancels an opening that still waits: nobody would validate that payment. */
  cleanup(): void;
}
