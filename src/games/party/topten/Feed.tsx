/*
 * Draws the replies to a player's guesses as short coloured lines, or a help text while there are
 * none. It keeps no state: whoever passes `lines` also orders and cuts them. `FeedLine` is shared
 * by the solo hook and the party board, which both build such lines.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { P } from '@/games/rooms/stage/stageLook';
import { liveWords } from '@/ui/liveWords';
import { F } from '@/ui/tokens';

export interface FeedLine {
  /**
   * Must differ between lines and stay with its line, so that a new line fades in and the older
   * ones keep still.
   */
  key: number;
  /**
   * A guess that fits two answers also goes under `taken`, as it is neither right nor wrong.
   */
  kind: 'miss' | 'taken' | 'hit';
  text: string;
}

const COLORS = { miss: P.softBad, taken: P.warn, hit: '#A5ED6E' } as const;

/** What became of the last guesses, newest first. */
export function Feed({ lines }: { lines: readonly FeedLine[] }) {
  return (
    <View {...liveWords} style={styles.feed}>
      {lines.length === 0 && (
        <Text style={styles.help}>Obvious answers score 10. The sneaky ones at the bottom score up to 100. Typos and other spellings count.</Text>
      )}
      {lines.map(({ key, kind, text }) => (
        <Animated.Text key={key} entering={FadeIn.duration(160)} numberOfLines={2} style={[styles.line, { color: COLORS[kind] }]}>
          {text}
        </Animated.Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  feed: { minHeight: 34, justifyContent: 'flex-end', gap: 1 },
  help: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: P.dim },
  line: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17 },
});
