/*
 * Lays out a row of one-tap emojis and passes the tapped one to onPick as a plain string. In the
 * composer that is sendText, so a tap sends at once.
 */
import { Text, View } from 'react-native';
import { QUICK_CHAT_EMOJIS } from '@/chat/messages/messageList';
import { keepsFocus } from '@/ui/keepsFocus';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';

interface QuickEmojisProps {
  disabled: boolean;
  onPick: (emoji: string) => void;
}

/** One tap says it. */
export function QuickEmojis({ disabled, onPick }: QuickEmojisProps) {
  const styles = useStyles();
  // The emoji doubles as the key, so QUICK_CHAT_EMOJIS must not hold the same one twice.
  return (
    <View style={styles.row}>
      {QUICK_CHAT_EMOJIS.map(({ emoji, label }) => (
        <PressScale
          {...keepsFocus}
          key={emoji}
          aria-label={`Send ${label}`}
          feedback="tick"
          disabled={disabled}
          onPress={() => onPick(emoji)}
          style={[styles.button, disabled && styles.off]}
        >
          <Text allowFontScaling={false} style={styles.emoji}>
            {emoji}
          </Text>
        </PressScale>
      ))}
    </View>
  );
}

/**
 * The buttons have a fixed size of 48 by 44, which the emoji fits because its text doesn't grow
 * with the system's font scale.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
  emoji: { fontSize: 24, lineHeight: 32 },
}));
