/*
 * Walks a signed-in user through scheduling the deletion of the account: mail a code, check it,
 * type a confirming word, then confirm in a sheet. useDeletion holds the state, and primaryAction
 * turns step, email, word and code into the one action the main button offers at that moment.
 * Pressing the button runs the function that matches the action's kind, and success moves the step
 * forward. An account without an email cannot receive a code, so it is pointed to writing to
 * support. The page itself draws the state and keeps none of its own.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { useSession } from '@/core/session/SessionProvider';
import { SettingsPage } from '@/nav/SettingsPage';
import { openUrl } from '@/platform/browser';
import { Group } from '@/ui/Group';
import { InputBox } from '@/ui/InputBox';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import {
  cleanCode,
  CODE_LEN,
  CONFIRM_WORD,
  DELETED,
  type DeletionAction,
  deletionDateLabel,
  deletionErrorMessage,
  type DeletionStep,
  GRACE_DAYS,
  KEPT,
  mailtoDeletion,
  primaryAction,
  SUPPORT_EMAIL,
} from './deletionRules';
import { sendMagicLink, verifyEmailCode } from './emailActions';

/** From the first thought to the scheduled end; each press of the main button is one step. */
function useDeletion() {
  const { me, signOut } = useSession();
  const [step, setStep] = useState<DeletionStep>('explain');
  const [code, setCode] = useState('');
  const [confirmText, setConfirmText] = useState('');
  const { busy, alone } = useAlone();
  // An empty string stands for both no profile and a profile without an email; the checks against
  // '' below rely on that.
  const email = me?.email ?? '';
  // Worked out again on each render, so the button's label, enabled state and kind follow the
  // typed text without extra state.
  const action = primaryAction(step, email !== '', confirmText, code);
  const mailUs = () => void openUrl(mailtoDeletion(me?.id));

  async function send(): Promise<void> {
    // Reuses the sign-in email as proof of identity. The step moves on after a good result, so a
    // failed send leaves the user on 'explain' with the same button to press again.
    const result = await sendMagicLink(email);
    if (!result.ok) return toast.err(result.error || 'Could not send the code');
    setStep('code-sent');
    toast.ok(`Code sent to ${email}`, '📬');
  }

  async function verify(): Promise<void> {
    // The purpose must be 'magic' because the code was requested through sendMagicLink. A wrong
    // code leaves the step and the typed digits alone for correction.
    const result = await verifyEmailCode(email, cleanCode(code), 'magic');
    if (!result.ok) return toast.err(result.error || 'That code did not work');
    haptic.tick();
    setStep('verified');
  }

  async function remove(): Promise<void> {
    const sure = await sheet.confirm({
      title: 'Delete your account?',
      message: `Your account is hidden now and deleted for good after ${GRACE_DAYS} days. You will be signed out on every device.`,
      confirmLabel: 'Delete account',
      destructive: true,
    });
    // Dismissing the sheet changes nothing: the step stays 'verified' and the typed word remains.
    if (!sure) return;
    const { scheduledFor } = await Api.requestDeletion();
    haptic.thud();
    toast.ok(`Deletion scheduled for ${deletionDateLabel(scheduledFor)}. Sign in before then to cancel.`, '👋');
    // Signing out comes last. If requestDeletion throws, this line is skipped and the user is
    // still signed in to read the error and try again.
    await signOut();
  }

  async function run(): Promise<void> {
    try {
      // Maps the action's kind to its function; remove sits under the key delete because delete is
      // a reserved word and cannot name a function. The await is needed for a rejected promise to
      // reach the catch below.
      await { email: mailUs, send, verify, delete: remove }[action.kind]();
    } catch (error) {
      // Errors of other types carry no code that can be relied on, so they count as null and the
      // message text decides.
      const reason = error instanceof ApiError ? error.code : null;
      // The server wants fresh proof of identity, so the flow restarts at 'explain' and the used
      // code is dropped. confirmText is kept, so the word need not be typed again after the new
      // code.
      if (reason === 'reauth_required') {
        setStep('explain');
        setCode('');
      }
      // An error with an empty message, or a thrown value that is not an Error, falls back to
      // 'Something went wrong'.
      toast.err(deletionErrorMessage(reason, (error instanceof Error && error.message) || 'Something went wrong'));
    }
  }

  // Callers get run wrapped in alone, so the busy flag that disables the button belongs to the
  // same call.
  return { email, step, code, setCode, confirmText, setConfirmText, busy, action, mailUs, run: () => alone(run) };
}

export function DeleteAccount() {
  const shared = useSettingsStyles();
  const styles = useStyles();
  const { email, step, code, setCode, confirmText, setConfirmText, busy, action, mailUs, run } = useDeletion();
  // The CONFIRM group shows one stage at a time, and each stage also requires an email. Code input
  // is cleaned as it is typed, so state holds the cleaned form. The mail link below the button is
  // left out without an email, because the text above already explains that case.
  return (
    <SettingsPage title="Delete account" subtitle={email || undefined}>
      <Group
        title="WHAT GETS DELETED"
        note={`Your account is hidden at once and you are signed out everywhere. After ${GRACE_DAYS} days everything below is deleted for good. Changed your mind? Sign in within ${GRACE_DAYS} days and tap Cancel deletion.`}
      >
        <View style={shared.pad}>
          {DELETED.map((what) => (
            <View key={what} style={styles.item}>
              <Text aria-hidden style={styles.text}>
                •
              </Text>
              <Text style={[styles.text, styles.itemText]}>{what}</Text>
            </View>
          ))}
        </View>
      </Group>
      <Group
        title="WHAT WE KEEP, AND WHY"
        delay={30}
        note={`Kept only as long as needed, then deleted. Want a copy of your data first? Email ${SUPPORT_EMAIL} before you delete.`}
      >
        <View style={shared.pad}>
          {KEPT.map(({ what, why }) => (
            <View key={what}>
              <Text style={styles.strong}>{what}</Text>
              <Text style={shared.sub}>{why}</Text>
            </View>
          ))}
        </View>
      </Group>
      <Group title="CONFIRM" delay={60}>
        <View style={shared.pad}>
          {!email && (
            <Text style={styles.text}>
              Your account has no email, so we cannot send a code. Email us from the app and we will delete it for you.
            </Text>
          )}
          {email !== '' && step === 'explain' && (
            <Text style={styles.text}>{`First confirm it is you: we email a ${CODE_LEN}-digit code to ${email}.`}</Text>
          )}
          {email !== '' && step === 'code-sent' && (
            <InputBox
              value={code}
              onChangeText={(text) => setCode(cleanCode(text))}
              placeholder={`${CODE_LEN}-digit code`}
              keyboardType="number-pad"
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
              aria-label="Code from the email"
            />
          )}
          {email !== '' && step === 'verified' && (
            <>
              <Text style={styles.text}>{`Type ${CONFIRM_WORD} to confirm.`}</Text>
              <InputBox
                value={confirmText}
                onChangeText={setConfirmText}
                placeholder={CONFIRM_WORD}
                autoCapitalize="characters"
                autoCorrect={false}
                aria-label={`Type ${CONFIRM_WORD} to confirm`}
              />
            </>
          )}
          <MainButton action={action} busy={busy} onPress={() => void run()} />
          {email !== '' && (
            <Pressable onPress={mailUs} role="link" style={styles.link}>
              <Text style={styles.linkText}>Can't get the code? Email a deletion request</Text>
            </Pressable>
          )}
        </View>
      </Group>
    </SettingsPage>
  );
}

interface MainButtonProps {
  action: DeletionAction;
  busy: boolean;
  onPress: () => void;
}

/**
 * Draws whichever action is current. It is disabled while work runs or while the action is not
 * ready, for instance before the needed text is typed. The label is also given as aria-label, so
 * the button keeps its name for screen readers when the spinner replaces the text.
 */
function MainButton({ action: { label, enabled, kind }, busy, onPress }: MainButtonProps) {
  const styles = useStyles();
  const { white, textInverse } = useColors();
  const disabled = busy || !enabled;
  const ink = kind === 'delete' ? white : textInverse;
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      aria-busy={busy}
      style={[styles.button, kind === 'delete' && styles.danger, disabled && styles.dimmed]}
    >
      {busy ? <ActivityIndicator color={ink} /> : <Text style={[styles.buttonText, { color: ink }]}>{label}</Text>}
    </Pressable>
  );
}

/**
 * MainButton lists button, danger and dimmed in that order. Later styles win, so danger replaces
 * the background of button, and dimmed then fades either colour.
 */
const useStyles = makeStyles((c) => ({
  item: { flexDirection: 'row', gap: 8 },
  itemText: { flex: 1 },
  text: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textBody },
  strong: { fontFamily: F.heavy, fontSize: 15, lineHeight: 21, color: c.text },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: radius.md,
    backgroundColor: c.text,
  },
  danger: { backgroundColor: c.redDark },
  dimmed: { opacity: 0.45 },
  buttonText: { fontFamily: F.heavy, fontSize: 16 },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: { fontFamily: F.bold, fontSize: 14, textAlign: 'center', textDecorationLine: 'underline', color: c.link },
}));
