/*
 * Makes a user who joined through Google choose a password before going on. The identity shown
 * comes from two sources, the live session and the pending googleSignup record, each filling gaps
 * in the other. Saving checks the two inputs locally, then writes the password and a flag to the
 * account, and clears the pending record once that worked. Cancelling, by button or back key,
 * signs the user out instead. One error text serves the local checks and the server's refusal
 * alike.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { googleSignup, PASSWORD_SET_FLAG } from '@/core/session/googleSignup';
import { useSession } from '@/core/session/SessionProvider';
import { auth, isConfigured } from '@/platform/authClient';
import { FocusScreen } from '@/ui/activity';
import { KeyboardScreen } from '@/ui/keyboard';
import { F } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { useBackKey } from '@/ui/useBackKey';
import { authFx } from './authFx';
import { AuthBackdrop } from './kit/AuthBackdrop';
import { AuthButton } from './kit/AuthButton';
import { AuthField } from './kit/AuthField';
import { useAuthTheme } from './kit/authTheme';
import { GoogleG } from './kit/GoogleButton';
import { AUTH_MAX_FONT_SCALE } from './kit/layoutTiers';
import { Ledge } from './kit/Ledge';
import { Sticker } from './kit/Sticker';

/**
 * The same minimum is written out in WEAK, in the message inside save and in passwordRules below,
 * so a change here must be made in those places too.
 */
const LEAST = 8;
const WEAK = 'Pick a stronger password (8+ characters, mix it up).';
const UNSAVED = "Couldn't save that. Check your internet and try again.";

/**
 * The account's metadata is untyped, so a value that is not a string becomes undefined and the ??
 * chain for the name moves on to the next source.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Saves the password on the account; a text when it could not. */
async function savePassword(password: string): Promise<string | null> {
  // Failure can arrive in two ways, as a returned error or as a thrown one, and both end as a
  // text, so callers need no try of their own.
  try {
    // The password and the flag travel in one update, which avoids a separate second request that
    // could fail after the password was already changed.
    const { error } = await auth.updateUser({ password, data: { [PASSWORD_SET_FLAG]: true } });
    if (!error) return null;
    // The wording of the error picks the advice. "Password is too short" contains "password" once
    // lowercased and gives WEAK; "Request timed out" does not and gives UNSAVED.
    return error.message.toLowerCase().includes('password') ? WEAK : UNSAVED;
  } catch {
    return UNSAVED;
  }
}

/** A Google account that joins gets a password too, for phones without Google. */
export function CreatePasswordStep() {
  const t = useAuthTheme();
  const { session, signOut } = useSession();
  const [password, setPassword] = useState('');
  const [confirm, setConfirm] = useState('');
  const [error, setError] = useState<string | null>(null);
  const { busy: loading, alone } = useAlone();
  const confirmInput = useRef<ComponentRef<typeof TextInput>>(null);

  const signup = googleSignup.peek();
  const { email: ownEmail, user_metadata: facts } = session?.user ?? {};
  // || rather than ?? lets an empty session email fall through to the one in the Google profile,
  // and at last to ''.
  const email = ownEmail || signup?.profile.email || '';
  const name = signup?.profile.name ?? textOf(facts?.full_name) ?? textOf(facts?.name) ?? '';
  // Takes the first word for the greeting: "  Ann  Lee " is trimmed and split into "Ann" and
  // "Lee", giving "Ann". An empty name splits into one empty string, and the heading then leaves
  // the greeting out.
  const [firstName = ''] = name.trim().split(/\s+/);

  const fail = (text: string) => {
    authFx.error();
    setError(text);
  };
  const save = () => {
    if (!isConfigured) return;
    setError(null);
    // Length is checked before equality, so "abc" against "abd" reports the length and not the
    // mismatch. Neither case reaches the server.
    if (password.length < LEAST) return fail('Use at least 8 characters.');
    if (password !== confirm) return fail("The two passwords don't match.");
    void alone(async () => {
      const problem = await savePassword(password);
      if (problem) return fail(problem);
      authFx.success();
      // Comes after the save has succeeded, so a failed attempt leaves the pending signup, with
      // its name and notice, in place for another try.
      googleSignup.clear();
    });
  };
  const cancel = () => {
    // The back key also lands here and is not covered by the button's disabled state, so this
    // check is what stops a sign-out in the middle of a save.
    if (loading) return;
    authFx.back();
    void signOut();
  };
  useBackKey(true, cancel);

  // Shared by both inputs so they behave alike and lock together while saving. as const keeps
  // values such as 'none' as literal types, which the input props expect.
  const field = {
    password: true,
    autoCapitalize: 'none',
    autoCorrect: false,
    autoComplete: 'new-password',
    passwordRules: 'minlength: 8;',
    editable: !loading,
  } as const;
  // Builds the change handler for one input. Typing in either input removes the error, which may
  // concern both of them.
  const type = (set: (text: string) => void) => (text: string) => {
    set(text);
    setError(null);
  };
  const { top, bottom } = useSafeAreaInsets();
  // The error appears under the second field even when it is about the length of the first. On the
  // first field, submitBehavior "submit" keeps the keyboard up while focus moves to the confirm
  // field.
  return (
    <FocusScreen statusBar={t.dark ? 'light' : 'dark'} style={{ backgroundColor: t.bg }}>
      <AuthBackdrop />
      <KeyboardScreen
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
      >
        {signup?.notice === 'no-account' && (
          <Ledge fill={t.tile.yellow} radius={18} offset={4} bare>
            <Text aria-live="polite" style={[styles.notice, { color: t.onTile.yellow }]}>
              No Quipzy account for {email || 'this Google account'} yet. Let's make one, it takes a minute.
            </Text>
          </Ledge>
        )}
        <View style={styles.words}>
          <View style={styles.sticker}>
            <Sticker label="NEW SQUAD ENERGY" color="purple" />
          </View>
          <Text role="heading" maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE} style={[styles.title, { color: t.text }]}>
            {firstName ? `Hey ${firstName}! Create your password.` : 'Create your password.'}
          </Text>
          <Text style={[styles.why, { color: t.sub }]}>So you can sign in with Google or with your email and this password.</Text>
        </View>
        <Ledge fill={t.surface} radius={26} offset={5}>
          <View style={styles.form}>
            <View accessible aria-label={`Google account ${email}`} style={styles.account}>
              <GoogleG size={18} />
              <Text numberOfLines={1} style={[styles.email, { color: t.text }]}>
                {email}
              </Text>
            </View>
            <AuthField
              {...field}
              label="Password"
              placeholder="Create a password"
              value={password}
              onChangeText={type(setPassword)}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => confirmInput.current?.focus()}
            />
            <AuthField
              {...field}
              ref={confirmInput}
              label="Confirm password"
              placeholder="Type it again"
              value={confirm}
              onChangeText={type(setConfirm)}
              error={error}
              returnKeyType="go"
              onSubmitEditing={save}
            />
            <AuthButton label="Save and continue" loading={loading} onPress={save} />
            <AuthButton silent kind="text" label="Cancel sign-up" disabled={loading} onPress={cancel} />
          </View>
        </Ledge>
      </KeyboardScreen>
    </FocusScreen>
  );
}

/**
 * page fills a phone's width and stops at 480, centred, on wider screens. flex: 1 on email gives
 * the address the space left beside the icon, so a long one is cut to a single line.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 18, paddingHorizontal: 20 },
  notice: { padding: 14, fontFamily: F.bold, fontSize: 14, lineHeight: 20 },
  words: { gap: 8 },
  sticker: { alignSelf: 'flex-start' },
  title: { fontFamily: F.display, fontSize: 28, lineHeight: 34, letterSpacing: -1.2 },
  why: { fontFamily: F.medium, fontSize: 15, lineHeight: 22 },
  form: { gap: 16, padding: 16 },
  account: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  email: { flex: 1, fontFamily: F.semi, fontSize: 15 },
});
