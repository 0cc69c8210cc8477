/*
 * Takes the link that an e-mail brought, has it completed and moves on to where the result points.
 * AuthCallback counts the links that come in and mounts a new FinishLink for each, so nothing of
 * an earlier attempt is left over. FinishLink runs once per mount and shows a waiting page, unless
 * the link has expired or belongs to another account. In the latter case completion waits on a
 * promise that the buttons of the question settle.
 */
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSession } from '@/core/session/SessionProvider';
import { isSessionWindow } from '@/platform/browser';
import { firstLink } from '@/platform/incomingLinks';
import { F } from '@/ui/tokens';
import { authFx } from './authFx';
import { authLinkInbox } from './authLinkInbox';
import { FORGOT, HOME, SET_PASSWORD, SIGN_IN } from './authPaths';
import { completeAuthLink } from './completeAuthLink';
import { AuthBackdrop } from './kit/AuthBackdrop';
import { AuthButton } from './kit/AuthButton';
import { AuthScaffold } from './kit/AuthScaffold';
import { useAuthTheme } from './kit/authTheme';
import { LinkExpired } from './kit/LinkExpired';
import { useAuthSizes } from './kit/useAuthTier';
import { isAuthCallback, type LinkRoute } from './linkRules';

type Expired = Extract<LinkRoute, { to: 'expired' }>;

/**
 * Lives outside the components, so it outlasts each mount of this screen.
 */
let opened = false;

/** The link that started the app counts for the first opening only: it works once. */
async function takeLink(): Promise<string | null> {
  const first = !opened;
  // Set before the first await, so a second call can't count as the first opening as well.
  opened = true;
  const saved = authLinkInbox.take();
  // A link from the inbox goes first, and the starting link then counts as spent although it was
  // not read.
  if (saved || !first) return saved;
  const link = await firstLink().catch(() => null);
  return isAuthCallback(link) ? link : null;
}

/** Finishes whatever link an e-mail brought; a newer link starts it afresh. */
export function AuthCallback() {
  const [round, setRound] = useState(0);
  useEffect(() => authLinkInbox.watch(() => setRound((last) => last + 1)), []);
  // A new key throws the old FinishLink away, which also runs its cleanup.
  return <FinishLink key={round} />;
}

function FinishLink() {
  const router = useRouter();
  const [expired, setExpired] = useState<Expired | null>(null);
  const [stranger, setStranger] = useState<{ email: string | null } | null>(null);
  // Holds the resolver of the open question; until there is one, answering does nothing.
  const answer = useRef((_switch: boolean) => {});

  // Replaces the screen instead of adding one, so going back doesn't lead to a used link. Where
  // there is nothing to finish, a session window stays as it is, and otherwise the user goes back,
  // or home if there is no way back.
  const follow = (route: LinkRoute) => {
    if (route.to === 'expired') {
      authFx.error();
      setExpired(route);
    } else if (route.to === 'home') router.replace(HOME);
    else if (route.to === 'set-password') {
      authFx.success();
      router.replace(SET_PASSWORD);
    } else if (isSessionWindow()) return;
    else if (router.canGoBack()) router.back();
    else router.replace(HOME);
  };

  useEffect(() => {
    let open = true;
    const askToSwitch = (email: string | null) =>
      new Promise<boolean>((resolve) => {
        answer.current = resolve;
        // Once the screen is gone nobody can answer, so the answer is no at once.
        if (open) setStranger({ email });
        else resolve(false);
      });
    void (async () => {
      const route = await completeAuthLink(await takeLink(), askToSwitch);
      // By now the start-up gate may have taken the screen away with the sign-in.
      if (route.to === 'home') authFx.success();
      // A screen that has been closed must not navigate any more.
      if (open) follow(route);
    })();
    return () => {
      open = false;
      // Ends a wait that would otherwise last for ever. If the question has been answered already,
      // this changes nothing, as a promise settles only once.
      answer.current(false);
    };
    // A link works once.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  if (expired) return <ExpiredLink {...expired} />;
  if (!stranger) return <Checking />;
  return (
    <SwitchAccount
      email={stranger.email}
      onAnswer={(yes) => {
        // Takes the question away first, so the waiting page is back while the link is completed.
        setStranger(null);
        answer.current(yes);
      }}
    />
  );
}

function Checking() {
  const { bg, text } = useAuthTheme();
  return (
    <View style={[styles.page, { backgroundColor: bg }]}>
      <AuthBackdrop />
      <ActivityIndicator size="large" color={text} />
      <Text aria-live="polite" style={[styles.working, { color: text }]}>
        Checking your link…
      </Text>
    </View>
  );
}

interface SwitchAccountProps {
  email: string | null;
  onAnswer: (yes: boolean) => void;
}

function SwitchAccount({ email, onAnswer }: SwitchAccountProps) {
  const { session, signOut } = useSession();
  const { buttonH, cap } = useAuthSizes();
  const [leaving, setLeaving] = useState(false);
  const stay = () => onAnswer(false);
  const change = async () => {
    setLeaving(true);
    // The old account has to be signed out before the yes lets the completion go on.
    await signOut();
    onAnswer(true);
  };
  return (
    <AuthScaffold
      block="yellow"
      art="wonder"
      eyebrow="SEAT TAKEN"
      heroTitle={'Swap\nplaces?'}
      title="Switch accounts?"
      sub={`You're signed in as ${session?.user.email ?? 'someone else'}. This link is for ${email ?? 'another account'}.`}
      backLabel="Stay signed in"
      onBack={stay}
    >
      <AuthButton label="Switch account" onPress={() => void change()} loading={leaving} height={buttonH} fontCap={cap} />
      <AuthButton kind="text" label="Stay signed in" onPress={stay} disabled={leaving} fontCap={cap} />
    </AuthScaffold>
  );
}

function ExpiredLink({ type, message }: Expired) {
  const router = useRouter();
  // Only a recovery link offers a new one by name and leads to the reset page; any other type goes
  // back to sign-in.
  const reset = type === 'recovery';
  return (
    <LinkExpired
      why={`${message} Email links work once and only for a while, so send a new one and use the newest email.`}
      newLink={reset ? 'Send a new reset link' : undefined}
      onNewLink={() => router.replace(reset ? FORGOT : SIGN_IN)}
      onLeave={() => router.replace(SIGN_IN)}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  working: { fontFamily: F.bold, fontSize: 15 },
});
