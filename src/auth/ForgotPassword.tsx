/*
 * Asks for an email address and sends either a reset link or a sign-in link to it. Both choices
 * run through one send function, which validates, calls the matching email action and moves to the
 * check-email screen with the address and purpose. A malformed address is reported under the
 * field, and a failed request in the form's own error line.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { sameScreen } from '@/nav/sameScreen';
import { authFx } from './authFx';
import { CHECK_EMAIL } from './authPaths';
import { sendMagicLink, sendResetLink } from './emailActions';
import { EMAIL_RE, normEmail } from './emailRules';
import { AuthButton } from './kit/AuthButton';
import { AuthField } from './kit/AuthField';
import { AuthScaffold } from './kit/AuthScaffold';
import { FormError } from './kit/FormError';
import { TextLink } from './kit/TextLink';
import { useAuthSizes } from './kit/useAuthTier';
import { useEmailParams } from './useEmailParams';

type Send = 'reset' | 'magic';

export function ForgotPassword() {
  const passed = useEmailParams().email;
  const router = useRouter();
  const { fieldH, buttonH, cap } = useAuthSizes();
  // The address handed over by the previous screen is just the starting value; later edits live in
  // this state.
  const [email, setEmail] = useState(passed);
  const [fieldError, setFieldError] = useState('');
  const [formError, setFormError] = useState('');
  // Holds which of the two sends is running, so that one shows progress while both are disabled.
  const [sending, setSending] = useState<Send | null>(null);
  // Blocks a second send at once, before the render that disables the controls.
  const running = useRef(false);

  const type = (text: string) => {
    setEmail(text);
    setFieldError('');
    setFormError('');
  };
  const send = async (purpose: Send) => {
    if (running.current) return;
    setFieldError('');
    setFormError('');
    // The cleaned address is what gets tested, sent and passed on; the field keeps the text as
    // typed.
    const address = normEmail(email);
    if (!EMAIL_RE.test(address)) {
      authFx.error();
      setFieldError('Type the email you signed up with.');
      return;
    }
    // Taken before the await so that it remembers the screen the request started from.
    const stillHere = sameScreen();
    running.current = true;
    setSending(purpose);
    const result = await (purpose === 'reset' ? sendResetLink(address) : sendMagicLink(address));
    running.current = false;
    setSending(null);
    // The user may have left while the request ran. Stopping here keeps a late answer from playing
    // a sound or replacing a screen the user has since opened. The flags above are reset first in
    // either case.
    if (!stillHere()) return;
    if (!result.ok) {
      authFx.error();
      setFormError(result.error);
      return;
    }
    authFx.success();
    // replace drops this form from the stack, so back from the next screen skips it.
    router.replace({ pathname: CHECK_EMAIL, params: { email: address, purpose } });
  };

  // The keyboard opens by itself when no address was passed in; a prefilled one stays in view
  // instead. The send key on the keyboard asks for a reset link, like the main button.
  return (
    <AuthScaffold
      block="yellow"
      art="wonder"
      eyebrow="IT HAPPENS TO THE BEST"
      heroTitle={'Blanked on\nit? Same.'}
      title="Reset your password."
      sub="We'll email you a link and a code to pick a new one."
      backLabel="Back to sign in"
    >
      <AuthField
        label="Email address"
        placeholder="riya@example.com"
        value={email}
        onChangeText={type}
        error={fieldError}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        autoFocus={!passed}
        returnKeyType="send"
        onSubmitEditing={() => void send('reset')}
        editable={sending === null}
        height={fieldH}
        fontCap={cap}
      />
      <FormError text={formError} />
      <AuthButton
        label="Send reset link"
        accessibilityLabel={sending === 'reset' ? 'Sending reset link…' : undefined}
        onPress={() => void send('reset')}
        loading={sending === 'reset'}
        disabled={sending !== null}
        height={buttonH}
        fontCap={cap}
      />
      <View style={{ alignItems: 'center' }}>
        <TextLink
          label={sending === 'magic' ? 'Sending sign-in link…' : 'Just email me a sign-in link'}
          disabled={sending !== null}
          onPress={() => {
            authFx.click();
            void send('magic');
          }}
        />
      </View>
    </AuthScaffold>
  );
}
