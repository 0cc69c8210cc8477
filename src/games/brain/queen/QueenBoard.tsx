/*
 * Runs a round of placing crowns on a coloured square grid. The outer component waits for the
 * puzzle and the inner one plays it. Marks are the single source: conflicts, the crown count and
 * the solved state are worked out from them on each render. Presses and hints both go through one
 * function that stores the new marks and picks the feedback. A solved board ignores further input
 * and reports its result after a short delay.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { minutesAndSeconds } from '@/core/time';
import { Burst } from '@/motion/feedback/Burst';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { juice } from '@/motion/juice';
import { dense, fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import { type BrainBoardProps, useBoardState } from '../frame/brainBoard';
import { timeBucket, timeScore } from '../frame/brainResult';
import { useBoardSize } from '../frame/useBoardSize';
import { QueenCell, type QueenMark } from './QueenCell';
import { checkQueens, QUEEN_SIZE, queenHint, type QueenPuzzle, queenShare } from './queenRules';
import { useQueenPuzzle } from './useQueenPuzzle';

/**
 * Zone numbers pick from these and wrap around after seven.
 */
const ZONES = ['#FFD6E8', '#CDEBFF', '#D9F7C4', '#FFE9B8', '#E8DAFF', '#FFD2C2', '#C9F2EC'];
const CONFLICT = '#FF9C9C';
/**
 * A mark of 2 is a crown; 0 and 1 are not, and the rules never see them apart.
 */
const NONE: QueenMark = 0;

/**
 * Shows an empty area until the puzzle is there. Keeping the play in its own component lets its
 * first marks be made from finished regions.
 */
export function QueenBoard(props: BrainBoardProps) {
  const puzzle = useQueenPuzzle(props.seed, QUEEN_SIZE[props.level]);
  return puzzle ? <QueenPlay puzzle={puzzle} {...props} /> : <View style={boardStyles.fill} />;
}

function QueenPlay({ puzzle, level, day, calm, accent, elapsed, persist, onDone }: BrainBoardProps & { puzzle: QueenPuzzle }) {
  // One region number per cell, row by row. With n = 5, cell 7 lies in row 1, column 2 and has 12
  // below it. The zone borders further down rest on this, and their bounds keep the last column
  // and row from looking past the edge.
  const { n, regions } = puzzle;
  const [marks, setMarks] = useBoardState<readonly QueenMark[]>(persist, 'marks', () => regions.map(() => NONE));
  const [hints, setHints] = useBoardState(persist, 'hints', 0);
  // Cell of the latest hint, -1 before the first.
  const [hinted, setHinted] = useBoardState(persist, 'hinted', -1);
  // Crowns placed in a row without a conflict. It is not saved, so it starts at zero when the
  // board is mounted again.
  const [clean, setClean] = useState(0);
  // A running count rather than a flag, so two conflicts in a row are two changes for the shake.
  const [bad, setBad] = useState(0);
  const { onLayout, cell: size } = useBoardSize(n, n, 380);
  const shaking = useHitShake(bad, 7);
  const { conflicts, solved, placed } = checkQueens(puzzle, marks.map((mark) => mark === 2));

  // Takes the clock and hint count as they are when the timer fires. One hint is enough to lose
  // 'perfect'.
  const finish = useEffectEvent(() => {
    const seconds = elapsed();
    onDone({
      won: true,
      score: timeScore(seconds, hints),
      bucket: timeBucket(seconds),
      perfect: hints === 0,
      headline: `Crowned in ${minutesAndSeconds(seconds)} 👑`,
      share: queenShare(day, level, seconds, hints),
    });
  });
  // Waits on the solved state and not on the last press, so a board solved by a hint ends the same
  // way.
  useEffect(() => {
    if (!solved) return;
    const timer = setTimeout(() => finish(), calm ? 0 : 450);
    return () => clearTimeout(timer);
  }, [solved, calm]);

  // Stores the marks and gives feedback for the one cell that changed. It has to check the new
  // list itself, because the conflicts worked out above still belong to the old marks.
  const apply = (next: readonly QueenMark[], changed: number) => {
    setMarks(next);
    // Taking a crown away or setting the middle mark leaves the clean run as it is.
    if (next[changed] !== 2) {
      haptic.tick();
      sfx.play('flip');
    } else if (checkQueens(puzzle, next.map((mark) => mark === 2)).conflicts.has(changed)) {
      setBad(bad + 1);
      // Only a crown that is itself in conflict ends the run here.
      setClean(0);
      juice.fail();
    } else {
      setClean(clean + 1);
      haptic.tap();
      // The state still holds the old run, hence the + 1: the third clean crown in a row is the
      // first to play 'streak'.
      sfx.play(clean + 1 >= 3 ? 'streak' : 'correct');
    }
  };
  const press = (index: number) => {
    // Goes 0, 1, 2 and back to 0, as (2 + 1) % 3 is 0. with returns a copy, so the old marks stay
    // untouched.
    if (!solved) apply(marks.with(index, ((marks[index]! + 1) % 3) as QueenMark), index);
  };
  // Gives one crown. When queenHint has none to give it stops before the count goes up, so an
  // empty hint costs nothing.
  const hint = () => {
    const missing = queenHint(puzzle, marks.map((mark) => mark === 2));
    if (solved || missing < 0) return;
    setHints(hints + 1);
    setHinted(missing);
    sfx.play('reveal');
    // Crowns in conflict are taken off first, then the hinted one is set. The order matters: the
    // other way round, a hinted cell that is in conflict would be wiped again.
    apply(marks.map((mark, index) => (conflicts.has(index) ? NONE : mark)).with(missing, 2), missing);
  };
  // Empties the marks and ends the clean run, but keeps the hint count, so clearing does not win
  // back a perfect result.
  const clear = () => {
    if (solved) return;
    haptic.tick();
    sfx.play('swipe');
    setMarks(marks.map(() => NONE));
    setClean(0);
  };

  return (
    <View style={boardStyles.fill}>
      <View style={styles.stage}>
        <Text {...fitLines(2)} style={boardStyles.prompt}>
          One 👑 per row, column and colour. Crowns can’t touch, not even corners.
        </Text>
        <View onLayout={onLayout} style={styles.room}>
          {size > 0 && (
            <Animated.View style={[styles.frame, shaking]}>
              <View style={[styles.grid, { width: n * size, height: n * size }]}>
                {regions.map((zone, index) => (
                  <QueenCell
                    key={index}
                    index={index}
                    n={n}
                    size={size}
                    color={conflicts.has(index) ? CONFLICT : ZONES[zone % ZONES.length]!}
                    mark={marks[index]!}
                    hinted={index === hinted}
                    endsRight={index % n < n - 1 && regions[index + 1] !== zone}
                    endsBelow={index < n * n - n && regions[index + n] !== zone}
                    calm={calm}
                    onPress={press}
                  />
                ))}
              </View>
              <Burst trigger={solved} emojis={['👑', '✨']} count={16} radius={0.6 * n * size} />
            </Animated.View>
          )}
        </View>
        <View style={styles.line}>
          {conflicts.size > 0 ? (
            <Animated.View entering={FadeIn.duration(180)}>
              <Text {...fitLines(2)} accessibilityLiveRegion="polite" style={styles.conflict}>
                ⚠️ Conflict: Red crowns share a row/col/color or touch diagonally!
              </Text>
            </Animated.View>
          ) : (
            <Text {...dense} style={styles.count}>
              👑 {placed}/{n}
              {clean >= 2 && <Text style={styles.clean}>{`   🔥 ${clean} clean`}</Text>}
            </Text>
          )}
        </View>
      </View>
      <View style={[boardStyles.dock, { backgroundColor: `${accent}33` }]}>
        <View style={boardStyles.row}>
          <BoardButton label="Clear" icon="refresh" onPress={clear} />
          <BoardButton label="Hint" icon="bulb" accent={C.yellow} onPress={hint} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, gap: 8, paddingHorizontal: 14, paddingVertical: 6 },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  frame: { borderWidth: 4, borderRadius: 14, borderColor: C.ink, backgroundColor: C.ink },
  grid: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden', borderRadius: 10 },
  line: { minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  conflict: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: C.redDark },
  count: { fontFamily: F.black, fontSize: 16, lineHeight: 22, color: C.ink },
  clean: { color: C.orangeDark },
});
