/*
 * Stands in for the normal app while an account awaits deletion and offers two ways out: cancel
 * the deletion or sign out and let it proceed. Cancelling calls the API, reports success, then has
 * the parent refresh the profile through onRestored. The component does not change the account
 * state it was given; the parent's callbacks do the refreshing and signing out.
 */
import { ActivityIndicator, Pressable, ScrollView, Text } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { useStatusBar } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { deletionDateLabel, deletionErrorMessage } from './deletionRules';

interface PendingDeletionProps {
  /**
   * The date as the server's text; deletionDateLabel turns it into the wording shown.
   */
  scheduledFor: string;
  /** Brings in the profile as it is now. */
  onRestored: () => Promise<void>;
  /**
   * Leaves the schedule as it is: this component makes no API call on that path.
   */
  onSignOut: () => Promise<void>;
}

/** All that an account shows while it waits for its deletion. */
export function PendingDeletion({ scheduledFor, onRestored, onSignOut }: PendingDeletionProps) {
  useStatusBar('auto');
  const styles = useStyles();
  const { onPrimary } = useColors();
  const { busy, alone } = useAlone();

  // The API call comes first, so the success message and the refresh are skipped if it is refused.
  // onRestored is awaited, which keeps the promise given to alone open until the profile has been
  // brought in.
  async function cancel(): Promise<void> {
    try {
      await Api.cancelDeletion();
      haptic.success();
      toast.ok('Welcome back! Your account is restored.', '🎉');
      await onRestored();
    } catch (error) {
      // Only an ApiError has a code to look up. Anything else passes null with its own message, or
      // 'Could not cancel' when that is empty or missing.
      const reason = error instanceof ApiError ? error.code : null;
      toast.err(deletionErrorMessage(reason, (error instanceof Error && error.message) || 'Could not cancel'));
    }
  }

  // Both buttons are disabled while a cancel is running, so the user cannot sign out halfway
  // through it. The aria-label on the first keeps its name when the spinner takes the place of the
  // text.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Mascot rasa="karuna" size={130} />
      <Text role="heading" style={styles.title}>
        Your account is scheduled for deletion
      </Text>
      <Text style={styles.text}>
        {`It is hidden from everyone and will be deleted for good on ${deletionDateLabel(scheduledFor)}. Cancel now to keep everything as it was.`}
      </Text>
      <Pressable
        onPress={() => void alone(cancel)}
        disabled={busy}
        role="button"
        aria-label="Cancel deletion"
        aria-disabled={busy}
        aria-busy={busy}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {busy ? <ActivityIndicator color={onPrimary} /> : <Text style={styles.buttonText}>Cancel deletion</Text>}
      </Pressable>
      <Pressable
        onPress={() => void onSignOut()}
        disabled={busy}
        role="button"
        aria-label="Sign out and keep the deletion"
        aria-disabled={busy}
        hitSlop={8}
      >
        <Text style={styles.link}>Sign out (keep the deletion)</Text>
      </Pressable>
    </ScrollView>
  );
}

/**
 * flexGrow with centring puts short content in the middle of the screen, yet lets it grow and
 * scroll when large text or a small screen makes it taller. The maxWidth of 400 keeps lines
 * readable on wide screens.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.bg },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 28 },
  title: { maxWidth: 400, fontFamily: F.display, fontSize: 26, lineHeight: 32, letterSpacing: -0.8, textAlign: 'center', color: c.text },
  text: { maxWidth: 400, fontFamily: F.medium, fontSize: 16, lineHeight: 23, textAlign: 'center', color: c.textMuted },
  button: {
    minWidth: 220,
    minHeight: 54,
    marginVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderRadius: radius.pill,
    backgroundColor: c.primary,
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontFamily: F.heavy, fontSize: 17, color: c.onPrimary },
  link: { fontFamily: F.bold, fontSize: 15, textDecorationLine: 'underline', color: c.text },
}));
