/*
 * Shows a chat event as a small centred label of at most two lines, set apart from the bubbles of
 * either side.
 */
import { Text } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/** Something that happened in the chat, said by nobody. */
export function SystemLine({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text accessibilityRole="text" numberOfLines={2} style={styles.line}>
      {text}
    </Text>
  );
}

/**
 * overflow hidden clips the background to the rounded corners. The light scheme uses a faint
 * transparent tint, so the chat canvas shows through.
 */
const useStyles = makeStyles((c, scheme) => ({
  line: {
    alignSelf: 'center',
    maxWidth: '86%',
    overflow: 'hidden',
    marginVertical: 6,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: radius.sm,
    textAlign: 'center',
    fontFamily: F.semi,
    fontSize: 12.5,
    lineHeight: 17,
    color: c.textMuted,
    backgroundColor: scheme === 'light' ? 'rgba(14,26,31,0.05)' : c.surface,
  },
}));
