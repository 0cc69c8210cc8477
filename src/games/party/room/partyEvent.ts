/*
 * Turns a loose frame into a typed `PartyEvent`. `isPartyEvent` tells whether a frame is one at
 * all; `toPartyEvent` then reads it field by field, so a value of the wrong type becomes undefined
 * instead of reaching a board.
 */
import type { Raw } from '@/core/records/readers';

const TYPES = ['miss', 'taken', 'claim', 'nope', 'vague'] as const;
type EventType = (typeof TYPES)[number];

/** What became of a guess. `n` grows with each. */
export interface PartyEvent {
  n: number;
  type: EventType | '';
  slot?: number;
  pts?: number;
  id?: string;
  name?: string;
  text?: string;
  by?: string;
  reason?: string;
  /** What the guess was taken for. */
  as?: string;
  close?: boolean;
}

export const isPartyEvent = (type: unknown): type is EventType => TYPES.some((known) => known === type);

/**
 * Lets 0 through but not NaN or Infinity, so test the result against undefined, not for truth.
 */
const number = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : undefined);
const word = (value: unknown) => (typeof value === 'string' ? value : undefined);

export const toPartyEvent = (n: number, raw: Raw): PartyEvent => ({
  n,
  type: isPartyEvent(raw.type) ? raw.type : '',
  slot: number(raw.slot),
  pts: number(raw.pts),
  id: word(raw.id),
  name: word(raw.name),
  text: word(raw.text),
  by: word(raw.by),
  reason: word(raw.reason),
  as: word(raw.as),
  close: raw.close === true,
});
