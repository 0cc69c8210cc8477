/*
 * A row of equal bars, filled up to and including the current question, which a screen reader
 * hears as one sentence.
 */
import { View } from 'react-native';
import { useCT } from './theme';

/** Which question of a round this is; `n` counts from 0. */
export function Progress({ n, total, tone }: { n: number; total: number; tone: string }) {
  // With n = 2 and total = 5, bars 0, 1 and 2 take the tone and the label says "Question 3 of 5".
  const { lineHi } = useCT();
  return (
    <View accessible accessibilityLabel={`Question ${n + 1} of ${total}`} style={{ flexDirection: 'row', gap: 6 }}>
      {Array.from({ length: total }, (_, i) => (
        <View key={i} style={{ flex: 1, height: 4, borderRadius: 2, backgroundColor: i <= n ? tone : lineHi }} />
      ))}
    </View>
  );
}
