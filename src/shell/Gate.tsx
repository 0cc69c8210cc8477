/*
 * Decides what the whole app shows from the session, the user and the fonts. `gateStage` reduces
 * these to one stage, and `Gate` answers it with nothing, a wait, the pending deletion or the
 * navigation stack. In the stack the stage opens one group of screens and sends other paths to its
 * entrance. A link that came too early is held until the user is inside, and `usePendingLink` then
 * opens it.
 */
import { Stack, usePathname, useRouter, useSegments } from 'expo-router';
import { useEffect, useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { FIRST_LOAD_MS, waitScreen } from '@/core/session/bootRules';
import { PendingDeletion } from '@/auth/PendingDeletion';
import { pendingDeletion } from '@/auth/deletionRules';
import { linkGate, pendingLinks } from '@/nav/pendingLinks';
import { hideSplash } from '@/platform/splash';
import { useRuntimeFonts } from '@/ui/theme/useRuntimeFonts';
import { BootSplash } from './BootSplash';
import { gateStage } from './gateStage';
import { APP_SCREENS } from './screens';
import { STACK_PUSH } from './stackOptions';
import { keepPageLink } from './systemPath';

/**
 * Keyed by what `waitScreen` returns; an ordinary wait has no message.
 */
const WAITING = { loading: undefined, slow: 'Still warming up. Your connection is taking its time…' };

function useWaitMessage(waiting: boolean): string | undefined {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setSlow(true), FIRST_LOAD_MS);
    // Also resets `slow`, so that a later wait starts without the message instead of showing it at
    // once.
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [waiting]);
  // Passes only 0 or the full limit, not the time gone by, since crossing the limit is all that
  // changes the message.
  return WAITING[waitScreen(slow ? FIRST_LOAD_MS : 0)];
}

/** Opens the link that waited outside, once the user is in. */
function usePendingLink(inside: boolean): void {
  const router = useRouter();
  const path = usePathname();
  const room: string | undefined = useSegments()[0];
  useEffect(() => {
    void keepPageLink(!inside);
    // The gate follows `inside`, and the cleanup shuts it again on sign-out or unmount.
    linkGate.open = inside;
    return () => {
      linkGate.open = false;
    };
  }, [inside]);
  // The stack first leads from the entrance to the tabs, which would cover an earlier move.
  const arrived = inside && room !== '(auth)' && room !== 'onboarding';
  useEffect(() => {
    // Asked for only after arrival, so a link isn't used up while the entrance is still on screen.
    const waiting = arrived ? pendingLinks.take() : null;
    // The query is left out of the comparison: '/play?x=1' causes no move if the path is already
    // '/play'. The timeout puts the move after the effects now running, and `replace` adds no
    // extra step to go back through.
    if (waiting && waiting.split('?')[0] !== path) setTimeout(() => router.replace(waiting as never));
    // Only entering the app opens a link; later paths are the user's own.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [arrived]);
}

/** Puts each user where the session says: sign-in, a wait, onboarding or the app. */
export function Gate() {
  const { ready, session, me, meState, meError, refreshMe, signOut, needsOnboarding } = useSession();
  const fontsReady = useRuntimeFonts();
  const stage = gateStage({
    ready: ready && fontsReady,
    hasSession: session !== null,
    hasMe: me !== null,
    deletionPending: pendingDeletion(me),
    needsOnboarding,
  });
  // Called before the early returns, because hooks must run in the same order on each render.
  const message = useWaitMessage(stage === 'wait');
  const starting = stage === 'starting';

  // The splash stays while nothing is drawn below, and goes once there is a stage to show.
  useEffect(() => {
    if (!starting) hideSplash();
  }, [starting]);

  if (starting) return null;
  if (stage === 'wait') {
    const error = meState === 'error' ? (meError ?? 'Something went wrong. Try again.') : undefined;
    return <BootSplash message={message} error={error} onRetry={() => void refreshMe()} onSignOut={() => void signOut()} />;
  }
  if (stage === 'deletion') {
    return (
      <PendingDeletion scheduledFor={me?.deletion_scheduled_for ?? ''} onRestored={refreshMe} onSignOut={signOut} />
    );
  }
  return <RootStack stage={stage} />;
}

/** Where somebody lands whose path is closed to them. */
const ENTRANCES = { auth: '/(auth)', onboarding: '/onboarding', app: '/(tabs)' } as const;

/**
 * At most one guard is true for a stage.
 */
function RootStack({ stage }: { stage: keyof typeof ENTRANCES }) {
  usePendingLink(stage === 'app');
  const redirectTo = ENTRANCES[stage];
  return (
    <Stack screenOptions={{ headerShown: false, ...STACK_PUSH }}>
      <Stack.Protected guard={stage === 'app'} redirectTo={redirectTo}>
        {Object.entries(APP_SCREENS).map(([name, options]) => (
          <Stack.Screen key={name} name={name} options={options} />
        ))}
      </Stack.Protected>
      <Stack.Protected guard={stage === 'auth'} redirectTo={redirectTo}>
        <Stack.Screen name="(auth)" />
      </Stack.Protected>
      <Stack.Protected guard={stage === 'onboarding'} redirectTo={redirectTo}>
        <Stack.Screen name="onboarding" />
      </Stack.Protected>
    </Stack>
  );
}
