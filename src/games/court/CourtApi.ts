import { isRecord, str, type Raw } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { get, post } from '@/core/rest/calls';
import { route } from '@/core/rest/route';
import { roomJoinPath, roomsPath } from '@/games/rooms/roomRoutes';

export const liveCourtPath = route`/v1/court/channels/${'channelId'}/live`; // GET → {live: {code, …} | null}

/** The group has a court already, with this code. */
export class CourtBusy extends Error {
  override name = 'CourtBusy';
  constructor(
    message: string,
    readonly code: string,
  ) {
    super(message);
  }
}

async function live(channelId: string): Promise<{ code: string } | null> {
  const { live: court } = await get(liveCourtPath(channelId));
  const code = isRecord(court) ? str(court.code) : '';
  return code ? { code } : null;
}

export const CourtApi = {
  async create(channelId: string, name = '', emoji = ''): Promise<{ code: string }> {
    try {
      return { code: str((await post(roomsPath('court'), { channelId, name, emoji })).code) };
    } catch (error) {
      if (!(error instanceof ApiError && error.status === 409)) throw error;
      const court = await live(channelId).catch(() => null);
      throw court ? new CourtBusy(error.message, court.code) : error;
    }
  },
  join: (code: string, body: Raw = {}): Promise<Raw> => post(roomJoinPath('court', code), body),
  live,
};
