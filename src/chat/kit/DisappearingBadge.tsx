/*
 * Shows the time a message has left as a small text that keeps itself current. The label is read
 * like an external store: `followClock` says when to look again, and `words` works the label out
 * from the server's time. An empty label draws nothing.
 */
import { useSyncExternalStore } from 'react';
import { Text } from 'react-native';
import { bubbleChip } from '@/core/chat/chatPrivacy';
import { type DisappearMode, timeLeftLabel } from '@/core/chat/disappearing';
import { serverNow } from '@/core/serverClock';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { followClock } from './disappearingClock';

interface DisappearingBadgeProps {
  expiresAt?: string;
  mode?: DisappearMode | null;
  /** On dark ground. */
  light?: boolean;
}

/** How long a message has left. */
export function DisappearingBadge({ expiresAt, mode, light = false }: DisappearingBadgeProps) {
  const styles = useStyles();
  // A missing date and an unreadable one both end as NaN, which below means no subscription and an
  // empty label.
  const expiry = expiresAt ? Date.parse(expiresAt) : NaN;
  const follow = (redraw: () => void) => (Number.isNaN(expiry) ? nothing : followClock(expiry, redraw));
  // Gives a plain string, which React compares by value: a tick that leaves the wording as it was
  // causes no redraw.
  const words = () =>
    Number.isNaN(expiry) ? '' : bubbleChip({ expires_at: expiresAt, disappear_mode: mode }, serverNow(), timeLeftLabel);
  const left = useSyncExternalStore(follow, words, words);
  if (!left) return null;
  return (
    <Text
      {...dense}
      aria-label={left === '1×' ? 'Disappears after viewing' : `Disappears in ${left}`}
      style={[styles.mark, light && styles.light]}
    >
      ⏱ {left}
    </Text>
  );
}

/**
 * The unsubscribe function that React expects back from `follow`, for when no clock was joined.
 */
const nothing = () => {};

const useStyles = makeStyles((c) => ({
  mark: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 15, color: c.textMuted },
  light: { color: 'rgba(255,255,255,0.86)' },
}));
