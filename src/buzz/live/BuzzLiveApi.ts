/*
 * Sends each request to a path from `liveRoutes` and runs the answers that are used through record
 * readers, so callers get typed values instead of raw JSON. Nothing is kept between calls: after a
 * change, the caller has to ask for `state` again.
 */
import { type Raw, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { type BuzzLiveGrant, type BuzzLiveState, type RoleHolder, toGrant, toLiveState, toRoleHolders } from './liveRecords';
import * as paths from './liveRoutes';
import type { LiveKind } from './liveSessions';
import type { BuzzEventMode } from './pageEvents';

/** The requests of a page's lives, crew and events. Each rejects with an `ApiError`. */
export const BuzzLiveApi = {
  state: async (slug: string): Promise<BuzzLiveState> => toLiveState(await get(paths.liveStatePath(slug))),

  roles: async (slug: string): Promise<RoleHolder[]> => toRoleHolders((await get(paths.pageRolesPath(slug))).items),

  // Keeps just the new session's id, which is enough to open its room; the panel reloads the state
  // for the rest.
  start: async (slug: string, body: { kind: LiveKind; title: string }): Promise<{ id: string }> => ({
    id: str((await post(paths.liveSessionsPath(slug), body)).id),
  }),

  // The answer is handed on unread; what counts is whether the promise resolves.
  end: (sessionId: string): Promise<unknown> => post(paths.endLivePath(sessionId)),

  join: async (sessionId: string): Promise<BuzzLiveGrant> => toGrant(await post(paths.joinLivePath(sessionId))),

  /** Answers a listener's raised hand. */
  letSpeak: (sessionId: string, person: string): Promise<unknown> => post(paths.liveSpeakersPath(sessionId), { person }),

  createEvent: async (slug: string, plan: Raw & { mode: BuzzEventMode }): Promise<{ message: string | null }> => ({
    message: strOrNull((await post(paths.pageEventsPath(slug), plan)).message),
  }),
};
