/*
 * Plays a round of finding pairs: it deals a board from the seed, passes a tap to flipCard and
 * compares the old board with the new one to choose sound, haptics, combo and miss counts. Boards
 * are replaced, not changed, so identity tells whether anything happened. Two timers follow from
 * the board, one that hides a mismatch and one that ends the round after the last pair, and a
 * pause stops both.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { makeRand } from '../../minigames/miniChance';
import type { MiniRoundProps } from '../../minigames/miniRound';
import { quickStyles } from '../quickStyles';
import { flipCard, hideMismatch, isFaceUp, MEMORY_GRID, memoryDone, newMemory } from './memoryRules';
import { MemoryScore } from './MemoryScore';
import { MemoryTile } from './MemoryTile';

const GAP = 10;
const SHOWN_MS = 850;
const CHEER_MS = 600;

/** Pairs of food under cards; what is left of the minute is the bonus. */
export function MemoryRound({ seed, difficulty, paused, onScore, onCombo, onFinish }: MiniRoundProps) {
  const { cols, rows, pairs } = MEMORY_GRID[difficulty] ?? MEMORY_GRID.normal;
  const [board, setBoard] = useState(() => newMemory(makeRand(seed), pairs));
  const [combo, setCombo] = useState(0);
  // One count per card, in the order of the cards, so an index from the board's open list fits
  // here too.
  const [misses, setMisses] = useState<readonly number[]>(() => board.cards.map(() => 0));
  const [area, setArea] = useState({ width: 0, height: 0 });

  const turn = useEffectEvent((i: number) => {
    if (paused) return;
    const next = flipCard(board, i);
    // flipCard hands back the same object for a tap that changes nothing, so such a tap makes no
    // sound and leaves the combo alone.
    if (next === board) return;
    setBoard(next);
    if (next.pairsFound > board.pairsFound) {
      setCombo(combo + 1);
      onCombo?.(combo + 1);
      haptic.success();
      sfx.play(combo + 1 >= 3 ? 'streak' : 'correct');
    } else if (next.open.length === 2) {
      setCombo(0);
      // Both cards of the mismatch count one more, and the higher missK is what shakes their
      // tiles.
      setMisses(misses.map((count, at) => (next.open.includes(at) ? count + 1 : count)));
      haptic.warn();
      sfx.play('wrong', 0.6);
    } else {
      haptic.tick();
      sfx.play('flip');
    }
  });
  // Tiles are memoised, so tap must stay the same function from render to render. It reads this
  // ref, which is filled on mount and leads to turn, which sees the current board, combo and
  // pause.
  const latest = useRef<(i: number) => void>(() => {});
  useEffect(() => {
    latest.current = (i) => turn(i);
  }, []);
  const tap = useCallback((i: number) => latest.current(i), []);

  const { open } = board;
  useEffect(() => {
    // A third card tapped early makes a new open list, and the cleanup then drops the old timer
    // before it could hide that card. After a pause the full 850 ms start again.
    if (paused || open.length < 2) return;
    const timer = setTimeout(() => setBoard(hideMismatch), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [open, paused]);

  const done = memoryDone(board);
  // A pause during the cheer clears the finish timer, and the effect runs again on resume. The ref
  // keeps the win sound and haptic from playing twice; just the 600 ms wait is repeated.
  const cheered = useRef(false);
  const finish = useEffectEvent(onFinish);
  useEffect(() => {
    if (paused || !done) return;
    if (!cheered.current) {
      cheered.current = true;
      haptic.party();
      sfx.play('win');
    }
    const timer = setTimeout(() => finish(), CHEER_MS);
    return () => clearTimeout(timer);
  }, [done, paused]);

  // The tighter of width and height decides, between 44 and 96. Four columns and rows in an area
  // of 390 by 500 allow (390 - 32 - 30) / 4 = 82 across and 113.5 down, so a side is 82.
  const side = Math.floor(
    Math.max(44, Math.min(96, (area.width - 32 - (cols - 1) * GAP) / cols, (area.height - (rows - 1) * GAP - 16) / rows)),
  );
  return (
    <View style={styles.round}>
      <MemoryScore st={board} combo={combo} onScore={onScore} />
      <Text {...fitOne(0.7)} accessibilityLiveRegion="polite" style={[quickStyles.hint, styles.line]}>
        {combo >= 2 ? `Chef's kiss! ${combo} pairs in a row 🔥` : 'Tap two cards. Match your canteen favourites.'}
      </Text>
      <View style={styles.track}>
        <View style={[styles.found, { width: `${(100 * board.pairsFound) / pairs}%` }]} />
      </View>
      <View
        testID="memory-cards"
        onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })}
        style={styles.area}
      >
        {area.width > 0 && (
          <View style={[styles.grid, { width: cols * side + (cols - 1) * GAP }]}>
            {board.cards.map(({ face, matched }, i) => (
              <MemoryTile key={i} index={i} up={isFaceUp(board, i)} missK={misses[i]!} size={side} onPress={tap} {...{ face, matched, paused }} />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  round: { flex: 1, gap: 8, paddingBottom: 12 },
  line: { paddingHorizontal: 16 },
  track: { height: 8, marginHorizontal: 16, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.14)' },
  found: { height: 8, borderRadius: 4, backgroundColor: C.green },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
});
