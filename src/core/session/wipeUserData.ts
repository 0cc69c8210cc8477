/*
 * Clears what the app holds of a user, in memory and in storage, by running a fixed list of steps
 * through runEach. A step that throws is reported and the next one still runs. Pictures are
 * cleared afterwards, without waiting for the result.
 */
import { clearCache } from '@/core/cache/responseCache';
import { resetChatPrivacy } from '@/core/chat/chatPrivacy';
import { resetInbox } from '@/core/chat/dmInbox';
import { resetMentionCaches } from '@/core/chat/mentionResets';
import { clearThreadCache } from '@/core/chat/threadCache';
import { resetMinorFlag } from '@/core/people/ageGate';
import { resetRelationships } from '@/core/people/relationships';
import { clearPosts } from '@/core/posts/livePosts';
import { setCrashContext } from '@/core/telemetry/crash';
import { clearImageDisk, clearImageMemory } from '@/platform/image';
import { resetBootstrap } from './bootstrapLoad';
import { clearCachedMe } from './cachedMe';
import { runEach, runSignOutResets } from './signOutResets';
import { wipeUserStorage } from './userStorage';

/**
 * Once setCrashContext has run, a failure in a later step is reported without a user id. The last
 * step runs the resets that other stores have registered.
 */
const STEPS = [
  clearCachedMe,
  clearThreadCache,
  clearCache,
  clearPosts,
  resetRelationships,
  resetBootstrap,
  resetMentionCaches,
  () => setCrashContext({ userId: null }),
  resetMinorFlag,
  () => wipeUserStorage(),
  resetInbox,
  resetChatPrivacy,
  runSignOutResets,
];

/**
 * The catch keeps a failed clearing from surfacing as an unhandled rejection.
 */
const quietly = (clear: () => Promise<unknown>) => void clear().catch(() => {});

/** Nothing of one user may reach the next. Pictures on disk go only when someone really leaves. */
export function wipeUserData({ hard }: { hard: boolean }): void {
  runEach(STEPS);
  quietly(clearImageMemory);
  if (hard) quietly(clearImageDisk);
}
