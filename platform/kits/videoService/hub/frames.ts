import type { CallState, CallType, Capability, Member } from '../contract';

// What the browser half and the local back end's call hub say to each other. The format is our own.

export interface RoomName {
  type: CallType;
  id: string;
}

/** A call as the hub has it. Every notice carries it whole, so that a lost one does no harm. */
export interface Room extends RoomName {
  creator: string;
  members: Member[];
  custom: Record<string, unknown>;
  hasPictures: boolean;
  rights: Capability[];
  ringMs: { caller: number; called: number };
  /** Who has accepted, and who has refused. */
  yes: string[];
  no: string[];
  /** Every join takes a new seat. */
  seats: { userId: string; seat: number; showsPicture: boolean }[];
  isOver: boolean;
}

export type News = { by: string } & (
  | { what: 'yes' | 'over' | 'came' | 'went' }
  | { what: 'no'; why: string }
  | { what: 'said'; at: string; custom: Record<string, unknown> }
);

export type Step =
  | ({ step: 'ring'; memberIds: string[] } & Pick<Room, 'custom' | 'ringMs'>)
  | { step: 'join' | 'showPicture'; showsPicture: boolean }
  | { step: 'look' | 'leave' | 'end' }
  | { step: 'reject'; why: string }
  | { step: 'updateCustom' | 'sendCustomEvent'; custom: Record<string, unknown> }
  /** Passed on to the other seat, to set up sound and picture. */
  | { step: 'signal'; seat: number; signal: unknown };

export type Question = Step & { ask: number; room: RoomName };

export type Notice =
  | { is: 'welcome' }
  | { is: 'answer'; ask: number; refusal?: string }
  | { is: 'room'; room: Room; news?: News }
  | { is: 'signal'; room: RoomName; fromSeat: number; signal: unknown }
  /** Tests only. */
  | { is: 'forced'; state: Partial<CallState> };
