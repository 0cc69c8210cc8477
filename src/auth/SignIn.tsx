/*
 * Draws sign-in and sign-up as one screen whose side comes from the route's mode parameter. COPY
 * supplies the words and art for that side, useAuthTier the sizes and the extras to show, and
 * useSignIn holds the fields, errors and busy state and does the work. Presses call into that form
 * object, and the screen redraws from what it then holds. While one action is busy, the fields,
 * links and action buttons are locked.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { goBack } from '@/ui/goBack';
import { authFx } from './authFx';
import { FORGOT, HOME } from './authPaths';
import { AuthButton } from './kit/AuthButton';
import { AuthField } from './kit/AuthField';
import { AuthScaffold } from './kit/AuthScaffold';
import { authText } from './kit/authText';
import { useAuthTheme } from './kit/authTheme';
import { FormError } from './kit/FormError';
import { GoogleButton } from './kit/GoogleButton';
import { AUTH_MAX_FONT_SCALE, type AuthMode } from './kit/layoutTiers';
import { LegalLine } from './kit/LegalLine';
import { OrDivider } from './kit/OrDivider';
import { PasswordChecks } from './kit/PasswordChecks';
import { TextLink } from './kit/TextLink';
import { useAuthTier } from './kit/useAuthTier';
import { passwordStrength, STRENGTH_LABELS } from './passwordRules';
import { useSignIn } from './useSignIn';

/**
 * Each frame is spread straight into AuthScaffold, so its keys must be props of that component.
 * The const assertion keeps values such as 'orange' as literals instead of widening them to
 * string.
 */
const COPY = {
  signin: {
    frame: {
      block: 'orange',
      art: 'game',
      eyebrow: 'YOUR SQUAD WAITED',
      heroTitle: 'Back for\nround two?',
      title: 'Welcome back.',
      sub: 'Sign in and see who roasted you while you were out.',
    },
    action: 'Sign in',
    question: 'New here?',
    other: 'Create an account',
  },
  signup: {
    frame: {
      block: 'purple',
      art: 'wave',
      eyebrow: 'TAKES A MINUTE',
      heroTitle: 'Room for\none more.',
      title: 'Create your account.',
      sub: 'An email and a password. The jokes come later.',
    },
    action: 'Create account',
    question: 'Been here before?',
    other: 'Sign in',
  },
} as const;

/** One screen for both: who taps the wrong one changes sides without typing again. */
export function SignIn() {
  const params = useLocalSearchParams<{ mode?: string; google?: string }>();
  // Anything but 'signup' counts as sign-in, including a missing or unknown mode.
  const mode: AuthMode = params.mode === 'signup' ? 'signup' : 'signin';
  const router = useRouter();
  const t = useAuthTheme();
  // The tier depends on the mode as well: it gives the heights and decides whether the subtitle,
  // the password rules and the legal line are shown.
  const tier = useAuthTier(mode);
  const form = useSignIn(mode);
  const passwordInput = useRef<ComponentRef<typeof TextInput>>(null);
  const copy = COPY[mode];
  const joining = mode === 'signup';
  // busy names the running action. Any name locks the whole form, while each button compares it
  // with its own ('google', 'link', 'submit') to show that it is the one working.
  const off = form.busy !== null;
  const field = { height: tier.fieldH, fontCap: AUTH_MAX_FONT_SCALE, editable: !off };

  const askedForGoogle = params.google === '1';
  // Depends on a boolean, so removing the parameter runs the effect once more with false, and it
  // ends at the first line. The form is left out of the list on purpose, since it is not what
  // should start the Google flow.
  useEffect(() => {
    if (!askedForGoogle) return;
    router.setParams({ google: undefined });
    void form.google();
    // Once: the parameter is gone by the next time.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [askedForGoogle]);

  const back = () => goBack(HOME);
  const changeSides = () => {
    authFx.click();
    form.clear();
    // Changing the parameter instead of navigating keeps this screen mounted and adds no entry to
    // the history. From 'signin', joining is false, so the mode becomes 'signup' and copy, hints
    // and autofill follow.
    router.setParams({ mode: joining ? 'signin' : 'signup' });
  };
  const forgot = () => {
    authFx.click();
    // Hands over the address typed so far, so it need not be typed again.
    pushOnce({ pathname: FORGOT, params: { email: form.email } });
  };
  // Serves two links: 'magic' is the sign-in link beside the forgotten password, 'confirm' the
  // repeat offered while form.unconfirmed is set.
  const mailLink = (purpose: 'magic' | 'confirm') => {
    authFx.click();
    void form.emailLink(purpose);
  };

  // The link to the other side is locked while busy, so the mode cannot be switched from here
  // under a running request.
  const footer = (
    <>
      <View style={authText.row}>
        <Text style={[authText.rowCopy, { color: t.sub }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
          {copy.question}
        </Text>
        <TextLink label={copy.other} onPress={changeSides} disabled={off} />
      </View>
      {tier.showFine && <LegalLine top={0} />}
    </>
  );

  // sub has to come after the spread: it replaces the frame's own subtitle, with undefined where
  // the tier has no room for it. Placed before, it would be overwritten and the subtitle would
  // show every time.
  return (
    <AuthScaffold
      {...copy.frame}
      sub={tier.showSub ? copy.frame.sub : undefined}
      mode={mode}
      onBack={back}
      footer={footer}
    >
      <GoogleButton
        onPress={() => void form.google()}
        loading={form.busy === 'google'}
        disabled={off}
        height={tier.googleH}
        fontCap={AUTH_MAX_FONT_SCALE}
      />
      <OrDivider />
      <AuthField
        {...field}
        label="Email address"
        placeholder="riya@example.com"
        value={form.email}
        onChangeText={form.typeEmail}
        error={form.errors.email}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <AuthField
        {...field}
        ref={passwordInput}
        password
        label="Password"
        placeholder={joining ? 'At least 8 characters' : 'Your password'}
        value={form.password}
        onChangeText={form.typePassword}
        error={form.errors.pw}
        hint={joining && form.password ? `Strength: ${STRENGTH_LABELS[passwordStrength(form.password)]}` : undefined}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={joining ? 'new-password' : 'current-password'}
        returnKeyType="go"
        onSubmitEditing={() => void form.submit()}
      />
      {joining ? (
        tier.showRules && <PasswordChecks password={form.password} />
      ) : (
        <View style={styles.links}>
          <TextLink low label="Forgot password?" onPress={forgot} disabled={off} />
          <TextLink
            low
            label={form.busy === 'link' ? 'Sending link…' : 'Email me a link'}
            accessibilityLabel="Email me a sign-in link"
            onPress={() => mailLink('magic')}
            disabled={off}
          />
        </View>
      )}
      <FormError text={form.errors.form} />
      {form.unconfirmed && <TextLink low label="Send the confirmation again" onPress={() => mailLink('confirm')} disabled={off} />}
      <AuthButton
        label={copy.action}
        onPress={() => void form.submit()}
        loading={form.busy === 'submit'}
        disabled={off}
        height={tier.buttonH}
        fontCap={AUTH_MAX_FONT_SCALE}
      />
    </AuthScaffold>
  );
}

/**
 * With large text or a narrow screen the two links wrap onto separate lines instead of being
 * squeezed.
 */
const styles = StyleSheet.create({
  links: { minHeight: 24, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
