/*
 * Lets the user type the code from the email in place of following the link. Input is cleaned as
 * it is typed, checked locally, then verified for the email and purpose that useEmailParams
 * supplies. Success leads either to choosing a new password or home, depending on the route in the
 * result. Failures from checking and from resending share the field's error text, while a good
 * resend shows its own line.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { authFx } from './authFx';
import { SET_PASSWORD } from './authPaths';
import type { AuthResult } from './authResult';
import { verifyEmailCode } from './emailActions';
import { cleanCode, codeReady } from './emailRules';
import { AuthButton } from './kit/AuthButton';
import { AuthField } from './kit/AuthField';
import { AuthScaffold } from './kit/AuthScaffold';
import { authText } from './kit/authText';
import { useAuthTheme } from './kit/authTheme';
import { useAuthSizes } from './kit/useAuthTier';
import { ResendLink } from './ResendLink';
import { useEmailParams } from './useEmailParams';
import { useHomeSoon } from './useHomeSoon';

export function EnterCode() {
  const { email, purpose } = useEmailParams();
  const router = useRouter();
  const { danger, text } = useAuthTheme();
  const { fieldH, buttonH, cap } = useAuthSizes();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [checking, setChecking] = useState(false);
  const [resent, setResent] = useState(false);
  // A ref changes at once, while checking shows up with the next render. Two quick submits, say
  // the keyboard's go key and then the button, could both see checking as false; the ref stops the
  // second.
  const running = useRef(false);
  const goHomeSoon = useHomeSoon();

  // The parameter hides the theme colour that is also called text. A new edit clears the old
  // error, since it spoke about the previous code.
  const type = (text: string) => {
    setCode(cleanCode(text));
    setError('');
  };
  const fail = (text: string) => {
    authFx.error();
    setError(text);
  };
  // A null result clears both messages. Otherwise success sets resent and empties the error, and
  // failure does the reverse, so the two are not shown together.
  const tellResend = (result: AuthResult | null) => {
    setResent(result?.ok === true);
    setError(result && !result.ok ? result.error : '');
  };
  const submit = async () => {
    // Without an email there is nothing to check the code against; the keyboard's go key can still
    // call this although the button is disabled.
    if (running.current || !email) return;
    setError('');
    if (!codeReady(code)) return fail('Type the 6-digit code from the email.');
    running.current = true;
    setChecking(true);
    const result = await verifyEmailCode(email, cleanCode(code), purpose);
    // Released before the result is looked at, so a rejected code can be corrected and submitted
    // again.
    running.current = false;
    setChecking(false);
    if (!result.ok) return fail(result.error);
    authFx.success();
    // replace takes this screen out of the stack, so going back from the password screen does not
    // return to a code that has been used.
    if (result.route?.to === 'set-password') router.replace(SET_PASSWORD);
    else goHomeSoon();
  };

  // With no email the screen shows a hint, disables the button and hides the resend link, which
  // would have no address to send to.
  return (
    <AuthScaffold
      block="purple"
      eyebrow="CODE BEATS CLICKING"
      heroTitle={'Six digits.\nThat is it.'}
      title="Enter your code."
      sub={`It's in the email we sent to ${email || 'you'}, under the button.`}
      backLabel="Back to check your email"
    >
      <AuthField
        label="6-digit code"
        placeholder="123456"
        value={code}
        onChangeText={type}
        error={error}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        autoFocus
        returnKeyType="go"
        onSubmitEditing={() => void submit()}
        editable={!checking}
        height={fieldH}
        fontCap={cap}
      />
      {!email && (
        <Text style={[authText.error, { color: danger }]} maxFontSizeMultiplier={cap}>
          Go back and enter your email first.
        </Text>
      )}
      <AuthButton
        label={purpose === 'reset' ? 'Continue' : 'Sign me in'}
        accessibilityLabel={checking ? 'Checking…' : undefined}
        onPress={() => void submit()}
        loading={checking}
        disabled={!email}
        height={buttonH}
        fontCap={cap}
      />
      {email !== '' && (
        <>
          {resent && (
            <Text aria-live="polite" style={[authText.noticeText, { textAlign: 'center', color: text }]} maxFontSizeMultiplier={cap}>
              Sent again. The newest code is the one that works.
            </Text>
          )}
          <ResendLink purpose={purpose} email={email} onResult={tellResend} />
        </>
      )}
    </AuthScaffold>
  );
}
