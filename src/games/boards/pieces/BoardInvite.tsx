/*
 * Draws a card with an icon, a line of words and one button, whose press is handed straight to the
 * caller. The words come from outside, so the card itself doesn't judge how empty a board is.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface BoardInviteProps {
  text: string;
  cta?: string;
  onPress: () => void;
}

/** On a board that is nearly empty. */
export function BoardInvite({ text, cta = 'Challenge friends', onPress }: BoardInviteProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.card}>
      <Icon name="people" weight="fill" size={28} color={textMuted} />
      <Text style={styles.words}>{text}</Text>
      <Button3D label={cta} onPress={onPress} style={styles.button} />
    </View>
  );
}

/**
 * The card centres its children; the button stretches itself to take the full width regardless.
 */
const useStyles = makeStyles((c) => ({
  card: { alignItems: 'center', gap: 10, padding: 16, marginBottom: 12, borderRadius: radius.lg, backgroundColor: c.surface },
  words: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.text },
  button: { alignSelf: 'stretch' },
}));
