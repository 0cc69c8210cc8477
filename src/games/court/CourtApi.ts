/*
 * Wraps the calls for a group's court and turns loose server records into typed values. Reads pass
 * through the record readers, while join and end hand back the raw answer. Creating a court can
 * fall back on the live lookup, so that a conflict is reported with the code of the court already
 * there.
 */
import { isRecord, list, num, type Raw, str, strOrNull } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { type CourtRoom, toCourtRoom } from './courtRecords';
import { courtEndPath, courtLeaderboardPath, liveCourtPath } from './courtRoutes';

/** The group has a court already, with this code. */
export class CourtBusy extends Error {
  /**
   * Lets logs and error text show this class instead of plain "Error".
   */
  override name = 'CourtBusy';
  constructor(
    message: string,
    readonly code: string,
  ) {
    super(message);
  }
}

export interface CourtLive {
  code: string;
  phase: string;
  /** A trial is on. */
  session: boolean;
  people: number;
}

export interface CourtLeader {
  userId: string;
  count: number;
  username: string;
  avatarUrl: string | null;
}

export interface CourtLeaders {
  trials: number;
  mostGuilty: CourtLeader[];
  bestProsecutor: CourtLeader[];
  bestDefender: CourtLeader[];
  bestJudge: CourtLeader[];
}

/**
 * Reads field by field from an unchecked record; a missing username becomes 'roaster'.
 */
const toLeader = ({ userId, count, username, avatarUrl }: Raw): CourtLeader => ({
  userId: str(userId),
  count: num(count),
  username: str(username, 'roaster'),
  avatarUrl: strOrNull(avatarUrl),
});

async function live(channelId: string): Promise<CourtLive | null> {
  const { live: court } = await get(liveCourtPath(channelId));
  // No record, or one without a code, counts as no court, since a court without a code could not
  // be joined.
  if (!isRecord(court) || !str(court.code)) return null;
  // Just a literal true counts as a session; a 1 or the text "true" does not.
  return { code: str(court.code), phase: str(court.phase), session: court.session === true, people: num(court.people) };
}

export const CourtApi = {
  async create(channelId: string, name = '', emoji = ''): Promise<{ code: string }> {
    try {
      return { code: str((await post(roomsPath('court'), { channelId, name, emoji })).code) };
    } catch (error) {
      // 409 is the HTTP status for a conflict. Other failures go on to the caller unchanged.
      if (!(error instanceof ApiError && error.status === 409)) throw error;
      // The lookup may fail, or the court may have ended in the meantime. Both give null, and the
      // caller then gets the original 409 instead of an error from this second request.
      const court = await live(channelId).catch(() => null);
      throw court ? new CourtBusy(error.message, court.code) : error;
    }
  },
  join: (code: string, body: Raw = {}): Promise<Raw> => post(roomJoinPath('court', code), body),
  room: async (code: string): Promise<CourtRoom> => toCourtRoom(await get(roomPath('court', code))),
  end: (code: string): Promise<Raw> => post(courtEndPath(code)),
  live,
  async leaderboard(channelId: string): Promise<CourtLeaders> {
    const { trials, mostGuilty, bestProsecutor, bestDefender, bestJudge } = await get(courtLeaderboardPath(channelId));
    return {
      trials: num(trials),
      mostGuilty: list(mostGuilty, toLeader),
      bestProsecutor: list(bestProsecutor, toLeader),
      bestDefender: list(bestDefender, toLeader),
      bestJudge: list(bestJudge, toLeader),
    };
  },
};
