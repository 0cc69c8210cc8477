/*
 * Holds the fields, messages and busy state of the sign-in screen and sends its requests:
 * password, emailed link, Google. The handlers turn a tap away while `inFlight` is set, then clear
 * old messages, check what they need and hand the network work to `run`, which marks its start and
 * end. Failures end in `fail`; successes give feedback and, where an email has to be opened first,
 * lead to the check-email screen. `mode` decides whether `submit` registers or signs in.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { googleSignup, needsPasswordSetup } from '@/core/session/googleSignup';
import { sameScreen } from '@/nav/sameScreen';
import { auth, isConfigured } from '@/platform/authClient';
import { outsideAddress } from '@/platform/incomingLinks';
import { explainAuth } from './authErrors';
import { authFx } from './authFx';
import { CHECK_EMAIL } from './authPaths';
import { type EmailPurpose, resendConfirmation, sendMagicLink } from './emailActions';
import { EMAIL_RE, normEmail } from './emailRules';
import { decideGoogleRoute } from './googleRules';
import type { AuthMode } from './kit/layoutTiers';
import { AUTH_CALLBACK } from './linkRules';
import { signInWithGoogle } from './signInWithGoogle';

/**
 * `form` is for messages that belong to neither field, such as a failed request.
 */
type Place = 'email' | 'pw' | 'form';
type Action = 'google' | 'link' | 'submit';

/** The ways in of the sign-in screen. The start-up gate moves the user on once there is a session. */
export function useSignIn(mode: AuthMode) {
  const router = useRouter();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [errors, setErrors] = useState<Partial<Record<Place, string>>>({});
  const [unconfirmed, setUnconfirmed] = useState(false);
  const [busy, setBusy] = useState<Action | null>(null);
  // A ref changes at once, while `busy` keeps its old value in handlers made before the next
  // render: two quick taps would both read null there.
  const inFlight = useRef(false);

  function clear() {
    setErrors({});
    setUnconfirmed(false);
  }

  // Replaces the whole map, so one message stands at a time. It leaves `unconfirmed` alone, which
  // lets `signIn` set that flag just before.
  function fail(place: Place, text: string) {
    authFx.error();
    setErrors({ [place]: text });
  }

  /** One action at a time: a second tap does nothing, even before the screen is drawn again. */
  async function run(action: Action, work: () => Promise<void>) {
    // The callers test `inFlight` themselves, before they clear messages. Nothing may be awaited
    // between that test and this line, or a second tap could slip through.
    inFlight.current = true;
    setBusy(action);
    try {
      await work();
    } finally {
      inFlight.current = false;
      setBusy(null);
    }
  }

  const checkEmail = (address: string, purpose: EmailPurpose) =>
    router.push({ pathname: CHECK_EMAIL, params: { email: address, purpose } });

  async function signUp(address: string) {
    const options = { emailRedirectTo: outsideAddress(AUTH_CALLBACK) };
    // Made before the wait, asked after it: a user who has left meanwhile must not be pushed to
    // the check-email screen.
    const stillHere = sameScreen();
    const { data, error } = await auth.signUp({ email: address, password, options });
    if (error) return fail('form', explainAuth(error).text);
    if (!data.session && !stillHere()) return;
    authFx.success();
    if (!data.session) checkEmail(address, 'confirm');
  }

  async function signIn(address: string) {
    const { error } = await auth.signInWithPassword({ email: address, password });
    if (!error) return authFx.success();
    const { kind, text } = explainAuth(error);
    setUnconfirmed(kind === 'unconfirmed');
    fail(kind === 'credentials' ? 'pw' : 'form', text);
  }

  async function submit() {
    if (inFlight.current) return;
    clear();
    if (!isConfigured) return fail('form', 'App is not configured.');
    const address = normEmail(email);
    if (!EMAIL_RE.test(address)) return fail('email', 'That email looks off. Try riya@example.com.');
    // The minimum holds for new passwords alone: seven characters stop here at sign-up but are
    // sent at sign-in. An empty one at sign-up gets this message too, as this test comes first.
    if (mode === 'signup' && password.length < 8) return fail('pw', 'Use at least 8 characters.');
    if (!password) return fail('pw', 'Enter your password.');
    await run('submit', async () => {
      try {
        await (mode === 'signup' ? signUp(address) : signIn(address));
      } catch (error) {
        fail('form', explainAuth(error).text);
      }
    });
  }

  async function emailLink(purpose: Exclude<EmailPurpose, 'reset'>) {
    if (inFlight.current) return;
    clear();
    const address = normEmail(email);
    if (!EMAIL_RE.test(address)) return fail('email', 'Type your email first, then tap again.');
    await run('link', async () => {
      const stillHere = sameScreen();
      const result = await (purpose === 'magic' ? sendMagicLink(address) : resendConfirmation(address));
      if (!stillHere()) return;
      if (!result.ok) return fail('form', result.error);
      authFx.success();
      checkEmail(address, purpose);
    });
  }

  async function google() {
    if (inFlight.current) return;
    clear();
    await run('google', async () => {
      const result = await signInWithGoogle();
      if (result.status === 'error') return fail('form', result.message);
      // Backing out is no failure, so it leaves no message and gives no feedback.
      if (result.status === 'cancelled') return;
      const route = decideGoogleRoute({ mode, needsPassword: needsPasswordSetup(result.user), needsOnboarding: false });
      if (route.to === 'signup-onboarding') {
        googleSignup.set({ profile: result.profile, notice: route.notice === 'no-account' ? 'no-account' : null });
      }
      authFx.success();
    });
  }

  return {
    email,
    password,
    errors,
    unconfirmed,
    busy,
    // Messages speak of the old text, so typing in either field removes them all, `unconfirmed`
    // included.
    typeEmail: (text: string) => {
      setEmail(text);
      clear();
    },
    typePassword: (text: string) => {
      setPassword(text);
      clear();
    },
    clear,
    submit,
    emailLink,
    google,
  };
}
