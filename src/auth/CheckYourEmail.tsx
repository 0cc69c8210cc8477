/*
 * Tells the user that an email was sent and offers the next moves: open a mail app, type the code
 * by hand, send again, or switch to another address. The email and purpose come from
 * useEmailParams; the purpose picks the wording and decides where a change of address leads. A
 * failed mail-app launch and the outcome of a resend share one notice, so the newer message
 * replaces the older.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { IconCheck } from '@/art/glyphs';
import { pushOnce } from '@/nav/pushOnce';
import { openUrl } from '@/platform/browser';
import { F } from '@/ui/tokens';
import { authFx } from './authFx';
import { ENTER_CODE, FORGOT, SIGN_IN } from './authPaths';
import type { AuthResult } from './authResult';
import type { EmailPurpose } from './emailActions';
import { mailAppUrls } from './emailRules';
import { AuthButton } from './kit/AuthButton';
import { AuthScaffold } from './kit/AuthScaffold';
import { authText } from './kit/authText';
import { useAuthTheme } from './kit/authTheme';
import { AUTH_MAX_FONT_SCALE } from './kit/layoutTiers';
import { TextLink } from './kit/TextLink';
import { useAuthSizes } from './kit/useAuthTier';
import { ResendLink } from './ResendLink';
import { useEmailParams } from './useEmailParams';

/**
 * sent is a fragment placed after "we've sent", so it has no capital and no full stop. The Record
 * type makes the compiler demand an entry when EmailPurpose gains a value.
 */
const COPY: Record<EmailPurpose, { eyebrow: string; heroTitle: string; title: string; sent: string }> = {
  reset: {
    eyebrow: 'RESET ON THE WAY',
    heroTitle: 'Peek at\nyour inbox.',
    title: 'Check your email.',
    sent: 'a link to reset your password',
  },
  magic: {
    eyebrow: 'NO PASSWORD NEEDED',
    heroTitle: 'Your link\nis flying in.',
    title: 'Check your email.',
    sent: 'a sign-in link',
  },
  confirm: {
    eyebrow: 'ONE LAST THING',
    heroTitle: 'Almost\nin the squad.',
    title: 'Confirm your email.',
    sent: 'a confirmation link',
  },
};

interface Notice {
  good: boolean;
  text: string;
}

function NoticeBox({ good, text }: Notice) {
  const t = useAuthTheme();
  return (
    <View aria-live="polite" style={[authText.notice, { borderColor: good ? t.ok : t.danger }]}>
      {good && <IconCheck size={18} color={t.ok} />}
      <Text style={[authText.noticeText, { color: good ? t.text : t.danger }]} maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Tries the addresses one at a time, in order, and stops at the first that openUrl reports as
 * opened; starting them together could open several apps. An empty list gives false.
 */
async function openFirst(urls: string[]): Promise<boolean> {
  for (const url of urls) if (await openUrl(url)) return true;
  return false;
}

export function CheckYourEmail() {
  const { email, purpose } = useEmailParams();
  const router = useRouter();
  const t = useAuthTheme();
  const { buttonH, cap } = useAuthSizes();
  const [notice, setNotice] = useState<Notice | null>(null);
  // sent is taken out so that the rest (eyebrow, heroTitle, title) can be spread onto AuthScaffold
  // as props.
  const { sent, ...copy } = COPY[purpose];

  const openMail = async () => {
    authFx.click();
    if (await openFirst(mailAppUrls('android'))) return;
    setNotice({ good: false, text: 'Could not open a mail app. Open your inbox the usual way.' });
  };
  const typeCode = () => {
    authFx.click();
    pushOnce({ pathname: ENTER_CODE, params: { email, purpose } });
  };
  const useOtherEmail = () => {
    authFx.click();
    // A reset goes back to its form with the address carried along for correction; the other
    // purposes return to the sign-in screen. Using replace keeps this screen from staying
    // underneath the form.
    if (purpose === 'reset') router.replace({ pathname: FORGOT, params: { email } });
    else router.dismissTo(SIGN_IN);
  };
  const tellResend = (result: AuthResult | null) => {
    // A null result wipes the notice, so an old message does not stand beside a new attempt.
    if (!result) setNotice(null);
    else if (result.ok) setNotice({ good: true, text: 'Sent again. The newest email is the one that works.' });
    else setNotice({ good: false, text: result.error });
  };

  const address = <Text style={{ fontFamily: F.bold, color: t.text }}>{email || 'that email'}</Text>;
  const footer = (
    <View style={authText.row}>
      <Text style={[authText.rowCopy, { color: t.sub }]} maxFontSizeMultiplier={cap}>
        Wrong address?
      </Text>
      <TextLink label="Use a different email" onPress={useOtherEmail} />
    </View>
  );

  // The confirm wording states that mail was sent. The other purposes say "If an account exists",
  // so the screen does not reveal whether the address is registered.
  return (
    <AuthScaffold
      {...copy}
      block="green"
      art="wave"
      sub={
        purpose === 'confirm' ? (
          <>
            We&apos;ve sent {sent} and a 6-digit code to {address}. No mail? Peek in spam.
          </>
        ) : (
          <>
            If an account exists for {address}, we&apos;ve sent {sent} and a 6-digit code. No mail? Peek in spam.
          </>
        )
      }
      backLabel="Back to sign in"
      onBack={() => router.dismissTo(SIGN_IN)}
      footer={footer}
    >
      <AuthButton
        silent
        label="Open Gmail"
        accessibilityLabel="Open Gmail or your mail app"
        onPress={() => void openMail()}
        height={buttonH}
        fontCap={cap}
      />
      <AuthButton silent kind="secondary" label="Enter the code instead" onPress={typeCode} height={buttonH} fontCap={cap} />
      {notice && <NoticeBox {...notice} />}
      <ResendLink purpose={purpose} email={email} onResult={tellResend} />
    </AuthScaffold>
  );
}
