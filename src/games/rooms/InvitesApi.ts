/*
 * Wraps the server's room invites: whom to invite, sending, both boxes, answering and withdrawing.
 * Answers pass through record readers before they are returned. Accepting also notes the room code
 * in memory, which `cameByInvite` later uses up.
 */
import { list, objectOf, type Raw, strOrNull } from '@/core/records/readers';
import { getWith, post, remove } from '@/core/rest/calls';
import { onSignOutReset } from '@/core/session/signOutResets';
import { listKnown, toFriend, toInvite, toRoomStatusInfo } from './roomRecords';
import { inviteAcceptPath, inviteDeclinePath, inviteFriendsPath, invitePath, inviteRoomPath, invitesPath } from './roomRoutes';

/**
 * Game and code go together; with only one of them the query stays empty.
 */
const roomQuery = (game?: string, code?: string) => (game && code ? { game, code } : {});

/** Rooms whose invite was taken on this phone. */
const taken = new Set<string>();
// The set outlives screens, so without this the next player to sign in could count as invited.
onSignOutReset(() => taken.clear());
/** Whether somebody comes from an invite that they have just taken. True once. */
export const cameByInvite = (code: string): boolean => taken.delete(code);

interface SentInvites {
  /** Empty when all of them had been invited before. */
  sent: Raw[];
  skipped: { limited: boolean; notFriends: boolean };
}

export const InvitesApi = {
  friends: async (game?: string, code?: string) =>
    list((await getWith(inviteFriendsPath(), roomQuery(game, code))).friends, toFriend),

  async send(game: string, code: string, to: readonly string[]): Promise<SentInvites> {
    const answer = await post(invitesPath(), { game, code, to });
    const { limited, notFriends } = objectOf(answer.skipped);
    // The spread comes first so that the checked `sent` and `skipped` replace the raw ones. A
    // missing flag becomes false.
    return {
      ...answer,
      sent: list(answer.sent, (invite) => invite),
      skipped: { limited: Boolean(limited), notFriends: Boolean(notFriends) },
    };
  },

  inbox: async () => listKnown((await getWith(invitesPath(), { box: 'in' })).invites, toInvite),

  // Same path as `inbox`, told apart by `box`; a game and code narrow it to one room.
  sent: async (game?: string, code?: string) =>
    listKnown((await getWith(invitesPath(), { box: 'out', ...roomQuery(game, code) })).invites, toInvite),

  async accept(inviteId: string) {
    const answer = await post(inviteAcceptPath(inviteId));
    const code = strOrNull(answer.code);
    // Stored as the server spells it, so `cameByInvite` must be asked with the same spelling. An
    // answer without a code leaves no note.
    if (code) taken.add(code);
    return { game: strOrNull(answer.game), code, joinedChannel: answer.joinedChannel === true };
  },

  async decline(inviteId: string): Promise<void> {
    await post(inviteDeclinePath(inviteId));
  },

  // Removes the invite itself, whereas `decline` posts to a path of its own.
  async cancel(inviteId: string): Promise<void> {
    await remove(invitePath(inviteId));
  },

  /** Whether a room is still open, as any screen may ask. */
  room: async (game: string, code: string) => toRoomStatusInfo(await getWith(inviteRoomPath(), roomQuery(game, code))),
};
