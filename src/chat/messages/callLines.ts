/*
 * Reads the text of a chat message as the record of a call, and words that record for the places
 * that show it. `parseCallLine` is the one way in: messages and previews go through it, and text
 * that doesn't fit exactly gives null. The titles, statuses and labels work from the resulting
 * `CallLine`, never from the text.
 */
import type { Message } from '@/core/records/message';
import { twoDigits } from '@/core/time';
import { type Time, toDate } from './chatTimes';

/** A finished call stands in its chat as a message whose whole text says how it went. */
export interface CallLine {
  video: boolean;
  outcome: 'missed' | 'declined' | 'completed';
  /** 0 unless completed. */
  durationMs: number;
}

/**
 * Counted before trimming, so spaces around the line use it up too.
 */
const MAX_LENGTH = 40;
const MISSED = /^(📞|🎥) Missed (voice|video) call$/u;
/**
 * A declined call leaves the time groups undefined, which is how `parseCallLine` tells it from a
 * completed one.
 */
const TAKEN = /^(📞|🎥) (Voice|Video) call · (?:declined|(?:(\d{1,2}):)?(\d{1,2}):(\d{2}))$/u;

/** For queries over stored messages. */
export const QUIET_CALL_LINE_SQL = '^(📞|🎥) (Voice|Video) call · (declined|([0-9]{1,2}:)?[0-9]{1,2}:[0-9]{2})$';
/**
 * Has to change together with `MISSED` and `TAKEN`, so that queries find the lines the parser
 * knows.
 */
export const CALL_LINE_SQL =
  '^(📞|🎥) (Missed (voice|video) call|(Voice|Video) call · (declined|([0-9]{1,2}:)?[0-9]{1,2}:[0-9]{2}))$';

export function parseCallLine(text: unknown): CallLine | null {
  if (typeof text !== 'string' || text.length > MAX_LENGTH) return null;
  const line = text.trim();
  const missed = MISSED.exec(line);
  // Icon and word are the first two groups of both patterns, so one unpacking serves either.
  // Without a match `word` is undefined, and the result is null.
  const [, icon, word, hours = 0, minutes, seconds] = missed ?? TAKEN.exec(line) ?? [];
  const video = word?.toLowerCase() === 'video';
  if (!word || video !== (icon === '🎥')) return null;
  if (missed) return { video, outcome: 'missed', durationMs: 0 };
  if (seconds === undefined) return { video, outcome: 'declined', durationMs: 0 };
  // "1:02:03" is 3600 + 120 + 3 = 3723 seconds, so 3,723,000 ms. Without an hour, `hours` is 0.
  return { video, outcome: 'completed', durationMs: (Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds)) * 1000 };
}

type Line = Pick<Message, 'content' | 'media_type'>;

/**
 * Text that comes with media is never taken for a call.
 */
export const callLineOf = (message: Line): CallLine | null => (message.media_type ? null : parseCallLine(message.content));

/** A call that was taken or declined is no news. */
export function isQuietCallLine(message: Line): boolean {
  const call = callLineOf(message);
  return call !== null && call.outcome !== 'missed';
}

/**
 * A preview may begin with "You: ", which is no part of the line.
 */
export const callOfPreview = (preview: unknown): CallLine | null =>
  typeof preview === 'string' ? parseCallLine(preview.replace(/^You: /, '')) : null;

/**
 * 65,000 ms gives "1:05" and 3,723,000 gives "1:02:03". Part seconds are cut off, and a negative
 * length shows as "0:00".
 */
export function callDurationLabel(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60];
  const rest = twoDigits(seconds % 60);
  return hours ? `${hours}:${twoDigits(minutes)}:${rest}` : `${minutes}:${rest}`;
}

export function callClock(time: Time): string {
  const date = toDate(time);
  if (Number.isNaN(date.getTime())) return '';
  const hours = date.getHours();
  // Hour 0 becomes 12 AM and hour 12 stays 12 PM, since a remainder of 0 is replaced by 12.
  return `${hours % 12 || 12}:${twoDigits(date.getMinutes())} ${hours < 12 ? 'AM' : 'PM'}`;
}

const kindOf = ({ video }: CallLine) => (video ? 'video call' : 'voice call');

/** As the list of calls names it. */
export function callTitle(call: CallLine, outgoing: boolean): string {
  const kind = kindOf(call);
  if (call.outcome === 'completed') return `${outgoing ? 'Outgoing' : 'Incoming'} ${kind}`;
  if (outgoing) return `Outgoing ${kind} · ${callStatus(call, true)}`;
  return `${call.outcome === 'missed' ? 'Missed' : 'Declined'} ${kind}`;
}

/** As its chat and the inbox name it. */
export function callHeadline(call: CallLine, mine: boolean): string {
  const kind = kindOf(call);
  // How an outgoing call went is left to `callStatus`, which the subtitle puts in front.
  if (mine) return `Outgoing ${kind}`;
  if (call.outcome === 'completed') return call.video ? 'Video call' : 'Voice call';
  return `${call.outcome === 'missed' ? 'Missed' : 'Declined'} ${kind}`;
}

export function callStatus(call: CallLine, mine: boolean): string {
  // Empty for incoming calls, whose headline already says missed or declined.
  if (!mine || call.outcome === 'completed') return '';
  return call.outcome === 'missed' ? 'No answer' : 'Declined';
}

/**
 * Empty parts drop out: an unanswered call of one's own reads "No answer · 9:41 PM", a missed
 * incoming one just "9:41 PM".
 */
export const callSubtitle = (call: CallLine, mine: boolean, at: Time): string =>
  [callStatus(call, mine), callClock(at), call.outcome === 'completed' && callDurationLabel(call.durationMs)]
    .filter(Boolean)
    .join(' · ');

/** Keeps "9:41 PM" on one line. */
export const unbrokenTime = (line: string): string => line.replace(/ (?=[AP]M)/, '\u00A0');

export const callTone = (call: CallLine): 'ok' | 'bad' => (call.outcome === 'completed' ? 'ok' : 'bad');
