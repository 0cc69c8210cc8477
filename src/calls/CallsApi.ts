import { type Raw, num, str, strOrNull, list } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { get, getWith, post } from '@/core/rest/calls';
import { pause } from '@/core/rest/timeouts';
import { callDeclinePath, callsPath, callStatsPath, callViewPath, meetingTokenPath } from './callsRoutes';
import { iceServersCached } from './iceServers';
import { type StatsSummary, summariseStats } from './rules/callStats';
import type { StatsReport } from './rules/statsReport';

interface CallMember {
  id: string;
  name: string;
  avatarUrl: string | null;
}

const toMember = ({ id, name, avatarUrl }: Raw): CallMember => ({ id: str(id), name: str(name), avatarUrl: strOrNull(avatarUrl) });

function codeIn({ code }: Raw): string {
  if (typeof code !== 'string') throw new ApiError(502, "Couldn't start the call.");
  return code;
}

/** The requests of calls. Each rejects with an `ApiError`. */
export const CallsApi = {
  /** The code of a new call; it rings at the peer's. */
  async create(peerId: string, isVideo: boolean): Promise<string> {
    return codeIn(await post(callsPath(), { peerId, isVideo, isGroup: false }));
  },
  /** `skipped` weren't rung: they are no friends yet. */
  async createGroup(groupIds: readonly string[]): Promise<{ code: string; skipped: number }> {
    const answer = await post(callsPath(), { isVideo: true, isGroup: true, groupIds });
    return { code: codeIn(answer), skipped: num(answer.skipped) };
  },
  /** Into the meeting of a group call. */
  async sfuToken(code: string): Promise<{ provider: string; authToken: string }> {
    const { provider, authToken } = await getWith(meetingTokenPath(), { code });
    return { provider: str(provider), authToken: str(authToken) };
  },
  /** `name` is what everybody in a group's call reads. */
  async view(code: string): Promise<{ name: string; members: CallMember[] }> {
    const { name, members } = await get(callViewPath(code));
    return { name: str(name), members: list(members, toMember) };
  },
  decline: (code: string): Promise<unknown> => post(callDeclinePath(code)),
  ice: iceServersCached,
  stats: (code: string, report: Partial<StatsReport>): Promise<unknown> => post(callStatsPath(code), report),
};

/** Whether the server took the report. It gets two chances, unless it refuses the report itself. */
export async function reportCallStats(code: string, report: Partial<StatsReport>, retryDelayMs = 4000): Promise<boolean> {
  const send = () => CallsApi.stats(code, report).then(() => true);
  try {
    return await send();
  } catch (error) {
    if (error instanceof ApiError && error.status === 400) return false;
    await pause(retryDelayMs);
    return send().catch(() => false);
  }
}

/** What a connection tells of itself, entry by entry; none when it won't. */
export async function statsEntries(connection: RTCPeerConnection | null): Promise<Raw[]> {
  const entries: Raw[] = [];
  const report = await connection?.getStats().catch(() => null);
  report?.forEach((entry: Raw) => void entries.push(entry));
  return entries;
}

export async function readCallStats(connection: RTCPeerConnection | null): Promise<StatsSummary | null> {
  const entries = await statsEntries(connection);
  return entries.length ? summariseStats(entries) : null;
}
