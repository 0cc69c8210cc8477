/*
 * Puts a line into a chat that says when its messages vanish, built from the chat's privacy
 * setting. It reads the setting itself through `useChatPrivacy`, so the caller passes just the
 * kind and id of the chat.
 */
import { Text } from 'react-native';
import { type ChatKind, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { DISAPPEAR_LABEL } from '@/core/chat/disappearing';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';

/** In the chat itself: its messages don't stay. */
export function DisappearingNote({ kind, id }: { kind: ChatKind; id: string }) {
  const styles = useStyles();
  // A chat without a setting counts as `off` and shows no note.
  const mode = useChatPrivacy(kind, id)?.disappear ?? 'off';
  if (mode === 'off') return null;
  // The label lands in the middle of a sentence, hence the lower case: a label "1 Day" would read
  // "Messages disappear 1 day after sending".
  const when = mode === 'view' ? 'after they are viewed' : `${DISAPPEAR_LABEL[mode].toLowerCase()} after sending`;
  return (
    <Text accessibilityRole="text" style={styles.note}>
      ⏱ Messages disappear {when}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  note: {
    ...typo.caption,
    alignSelf: 'center',
    overflow: 'hidden',
    marginHorizontal: 24,
    marginVertical: 8,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: radius.md,
    textAlign: 'center',
    color: c.onBlueSoft,
    backgroundColor: c.blueSoft,
  },
}));
