import { createStore } from 'zustand/vanilla';
import { sameData } from '@/core/cache/equality';
import { invalidate, patchCached } from '@/core/cache/responseCache';
import { syncAgeGates } from '@/core/people/ageGate';
import { onGameCounted } from '@/core/play/gameCounted';
import { unregisterPush } from '@/core/push/push';
import type { OwnProfile } from '@/core/records/profile';
import { adoptSession, onSessionRefused } from '@/core/rest/accessToken';
import { Api } from '@/core/rest/Api';
import { mayRecover, retryUntilReleased } from '@/core/rest/recovery';
import { settleWithin } from '@/core/rest/timeouts';
import { setCrashContext } from '@/core/telemetry/crash';
import { auth, type AuthChangeEvent, isConfigured, readPersistedSession, type Session } from '@/platform/authClient';
import { isAuthRefusal } from './authRefusal';
import { BOOT_SESSION_MS, onSessionResolved, syncBootPlan } from './bootRules';
import { loadBootstrap } from './bootstrapLoad';
import { readCachedMe, saveCachedMe } from './cachedMe';
import { endSession } from './endSession';
import { nextSessionEpoch, sameSession } from './epoch';
import { signOutGoogle } from './googleSignup';
import { type OwnMediaPatch, ownProfilePatch } from './ownProfile';
import { bringBackPersonal, setAsidePersonal } from './personalKeys';
import { purgeRemovedGameKeys } from './userStorage';
import { wipeUserData } from './wipeUserData';

const GOODBYE_MS = 2500;
/** What games of old versions left behind can wait until the first screen stands. */
const CLEAN_UP_MS = 4000;

export interface SessionHeld {
  /** Whether it is known who is signed in, if anyone. Never goes back to false. */
  ready: boolean;
  session: Session | null;
  me: OwnProfile | null;
  meState: 'idle' | 'loading' | 'ready' | 'error';
  meError: string | null;
}

/** What the first frame can show, from what is stored on the phone. */
export function initialBoot(): Pick<SessionHeld, 'session' | 'me' | 'ready'> {
  if (!isConfigured) return { session: null, me: null, ready: true };
  const session = readPersistedSession();
  const uid = session?.user.id ?? null;
  const cached = readCachedMe(uid);
  const plan = syncBootPlan(uid, cached?.id ?? null);
  return plan.now ? { session, me: plan.useCachedMe ? cached : null, ready: true } : { session: null, me: null, ready: false };
}

/** Knows who is signed in, keeps their profile, and clears up after them. */
export function createSessionControl() {
  const boot = initialBoot();
  const store = createStore<SessionHeld>()(() => ({
    ...boot,
    meState: boot.me ? 'ready' : 'idle',
    meError: null,
  }));

  function update(change: Partial<SessionHeld>): void {
    const held = store.getState();
    const differs = (Object.keys(change) as (keyof SessionHeld)[]).some((field) => !Object.is(held[field], change[field]));
    if (differs) store.setState(change);
  }

  let userId: string | null = null;
  let loads = 0;
  let newestShown = 0;
  let stopRetrying: (() => void) | null = null;

  function recovered(): void {
    stopRetrying?.();
    stopRetrying = null;
  }

  function showMe(me: OwnProfile): void {
    update({ me: sameData(store.getState().me, me) ? store.getState().me : me, meState: 'ready', meError: null });
    setCrashContext({ userId: me.id });
  }

  /** At the start and at sign-in the profile comes with the bootstrap; a refresh asks for it alone, a quiet one without a sign of it. */
  async function loadMe(way: 'bootstrap' | 'refresh' | 'quiet'): Promise<void> {
    if (!userId) return;
    const stillMine = sameSession();
    const load = ++loads;
    if (store.getState().meState !== 'ready' && way !== 'quiet') update({ meState: 'loading' });
    try {
      const me = (way === 'bootstrap' && (await loadBootstrap(userId))?.me) || (stillMine() && (await Api.me()));
      if (!me || !stillMine() || load < newestShown) return;
      newestShown = load;
      recovered();
      showMe(me);
      saveCachedMe(me);
      syncAgeGates(me.birth_date);
    } catch (error) {
      if (!stillMine()) return;
      if (mayRecover(error)) stopRetrying ??= retryUntilReleased(() => void loadMe('quiet'));
      const meError = (error instanceof Error && error.message) || 'Could not load your profile';
      update({ meError, meState: store.getState().meState === 'ready' ? 'ready' : 'error' });
    }
  }

  function leave(hard: boolean): void {
    nextSessionEpoch();
    recovered();
    if (userId) setAsidePersonal(userId);
    userId = null;
    update({ session: null, me: null, meState: 'idle', meError: null });
    wipeUserData({ hard });
  }

  /** Takes over a session that the client reports, whoever it belongs to. */
  function follow(session: Session): void {
    if (session.user.id === userId) {
      adoptSession(session);
      return update({ session });
    }
    if (userId) leave(true);
    userId = session.user.id;
    bringBackPersonal(userId);
    update({ session, meState: 'loading' });
    // The client is still busy with the sign-in while it tells us.
    const stillMine = sameSession();
    setTimeout(() => void (stillMine() && loadMe('bootstrap')), 0);
  }

  async function end(): Promise<void> {
    const announced = isConfigured && (await endSession());
    if (!announced) leave(true);
  }

  /** Follows the authentication client until released. */
  function start(): () => void {
    setTimeout(purgeRemovedGameKeys, CLEAN_UP_MS);
    if (!isConfigured) {
      update({ ready: true });
      return () => {};
    }
    let gone = false;
    let adopted = false;

    function adopt(session: Session | null): void {
      if (gone || adopted) return;
      adopted = true;
      if (session) {
        userId = session.user.id;
        const cached = readCachedMe(userId);
        if (cached) showMe(cached);
        void loadMe('bootstrap');
      }
      update({ session, ready: true });
    }

    async function askClient(): Promise<void> {
      const before = userId;
      try {
        const { data, error } = await auth.getSession();
        if (gone) return;
        if (!adopted) return adopt(data.session);
        // Someone may have signed in or out since the question.
        if (userId !== before) return;
        const refusal = isAuthRefusal(error) ? 'auth' : 'network';
        const outcome = onSessionResolved({ hasSession: Boolean(data.session), error: error ? refusal : 'none' });
        if (data.session) follow(data.session);
        else if (outcome === 'signedOut' && userId) leave(true);
      } catch {
        adopt(readPersistedSession());
      }
    }

    function onChange(event: AuthChangeEvent, session: Session | null): void {
      if (gone) return;
      if (session) {
        if (adopted) follow(session);
        else adopt(session);
      } else if (event === 'SIGNED_OUT') leave(true);
      // The client's first report says "none" also when it could not ask; only its answer above ends a session.
      else if (event !== 'INITIAL_SESSION' || !store.getState().session) leave(false);
    }

    const stopCounting = onGameCounted(() => void loadMe('quiet'));
    onSessionRefused(() => void (gone || end()));
    if (boot.session) adopt(boot.session);
    void askClient();
    const timer = setTimeout(() => adopt(readPersistedSession()), BOOT_SESSION_MS);
    const { subscription } = auth.onAuthStateChange(onChange).data;
    return () => {
      gone = true;
      recovered();
      stopCounting();
      clearTimeout(timer);
      subscription.unsubscribe();
    };
  }

  return {
    store,
    start,
    refreshMe: () => loadMe('refresh'),

    signOut: async (): Promise<void> => {
      // This only tidies up elsewhere: nobody waits long to leave.
      await settleWithin(Promise.all([unregisterPush(), signOutGoogle()]), GOODBYE_MS, null);
      await end();
    },

    /** Shows a new own picture everywhere. */
    commitOwnMedia: (patch: OwnMediaPatch): void => {
      const { me } = store.getState();
      if (!me) return;
      const changed = ownProfilePatch(me, me.username, me.id, patch);
      if (changed !== me) {
        update({ me: changed });
        saveCachedMe(changed);
      }
      patchCached(['user:'], (value) => ownProfilePatch(value, me.username, me.id, patch));
      if ('avatar_url' in patch) invalidate('feed'); // The own posts there show the old face.
    },
  };
}

export type SessionControl = ReturnType<typeof createSessionControl>;
