/*
 * Draws a small lock beside a faint line about privacy, with a standard sentence for pages that
 * pass none of their own.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { F } from '@/ui/tokens';
import { makeCouplesStyles, useCT } from './theme';

/**
 * A promise to the player: a page whose answers travel in another way has to pass its own `text`.
 */
const STAYS = 'Your answers stay on your phone. Links carry only what you choose to send.';

export function PrivacyNote({ text = STAYS }: { text?: string }) {
  const styles = useStyles();
  const { faint } = useCT();
  return (
    <View style={styles.row}>
      <Icon name="lock" size={13} color={faint} weight="bold" />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 8 },
  text: { flexShrink: 1, fontFamily: F.medium, fontSize: 12, lineHeight: 17, color: c.faint },
}));
