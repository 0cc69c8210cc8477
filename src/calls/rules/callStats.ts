/*
 * Boils the stats entries of a peer connection down to three views: a small quality sample, the
 * live figures for a diagnostics overlay, and a summary of a call's route, traffic and codecs. All
 * three look for the candidate pair that carries the media, and the last two follow its ids to the
 * local and remote candidates. Nothing is remembered here: rates need an earlier reading, which
 * the caller passes back in. Missing or odd values come out as null, zero or 'unknown' instead of
 * throwing.
 */
import { type Raw, strOrNull, text } from '@/core/records/readers';
import type { LinkSample } from './callQuality';

/** What a peer connection tells of itself: entries of many types that point at each other by id. */
export type StatsEntry = Raw;

/**
 * NaN and Infinity are numbers to `typeof`, and a single one would spoil a whole sum or average.
 */
const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
/**
 * Null means "not told" and stays apart from a real 0. A round trip of 0.0423 s with factor 1000
 * gives 42.
 */
const rounded = (value: unknown, factor: number): number | null => (isNumber(value) ? Math.round(value * factor) : null);
const works = (pair: StatsEntry) => pair.state === 'succeeded' && (pair.nominated === true || pair.selected === true);

/**
 * Negative, missing and non-numeric fields add nothing, so 5, -1 and undefined sum to 5.
 */
export const sumOf = (entries: readonly StatsEntry[], field: string): number =>
  entries.reduce((sum, entry) => sum + (isNumber(entry[field]) && entry[field] >= 0 ? entry[field] : 0), 0);

export function sampleFromStats(entries: readonly StatsEntry[], health: LinkSample['health']): LinkSample {
  let outKbps: number | null = null;
  let rttMs: number | null = null;
  // With several working pairs the last one that tells a figure wins, field by field: a pair
  // without a bitrate keeps the former one's. 2,500,000 bit/s becomes 2500.
  for (const pair of entries.filter(({ type }) => type === 'candidate-pair').filter(works)) {
    outKbps = rounded(pair.availableOutgoingBitrate, 1 / 1000) ?? outKbps;
    rttMs = rounded(pair.currentRoundTripTime, 1000) ?? rttMs;
  }
  // These entries carry what the other side reports of the video we send, with the loss as a share
  // of 1. Shares of 0.02 and 0.04 average to 3 percent; with no such entry the loss is null, not
  // 0.
  const lost = entries
    .filter(({ type, kind, fractionLost }) => type === 'remote-inbound-rtp' && kind === 'video' && isNumber(fractionLost))
    .map(({ fractionLost }) => fractionLost as number);
  const lossPct = lost.length ? Math.round((100 * lost.reduce((sum, share) => sum + share, 0)) / lost.length) : null;
  return { health, outKbps, rttMs, lossPct };
}

/** A former reading, from which rates are counted. */
export interface DiagnosticsMark {
  at: number;
  bytesIn: number;
  bytesOut: number;
}

export interface CallDiagnostics {
  localType: string | null;
  remoteType: string | null;
  protocol: string | null;
  rttMs: number | null;
  inKbps: number | null;
  outKbps: number | null;
  bytesIn: number;
  bytesOut: number;
}

export function debugFromStats(entries: readonly StatsEntry[], previous: DiagnosticsMark | null, now: number): CallDiagnostics {
  const byId = new Map(entries.map((entry) => [String(entry.id), entry]));
  const named = entries.findLast(({ type, selectedCandidatePairId }) => type === 'transport' && selectedCandidatePairId);
  // The pair that a transport names goes first; only when that leads nowhere does the first
  // working pair stand in.
  const pair =
    byId.get(String(named?.selectedCandidatePairId)) ?? entries.find((entry) => entry.type === 'candidate-pair' && works(entry));
  const [local, remote] = [pair?.localCandidateId, pair?.remoteCandidateId].map((id) => byId.get(String(id)));
  const bytes = (type: string, field: string) => sumOf(entries.filter((entry) => entry.type === type), field);
  const [bytesIn, bytesOut] = [bytes('inbound-rtp', 'bytesReceived'), bytes('outbound-rtp', 'bytesSent')];
  const seconds = previous ? (now - previous.at) / 1000 : 0;
  // Bytes become kilobits per second: 250,000 more bytes within 2 s give 1000. Without an earlier
  // reading `seconds` is 0 and the rate null, which also avoids a division by zero. A count below
  // the former one gives null instead of a negative rate.
  const rate = (count: number, before = 0) => (seconds > 0 && count >= before ? Math.round(((count - before) * 8) / 1000 / seconds) : null);
  return {
    localType: strOrNull(local?.candidateType),
    remoteType: strOrNull(remote?.candidateType),
    protocol: strOrNull(local?.protocol),
    rttMs: rounded(pair?.currentRoundTripTime, 1000),
    inKbps: rate(bytesIn, previous?.bytesIn),
    outKbps: rate(bytesOut, previous?.bytesOut),
    bytesIn,
    bytesOut,
  };
}

const CANDIDATES = ['host', 'srflx', 'prflx', 'relay'] as const;
export type CandidateType = (typeof CANDIDATES)[number] | 'unknown';
export const toCandidateType = (value: unknown): CandidateType => CANDIDATES.find((type) => type === value) ?? 'unknown';

/** The way that a call's media took, and how much of it there was. */
export interface StatsSummary {
  bytesSent: number;
  bytesReceived: number;
  localType: CandidateType;
  remoteType: CandidateType;
  relayProtocol: string | null;
  audioCodec: string | null;
  videoCodec: string | null;
  path: 'p2p' | 'relay' | 'unknown';
}

export const PROTOCOL_MAX = 8;
export const CODEC_MAX = 20;

export function summariseStats(entries: readonly StatsEntry[]): StatsSummary {
  // Only string ids become keys, so looking up an undefined id finds nothing rather than some
  // entry without an id.
  const byId = new Map(entries.filter(({ id }) => typeof id === 'string').map((entry) => [entry.id, entry]));
  const ofType = (type: string) => entries.filter((entry) => entry.type === type);
  const [transports, pairs] = [ofType('transport'), ofType('candidate-pair')];
  const total = (pair: StatsEntry) => sumOf([pair], 'bytesSent') + sumOf([pair], 'bytesReceived');
  const working = pairs.filter(({ state }) => state === 'succeeded');
  // From the surest sign to the weakest: the transport's choice, the pair's own `selected` flag, a
  // nominated pair that succeeded, and last the succeeded pair that moved the most bytes.
  const pair =
    transports.map(({ selectedCandidatePairId }) => byId.get(selectedCandidatePairId)).find(Boolean) ??
    pairs.find(({ selected }) => selected === true) ??
    working.find(({ nominated }) => nominated === true) ??
    working.toSorted((a, b) => total(b) - total(a))[0];
  const [local, remote] = [byId.get(pair?.localCandidateId), byId.get(pair?.remoteCandidateId)];
  const [localType, remoteType] = [toCandidateType(local?.candidateType), toCandidateType(remote?.candidateType)];
  // Transport totals are preferred. The pair's own counters step in when the transports tell of no
  // bytes, and also when there are none, as `every` holds for an empty list.
  const counted = pair && transports.every((transport) => total(transport) === 0) ? [pair] : transports;

  const codecOf = (kind: string): string | null => {
    const stream = [...ofType('outbound-rtp'), ...ofType('inbound-rtp')].find(
      (entry) => (entry.kind === kind || entry.mediaType === kind) && byId.has(entry.codecId),
    );
    // 'video/VP8' becomes 'VP8'. An unknown codec ends as an empty text and so as null.
    return text(byId.get(stream?.codecId)?.mimeType).replace(/^(audio|video)\//i, '').slice(0, CODEC_MAX) || null;
  };
  return {
    bytesSent: Math.round(sumOf(counted, 'bytesSent')),
    bytesReceived: Math.round(sumOf(counted, 'bytesReceived')),
    localType,
    remoteType,
    relayProtocol: localType === 'relay' ? text(local?.relayProtocol).slice(0, PROTOCOL_MAX) || null : null,
    audioCodec: codecOf('audio'),
    videoCodec: codecOf('video'),
    path: pathOf(localType, remoteType),
  };
}

/**
 * One known side is enough for an answer: 'host' with 'unknown' is 'p2p', while a relay on either
 * side makes it 'relay'.
 */
function pathOf(local: CandidateType, remote: CandidateType): StatsSummary['path'] {
  if (local === 'unknown' && remote === 'unknown') return 'unknown';
  return local === 'relay' || remote === 'relay' ? 'relay' : 'p2p';
}
