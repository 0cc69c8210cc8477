/*
 * Wraps the squad's REST calls and turns each untyped answer into checked fields before anyone
 * else touches it. Views leave here as Raw records, to be parsed further on, while previews are
 * converted in full. Nothing is caught here, so a failed call rejects and its caller decides what
 * to tell the user.
 */
import { list, num, objectOf, str, strOrNull, type Raw } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { squadGamePath, squadJoinPath, squadLeavePath, squadPath, squadsPath } from './squadRoutes';

/** What outsiders see of a squad. */
export interface SquadPreview {
  name: string;
  hostName: string;
  count: number;
  full: boolean;
  members: { id: string; name: string; avatarUrl: string | null }[];
}

/**
 * Only a literal true counts as full; a missing flag or the text "true" reads as false.
 */
const toPreview = (value: unknown): SquadPreview => {
  const { name, hostName, count, full, members } = objectOf(value);
  return {
    name: str(name),
    hostName: str(hostName),
    count: num(count),
    full: full === true,
    members: list(members, (member) => ({ id: str(member.id), name: str(member.name), avatarUrl: strOrNull(member.avatarUrl) })),
  };
};

/** Where friends are together already. */
export type SquadOrigin = { game: string; code: string } | { call: string };

export const SquadApi = {
  // Without an origin an empty object is posted.
  async create(origin?: SquadOrigin): Promise<{ code: string; view: Raw }> {
    const { code, view } = await post(squadsPath(), origin ?? {});
    return { code: str(code), view: objectOf(view) };
  },
  // The member flag decides which part callers use: the view for members, the preview for others.
  async read(code: string): Promise<{ member: boolean; view: Raw; preview: SquadPreview }> {
    const { member, view, preview } = await get(squadPath(code));
    return { member: member === true, view: objectOf(view), preview: toPreview(preview) };
  },
  join: async (code: string): Promise<Raw> => objectOf((await post(squadJoinPath(code), {})).view),
  async leave(code: string): Promise<void> {
    await post(squadLeavePath(code), {});
  },
  game: async (code: string, room: { game: string; code: string; mode?: string }): Promise<Raw> => objectOf((await post(squadGamePath(code), room)).view),
};
