/*
 * A round button that opens the friends screen and shows an unread badge. It goes through
 * `pushOnce` and reads the unread state itself, so its parent passes nothing in.
 */
import { Icon } from '@/art/Icon';
import { UnreadBadge } from '@/chat/inbox/UnreadBadge';
import { useUnreadSuffix } from '@/chat/inbox/unreadMarks';
import { pushOnce } from '@/nav/pushOnce';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { slopFor } from '@/ui/tokens';

/**
 * Width, height, corner radius and touch slop all follow from this, which keeps the button a
 * circle.
 */
const SIZE = 44;

export function MessagesButton() {
  const styles = useStyles();
  const { text } = useColors();
  // Joined to the label without a space, so the suffix has to bring its own separator.
  const unread = useUnreadSuffix();
  return (
    <PressScale
      aria-label={`Friends and messages${unread}`}
      hitSlop={slopFor(SIZE)}
      onPress={() => pushOnce('/friends')}
      style={styles.button}
    >
      <Icon name="send" size={20} color={text} />
      <UnreadBadge />
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: c.surface,
    borderWidth: 1,
    borderColor: c.border,
  },
}));
