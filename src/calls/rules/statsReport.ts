/*
 * Turns an unknown body into a report on a call's media, or into an error text. Numbers are
 * strict: one out of range refuses the whole report. The other fields are lenient and fall back to
 * null, false or 'unknown'. The candidate types and the group flag are read first because the path
 * is worked out from them.
 */
import { isRecord, text } from '@/core/records/readers';
import { HOUR_MS } from '@/core/time';
import { type CandidateType, CODEC_MAX, PROTOCOL_MAX, type StatsSummary, toCandidateType } from './callStats';

export const STATS_MAX_BYTES = 50_000_000_000;
export const STATS_MAX_DURATION_MS = 12 * HOUR_MS;

/** What the server is told of a call's media. */
export interface StatsReport extends Omit<StatsSummary, 'path'> {
  durationMs: number;
  path: StatsSummary['path'] | 'sfu';
  group: boolean;
  video: boolean;
  sampledAt30s: boolean;
  endReason: string | null;
}

const REASON_MAX = 20;

/** Rounded; NaN where it is out of range. */
function counted(value: unknown, most: number): number {
  // A missing number counts as 0, but one of the wrong type, such as '5', gives NaN and so an
  // error.
  if (value == null) return 0;
  return typeof value === 'number' && value >= 0 && value <= most ? Math.round(value) : NaN;
}

/**
 * Characters go before the cut, so dropped ones don't use up the length: '<VP8>' gives 'VP8'.
 * Nothing left means null.
 */
const cleaned = (value: unknown, max: number): string | null => text(value).replace(/[^\w.\-/ ]/g, '').slice(0, max) || null;

/**
 * A group outranks whatever was sent, and a valid sent path outranks the candidate types. Those
 * decide only when neither applies.
 */
function pathOf(sent: unknown, group: boolean, local: CandidateType, remote: CandidateType): StatsReport['path'] {
  if (group) return 'sfu';
  if (sent === 'p2p' || sent === 'relay') return sent;
  if (local === 'relay' || remote === 'relay') return 'relay';
  return local === 'unknown' ? 'unknown' : 'p2p';
}

/** Checks a report and cleans it up. */
export function parseStatsReport(body: unknown): { ok: true; report: StatsReport } | { ok: false; error: string } {
  if (!isRecord(body)) return { ok: false, error: 'Bad stats body.' };
  const [bytesSent, bytesReceived] = [counted(body.bytesSent, STATS_MAX_BYTES), counted(body.bytesReceived, STATS_MAX_BYTES)];
  // NaN survives addition, so one check covers both counts.
  if (Number.isNaN(bytesSent + bytesReceived)) return { ok: false, error: 'Byte counts out of range.' };
  const durationMs = counted(body.durationMs, STATS_MAX_DURATION_MS);
  if (Number.isNaN(durationMs)) return { ok: false, error: 'Duration out of range.' };
  const [localType, remoteType] = [toCandidateType(body.localType), toCandidateType(body.remoteType)];
  const group = body.group === true;
  return {
    ok: true,
    report: {
      bytesSent,
      bytesReceived,
      durationMs,
      localType,
      remoteType,
      path: pathOf(body.path, group, localType, remoteType),
      group,
      video: body.video === true,
      sampledAt30s: body.sampledAt30s === true,
      relayProtocol: cleaned(body.relayProtocol, PROTOCOL_MAX),
      audioCodec: cleaned(body.audioCodec, CODEC_MAX),
      videoCodec: cleaned(body.videoCodec, CODEC_MAX),
      endReason: cleaned(body.endReason, REASON_MAX),
    },
  };
}
