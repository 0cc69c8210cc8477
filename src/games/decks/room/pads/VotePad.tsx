/*
 * Shows the options as coloured tiles for a vote and, after the reveal, what share each one got.
 * The choice isn't held here: a tap calls onPick, and the tile counts as chosen when picked comes
 * back with its index. A set picked or the reveal locks the tiles, so a vote can't be changed from
 * here. The reveal swaps the lock note for percentages and crowns the winners.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { OptionFx } from '@/motion/feedback/OptionFx';
import type { OptionState } from '@/motion/feedback/optionState';
import { juice } from '@/motion/juice';
import { dense, fitLines } from '@/ui/fitText';
import { tallScript } from '@/ui/tallScript';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { pad, PAD_COLORS } from './padLook';

interface VotePadProps {
  options: readonly string[];
  /**
   * Index into options; 0 is a real pick, so it is compared with null.
   */
  picked: number | null;
  /**
   * Counts by option index; null or a gap counts as 0.
   */
  votes: readonly number[] | null;
  winners: readonly number[] | null;
  revealed: boolean;
  disabled: boolean;
  onPick: (index: number) => void;
}

const stateOf = (index: number, { picked, revealed }: Pick<VotePadProps, 'picked' | 'revealed'>, won: boolean): OptionState => {
  // After the reveal, a winner is 'correct' if the player picked it and 'reveal' if not. The rest
  // go dim, the player's own losing pick included.
  if (revealed) return won ? (picked === index ? 'correct' : 'reveal') : 'dim';
  // Before the reveal, nothing is dim until a pick is made; then the other options step back.
  return picked === null || picked === index ? 'idle' : 'dim';
};

/** No answer is right here; the room decides. */
export const VotePad = memo(function VotePad({ options, picked, votes, winners, revealed, disabled, onPick }: VotePadProps) {
  // Total for the shares. Votes [2, 1] give 3, so the tiles read 67% and 33%; each share is
  // rounded alone, so [1, 1, 1] shows 33% three times. A total of 0 shows 0% instead of dividing
  // by zero.
  const all = (votes ?? []).reduce((sum, count) => sum + count, 0);
  return (
    <View style={pad.grid}>
      {options.map((option, index) => {
        // winners may hold several indexes, and each gets the crown; nothing is crowned before the
        // reveal.
        const won = revealed && !!winners?.includes(index);
        const count = votes?.[index] ?? 0;
        const told = `${count} ${count === 1 ? 'vote' : 'votes'}`;
        const mine = picked === index;
        // Colours start over after the last: option 4 gets the colour of option 0.
        const { face, ledge } = PAD_COLORS[index % PAD_COLORS.length]!;
        return (
          <OptionFx key={`${index}${option}`} state={stateOf(index, { picked, revealed }, won)} radius={100} enterIndex={index} style={pad.half}>
            <PressScale
              feedback="none"
              disabled={disabled || revealed || picked !== null}
              accessibilityLabel={`${option}${revealed ? `. ${told}${won ? ', room pick' : ''}` : ''}${mine ? ', your vote' : ''}`}
              onPress={() => {
                juice.select();
                onPick(index);
              }}
              style={[pad.option, options.length === 2 && styles.tall, { backgroundColor: face, borderBottomColor: ledge }, mine && { borderColor: C.white }]}
            >
              {won && <Text allowFontScaling={false}>👑</Text>}
              <Text {...fitLines(5, 0.7)} style={[pad.text, tallScript(option, 16)]}>
                {option}
              </Text>
              {revealed ? (
                <Animated.View entering={FadeIn.duration(220)} style={styles.result}>
                  <Text {...dense} style={styles.share}>
                    {all ? Math.round((100 * count) / all) : 0}%
                  </Text>
                  <Text {...dense} style={styles.count}>
                    {told}
                  </Text>
                </Animated.View>
              ) : (
                mine && (
                  <Text {...dense} style={styles.count}>
                    🔒 your vote
                  </Text>
                )
              )}
            </PressScale>
          </OptionFx>
        );
      })}
      {options.length === 2 && !revealed && (
        <View aria-hidden style={styles.between}>
          <Text allowFontScaling={false} style={styles.or}>
            OR
          </Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tall: { minHeight: 168 },
  result: { alignItems: 'center', marginTop: 4 },
  share: { fontFamily: F.display, fontSize: 27, lineHeight: 32, color: C.white },
  count: { marginTop: 2, fontFamily: F.heavy, fontSize: 13, color: C.white },
  between: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  or: { width: 40, height: 40, overflow: 'hidden', borderRadius: 20, backgroundColor: C.white, fontFamily: F.black, fontSize: 14, lineHeight: 40, textAlign: 'center', color: C.ink },
});
