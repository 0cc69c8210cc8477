/*
 * Lets someone who arrived through a password reset choose a new password. Without a recovery
 * session, or once saving reports that it has expired, the form gives way to a page that offers a
 * new link. The form checks both entries locally first, then sends the password through alone,
 * whose busy flag locks the fields and the button. Success leads home after a moment; leaving or
 * asking for a new link clears the recovery state first.
 */
import { useRouter } from 'expo-router';
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { IconCheck } from '@/art/glyphs';
import { useAlone } from '@/ui/useAlone';
import { authFx } from './authFx';
import { FORGOT, SIGN_IN } from './authPaths';
import { AuthButton } from './kit/AuthButton';
import { AuthField } from './kit/AuthField';
import { AuthScaffold } from './kit/AuthScaffold';
import { useAuthTheme } from './kit/authTheme';
import { FormError } from './kit/FormError';
import { LinkExpired } from './kit/LinkExpired';
import { StrengthMeter } from './kit/StrengthMeter';
import { useAuthSizes } from './kit/useAuthTier';
import { newPasswordError, passwordStrength, STRENGTH_LABELS } from './passwordRules';
import { clearRecovery, hasRecoverySession, recoveryEmail, saveNewPassword } from './recovery';
import { useHomeSoon } from './useHomeSoon';

/** Back out of the reset, to the sign-in screen. */
function useLeave() {
  const router = useRouter();
  return () => {
    clearRecovery();
    router.replace(SIGN_IN);
  };
}

export function SetNewPassword() {
  // The session is looked up once, when the screen mounts. After that only onExpired changes the
  // view, and nothing turns it back.
  const [expired, setExpired] = useState(() => !hasRecoverySession());
  return expired ? <ResetExpired /> : <NewPasswordForm onExpired={() => setExpired(true)} />;
}

function ResetExpired() {
  const router = useRouter();
  const leave = useLeave();
  const askAgain = () => {
    // Read before clearRecovery, because the address comes from the recovery that the next line
    // drops. With no address the forgot screen opens without parameters.
    const email = recoveryEmail();
    clearRecovery();
    router.replace(email ? { pathname: FORGOT, params: { email } } : FORGOT);
  };
  return <LinkExpired why="Reset links work once and only for a while. Send a new one and use the newest email." onNewLink={askAgain} onLeave={leave} />;
}

/**
 * The keys say where a message appears: pw and confirm under their inputs, form above the button.
 * newPasswordError must name its field with one of these keys, since save uses that name directly.
 */
type Errors = { pw?: string; confirm?: string; form?: string };

function NewPasswordForm({ onExpired }: { onExpired: () => void }) {
  const leave = useLeave();
  const { ok } = useAuthTheme();
  const goHomeSoon = useHomeSoon();
  const { fieldH, buttonH, cap } = useAuthSizes();
  const [password, setPassword] = useState('');
  const [confirm, setConfirm] = useState('');
  const [errors, setErrors] = useState<Errors>({});
  const { busy: saving, alone } = useAlone();
  const confirmInput = useRef<ComponentRef<typeof TextInput>>(null);
  const email = recoveryEmail();

  const fail = (found: Errors) => {
    authFx.error();
    setErrors(found);
  };
  // Expiry replaces the whole form, so it sets no message. A weak or unchanged password is the
  // input's fault and lands under the first field: kind 'same' becomes { pw: error }. Any other
  // failure becomes { form: error }.
  const send = async () => {
    const result = await saveNewPassword(password);
    if (result.ok) {
      authFx.success();
      goHomeSoon();
    } else if (result.kind === 'expired') {
      authFx.error();
      onExpired();
    } else fail({ [result.kind === 'weak' || result.kind === 'same' ? 'pw' : 'form']: result.error });
  };
  // Old messages go first, so a second attempt shows just its own. A local problem ends here and
  // nothing is sent.
  const save = () => {
    setErrors({});
    const problem = newPasswordError(password, confirm);
    if (problem) fail({ [problem.field]: problem.text });
    else void alone(send);
  };

  // Shared by both inputs so they behave alike. They are locked while saving, which keeps the text
  // on screen equal to the password being sent.
  const field = {
    password: true,
    autoCapitalize: 'none',
    autoCorrect: false,
    autoComplete: 'new-password',
    passwordRules: 'minlength: 8;',
    editable: !saving,
    height: fieldH,
    fontCap: cap,
  } as const;
  // Two empty fields are equal too, so the length is needed: 'abc' typed twice shows no tick,
  // eight equal characters do.
  const matches = confirm === password && password.length >= 8;
  return (
    <AuthScaffold
      block="green"
      art="proud"
      eyebrow="FRESH START"
      heroTitle={'New password,\nwho dis?'}
      title="Set a new password."
      sub={email ? `For ${email}. Make it one you'll remember.` : "Make it one you'll remember."}
      backLabel="Cancel and go to sign in"
      onBack={leave}
    >
      {email && (
        // Password managers file the new password under this name.
        <TextInput value={email} editable={false} autoComplete="username" aria-hidden tabIndex={-1} style={styles.username} />
      )}
      <AuthField
        {...field}
        label="New password"
        placeholder="At least 8 characters"
        value={password}
        onChangeText={(text) => {
          setPassword(text);
          // Typing here drops this field's message and the form's, but keeps the one under the
          // other field until that is edited or saved again.
          setErrors({ confirm: errors.confirm });
        }}
        error={errors.pw}
        hint={password ? `Strength: ${STRENGTH_LABELS[passwordStrength(password)]}` : undefined}
        autoFocus
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmInput.current?.focus()}
      />
      <StrengthMeter password={password} />
      <AuthField
        {...field}
        ref={confirmInput}
        label="Confirm new password"
        placeholder="Type it again"
        value={confirm}
        onChangeText={(text) => {
          setConfirm(text);
          setErrors({ pw: errors.pw });
        }}
        error={errors.confirm}
        trailing={matches && <IconCheck size={20} color={ok} style={styles.check} />}
        returnKeyType="go"
        onSubmitEditing={save}
      />
      <FormError text={errors.form} />
      <AuthButton
        label="Save and sign in"
        accessibilityLabel={saving ? 'Saving…' : undefined}
        onPress={save}
        loading={saving}
        height={buttonH}
        fontCap={cap}
      />
    </AuthScaffold>
  );
}

/**
 * The username input stays mounted as one transparent pixel, and its absolute position keeps it
 * from taking room in the column.
 */
const styles = StyleSheet.create({
  username: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  check: { marginHorizontal: 8 },
});
