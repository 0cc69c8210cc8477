/*
 * A row of emoji buttons shown under a live card. It keeps no state: a press gives a light tap in
 * the hand and passes the emoji to onReact. The emoji serves as React key too, so the list must
 * not hold the same one twice.
 */
import { Text, View } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { selectHaptic } from '../kit/feel';
import { makeCouplesStyles } from '../kit/theme';

/** What one sends the other while a card is on the table. */
export function ReactionRow({ reactions, onReact }: { reactions: readonly string[]; onReact: (emoji: string) => void }) {
  const s = useStyles();
  const press = (emoji: string) => {
    selectHaptic();
    onReact(emoji);
  };
  return (
    <View style={s.row}>
      {reactions.map((emoji) => (
        <PressScale key={emoji} feedback="none" hitSlop={4} accessibilityRole="button" accessibilityLabel={`Send ${emoji} to your partner`} onPress={() => press(emoji)} style={s.button}>
          <Text maxFontSizeMultiplier={1.1} style={s.emoji}>
            {emoji}
          </Text>
        </PressScale>
      ))}
    </View>
  );
}

/**
 * Buttons of 44 with a hitSlop of 4 on each side take touches over 52, which is also the distance
 * between centres at a gap of 8. The touch areas meet without overlapping; a smaller gap or larger
 * hitSlop would change that.
 */
const useStyles = makeCouplesStyles((c) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, borderWidth: 1, borderColor: c.line, backgroundColor: c.glass2 },
  emoji: { fontSize: 20, lineHeight: 26 },
}));
