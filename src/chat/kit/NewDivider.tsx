/*
 * Draws a caption between two lines. For screen readers the row is a single header with its own
 * label, and the visible words are marked as decoration.
 */
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

/** Above the first message that hasn't been read. */
export function NewDivider() {
  const styles = useStyles();
  return (
    <View accessible accessibilityRole="header" aria-label="New messages" style={styles.row}>
      <View style={styles.line} />
      <Text {...HIDDEN_ART} style={styles.text}>
        NEW MESSAGES
      </Text>
      <View style={styles.line} />
    </View>
  );
}

/**
 * Both lines have flex 1, so they share the width that the words leave and keep them centred.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: 10, paddingHorizontal: 16 },
  line: { flex: 1, height: 1.5, opacity: 0.45, backgroundColor: c.primary },
  text: { fontFamily: F.heavy, fontSize: 12, letterSpacing: 0.3, color: c.success },
}));
