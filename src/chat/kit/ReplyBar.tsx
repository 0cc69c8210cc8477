/*
 * Shows which message is being answered, with its sender's name, a short piece of its text and a
 * button to cancel. The parent owns the reply target: it mounts the bar while there is one, and
 * onCancel only asks it to let go. Both name and text pass through the replyText helpers before
 * they are shown.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { IconClose } from '@/art/glyphs';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { type ReplyTarget, replySnippet, shownSender } from './replyText';

/**
 * Limits the snippet before layout; numberOfLines then cuts it again to what fits on one line of
 * the screen.
 */
const BODY_LENGTH = 90;
const entering = FadeInDown.duration(180);
const exiting = FadeOutDown.duration(140);

interface ReplyBarProps {
  to: ReplyTarget;
  onCancel: () => void;
}

/** Above the composer, while a reply is being written. */
export function ReplyBar({ to, onCancel }: ReplyBarProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <Animated.View entering={entering} exiting={exiting} style={styles.bar}>
      <View style={styles.stripe} />
      <View style={styles.words}>
        <Text {...dense} numberOfLines={1} style={styles.title}>
          Replying to @{shownSender(to.username)}
        </Text>
        <Text {...dense} numberOfLines={1} style={styles.body}>
          {replySnippet(to.content, BODY_LENGTH)}
        </Text>
      </View>
      <Pressable role="button" aria-label="Cancel reply" hitSlop={12} onPress={onCancel} style={styles.close}>
        <IconClose size={18} color={textMuted} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * The close button measures 18 + 2 × 4 = 26, and its hitSlop of 12 on each side makes that 50 to
 * the finger. In words, flex with minWidth 0 lets long text shrink instead of pushing the button
 * out of the row.
 */
const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingRight: 14, backgroundColor: c.surface2 },
  stripe: { alignSelf: 'stretch', width: 4, backgroundColor: c.primary },
  words: { flex: 1, minWidth: 0, paddingVertical: 8 },
  title: { fontFamily: F.bold, fontSize: 13, color: c.text },
  body: { fontFamily: F.medium, fontSize: 13, color: c.textMuted },
  close: { padding: 4 },
}));
