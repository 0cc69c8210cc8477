/*
 * Shows one person's relationship as a button and runs the change that a press stands for. The
 * outer component reads the shared state and decides between nothing, an empty place and the real
 * button, which holds the busy flag. A press goes through a confirmation step to changeFriendship,
 * while "Not now" goes straight to declineRequest; both pass through run. The label is derived
 * from the shared state, so other buttons for the same person change along with it.
 */
import { memo, useState } from 'react';
import { ActivityIndicator, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { type RelationshipState, relAction, relLabel, useRelationship } from '@/core/people/relationships';
import { useMeLite } from '@/core/session/SessionProvider';
import { fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { changeFriendship, confirmsChange, declineRequest } from './friendActions';
import { type FriendButtonTone, useFriendButtonLook } from './friendButtonTone';

interface FriendButtonProps {
  userId: string;
  username: string;
  /** What the caller's own record says, until the shared state is known. */
  fallback?: RelationshipState;
  size?: 'sm' | 'md';
  /** "dark" on dark and coloured cards. */
  tone?: FriendButtonTone;
  noneLabel?: string;
  /** Says under the button that they want to be friends. */
  hint?: boolean;
  /** Offers "Not now" under a request of theirs. */
  showDecline?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Called with the new state after a change that yields one; a null result stays silent.
   */
  onChange?: (state: RelationshipState) => void;
}

/**
 * Used by the styles and by slopFor, so the touch area is worked out from the height that is
 * drawn.
 */
const HEIGHT = { sm: 36, md: 44 };

function spokenLabel(state: RelationshipState, username: string, label: string): string {
  if (state === 'friends') return `Friends with @${username}. Tap to unfriend`;
  if (state === 'outgoing') return `Requested @${username}. Tap to cancel`;
  if (state === 'incoming') return `@${username} wants to be friends. Add back`;
  return `${label} @${username}`;
}

/** Shows where the user stands with somebody, and changes it. */
export const FriendButton = memo(function FriendButton(props: FriendButtonProps) {
  const { userId, fallback, size = 'sm', style } = props;
  const styles = useStyles();
  const me = useMeLite();
  // The hooks stay above the early returns, since React needs them called in the same order at
  // each render.
  const state = useRelationship(userId, fallback);

  // Ids are compared in lower case: "Asha-Id" and "ASHA-ID" are one person. While the user is
  // unknown the comparison fails and the button may show.
  if (state === 'hidden' || userId.toLowerCase() === me?.id.toLowerCase()) return null;
  // Takes the minimum size of the real button, so its neighbours barely move once the state
  // arrives. unseen comes last so that the caller's style can't make it visible.
  if (!state) return <View style={[styles[size], style, styles.unseen]} />;
  // The key remounts the button when it is reused for another person, so a spinner begun for one
  // doesn't carry over to the next.
  return <KnownFriendButton key={userId} {...props} state={state} />;
});

function KnownFriendButton({
  state,
  userId,
  username,
  size = 'sm',
  tone = 'light',
  noneLabel,
  hint = false,
  showDecline = false,
  style,
  onChange,
}: FriendButtonProps & { state: RelationshipState }) {
  const styles = useStyles();
  const look = useFriendButtonLook(state, tone);
  const [busy, setBusy] = useState(false);
  const { alone } = useAlone();
  const label = relLabel(state, noneLabel);
  const person = { userId, username };
  // false for the light tone, which a style array ignores. It stands last in those arrays so that
  // its colour wins.
  const quiet = tone === 'dark' && styles.onDark;

  // busy covers the change and not the question before it. A change is expected to resolve even
  // when it fails, with null for nothing changed, because busy is lifted after the await and not
  // in a finally.
  const run = async (change: () => Promise<RelationshipState | null>) => {
    setBusy(true);
    const changed = await change();
    setBusy(false);
    if (changed) onChange?.(changed);
  };
  // The action is worked out once, before the question, and handed to both calls: what the user
  // confirms is what is carried out, even if the shared state moves while the dialog is open.
  const press = async () => {
    const action = relAction(state);
    if (await confirmsChange(person, action)) await run(() => changeFriendship(person, state, action));
  };

  // The bottom border comes after the outline and replaces its lower edge with the ledge. "Not
  // now" leaves while a change runs, so a second one can't start from there. The hint is hidden
  // from screen readers because the button's spoken label already says it.
  return (
    <View style={[styles.column, style]}>
      <PressScale
        feedback="none"
        disabled={busy}
        accessibilityLabel={spokenLabel(state, username, label)}
        aria-busy={busy}
        hitSlop={slopFor(HEIGHT[size])}
        onPress={() => void alone(press)}
        style={[
          styles.pill,
          styles[size],
          { backgroundColor: look.fill },
          look.outline !== undefined && { borderWidth: 2, borderColor: look.outline },
          { borderBottomWidth: 3, borderBottomColor: look.ledge },
        ]}
      >
        {busy ? (
          <ActivityIndicator size="small" color={look.label} />
        ) : (
          <Text {...fitOne(0.8)} style={[styles.label, size === 'md' && styles.larger, state === 'incoming' && styles.waving, { color: look.label }]}>
            {label}
          </Text>
        )}
      </PressScale>
      {showDecline && state === 'incoming' && !busy && (
        <PressScale
          feedback="tick"
          hitSlop={14}
          accessibilityLabel={`Decline @${username}'s request`}
          onPress={() => void run(() => declineRequest(person))}
        >
          <Text style={[styles.decline, quiet]}>Not now</Text>
        </PressScale>
      )}
      {hint && state === 'incoming' && (
        <Text {...fitLines(2)} aria-hidden style={[styles.hint, quiet]}>
          wants to be friends
        </Text>
      )}
    </View>
  );
}

/**
 * sm and md serve both the pill and its invisible placeholder. Their minimum widths keep the pill
 * from collapsing when the spinner replaces the label.
 */
const useStyles = makeStyles((c) => ({
  column: { alignItems: 'center', gap: 4 },
  unseen: { opacity: 0 },
  pill: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill },
  sm: { minHeight: HEIGHT.sm, minWidth: 92 },
  md: { minHeight: HEIGHT.md, minWidth: 120 },
  label: { fontFamily: F.black, fontSize: 12.5, letterSpacing: 0.2 },
  larger: { fontSize: 14 },
  // Or the yellow hand is lost on the yellow button.
  waving: { textShadowColor: c.ink, textShadowRadius: 1, textShadowOffset: { width: 0, height: 0 } },
  decline: { fontFamily: F.bold, fontSize: 12.5, color: c.textMuted, textDecorationLine: 'underline' },
  hint: { fontFamily: F.semi, fontSize: 12, textAlign: 'center', color: c.textMuted },
  onDark: { color: 'rgba(255,255,255,0.7)' },
}));
