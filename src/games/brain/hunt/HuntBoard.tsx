/*
 * Draws the letter grid and runs one round of finding the theme's words. A finger or a screen
 * reader adds cells to one shared swipe, and ending it compares the spelled letters with the words
 * not yet found. Puzzle, found words, hints and lit cells go through the saved board state, while
 * the swipe, the message and the misses last only as long as the component. Once all words are
 * found, a short timer reports the score and the share text.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { minutesAndSeconds } from '@/core/time';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useAutoRead } from '@/games/shell/voice/useAutoRead';
import { FlyText } from '@/motion/feedback/FlyText';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { announce } from '@/platform/announce';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useGridDrag } from '../../grids/useGridDrag';
import { partOfDay } from '../../puzzles/dailyChance';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import { HintButton } from '../../puzzles/frame/HintButton';
import { type BrainBoardProps, useBoardState } from '../frame/brainBoard';
import { timeBucket, timeScore } from '../frame/brainResult';
import { useBoardSize } from '../frame/useBoardSize';
import { HuntCell } from './HuntCell';
import { HUNT_THEMES, huntShare, makeHuntBoard, matchSwipe, spelled, stepSwipe, WH_COLS, WH_ROWS } from './huntRules';

/** Dark enough for white letters. */
const WORD_COLORS = ['#1277B8', '#3B8F14', '#C25A00', '#8A4FD0', '#C93A80', '#8A6A00'];
const LIT = '#FFF1B8';
/**
 * One shared empty list, also the start value for the found words and the lit cells.
 */
const NO_SWIPE: readonly number[] = [];

export function HuntBoard({ seed, day, calm, accent, elapsed, persist, onDone }: BrainBoardProps) {
  // As it was begun, also when a new version has other themes.
  const [puzzle] = useBoardState(persist, 'puzzle', () => makeHuntBoard(seed, day === null ? undefined : partOfDay(HUNT_THEMES, day, HUNT_THEMES.length)[0]));
  const { theme, letters, paths } = puzzle;
  // Indexes into theme.words in the order they were found, not cells.
  const [found, setFound] = useBoardState(persist, 'found', NO_SWIPE);
  const [hints, setHints] = useBoardState(persist, 'hints', 0);
  // Cells that hints have shown, two for each hint.
  const [lit, setLit] = useBoardState(persist, 'lit', NO_SWIPE);
  const [swipe, setSwipe] = useState(NO_SWIPE);
  // A quick finger reaches several letters before the next render.
  const live = useRef(swipe);
  const [flash, setFlash] = useState('');
  // Added to the found count below, so a wrong word changes the trigger of the message line as
  // well.
  const [misses, setMisses] = useState(0);
  const { onLayout, cell: size } = useBoardSize(WH_COLS, WH_ROWS, 380);
  // Comparing lengths is enough, since matchSwipe skips found words and no index gets in twice.
  const over = found.length === theme.words.length;
  const read = `${theme.theme}. Hint: ${theme.hint}`;
  useAutoRead(read, 'en');

  // Reads the clock and the hints when the timer fires, without making them dependencies that
  // would restart it.
  const finish = useEffectEvent(() => {
    const seconds = elapsed();
    onDone({
      won: true,
      score: timeScore(seconds, hints),
      bucket: timeBucket(seconds),
      perfect: hints === 0,
      headline: `All ${found.length} words in ${minutesAndSeconds(seconds)} 🔎`,
      share: huntShare(day, theme.theme, found.length, theme.words.length, seconds, hints),
    });
  });
  // Also runs for a board that mounts with all words found. The cleanup stops a pending report
  // when the board goes away or calm changes.
  useEffect(() => {
    if (!over) return;
    const timer = setTimeout(() => finish(), calm ? 200 : 700);
    return () => clearTimeout(timer);
  }, [over, calm]);

  // Ref and state must change together: the handlers read the ref, the drawing reads the state.
  const move = (next: readonly number[]) => {
    live.current = next;
    setSwipe(next);
  };
  // Takes one more cell into the swipe, or starts a new one. stepSwipe hands back the very same
  // list for a refused cell, so comparing by identity keeps tick and sound for real changes.
  const reach = (cell: number, isStart: boolean) => {
    if (over) return;
    const next = isStart ? [cell] : stepSwipe(live.current, cell);
    if (next === live.current) return;
    move(next);
    haptic.tick();
    sfx.play('tick', 0.35);
  };
  // Ends the swipe and judges it. The list is taken out before it is cleared, so the next touch
  // starts empty whatever the verdict.
  const lift = () => {
    const drawn = live.current;
    if (over || drawn.length === 0) return;
    move(NO_SWIPE);
    // A single letter is a stray tap and no miss.
    if (drawn.length < 2) return;
    const text = spelled(puzzle, drawn);
    const word = matchSwipe(puzzle, drawn, found);
    if (word >= 0) {
      setFound([...found, word]);
      setFlash(`${text} ✨`);
      haptic.success();
      // The count here is still the one before this word. With five words the first two play
      // 'correct', the third and fourth 'streak' and the fifth 'levelUp'.
      sfx.play(found.length + 1 === theme.words.length ? 'levelUp' : found.length + 1 >= 3 ? 'streak' : 'correct');
    } else if (theme.words.includes(text)) {
      // matchSwipe found nothing open, so a theme word here must be one that is already found. It
      // costs no miss.
      setFlash('Already found 😅');
      sfx.play('pop');
    } else {
      setMisses(misses + 1);
      // Two letters still count as a miss, with buzz and sound, but leave the line empty.
      setFlash(drawn.length >= 3 ? `${text}? not on theme` : '');
      haptic.warn();
      sfx.play('wrong');
    }
  };
  // The way in for screen readers, one cell per call. The last cell again ends the word, the one
  // before it takes a step back, and any other goes through the same rules as a drag.
  const pick = (cell: number) => {
    const before = live.current;
    if (cell === before.at(-1)) return lift();
    reach(cell, before.length === 0);
    // An untouched ref means the cell was refused, which a listener would otherwise not notice.
    if (live.current === before) announce('Too far from the last letter');
  };
  // First word that is neither found nor hinted. Words share no cells, so a lit first cell can
  // only come from that word's own hint. With word 0 found and word 1 hinted this gives 2; -1
  // means there is nothing left to hint.
  const next = theme.words.findIndex((_, word) => !found.includes(word) && !lit.includes(paths[word]![0]!));
  const hint = () => {
    if (over || next < 0) return;
    // Lights the first two cells and so gives the direction too. The lit cells stay after the word
    // is found, but its colour then covers them.
    setLit([...lit, ...paths[next]!.slice(0, 2)]);
    setHints(hints + 1);
    haptic.tap();
    sfx.play('reveal');
  };
  const drag = useGridDrag(WH_COLS, WH_ROWS, size, reach, lift, 0.42);
  const onSwipe = new Set(swipe);
  // Maps the cells of found words to their colour. It follows the path where the word was laid,
  // even if the same letters were swiped elsewhere. When a cell is drawn, the swipe goes before
  // this colour, and this colour before the hint's.
  const colorAt = new Map(found.flatMap((word) => paths[word]!.map((cell) => [cell, WORD_COLORS[word % WORD_COLORS.length]!] as const)));

  return (
    <View style={boardStyles.fill}>
      <View style={styles.stage}>
        <View style={styles.theme}>
          <View style={styles.words}>
            <Text {...dense} style={styles.over}>
              {day === null ? 'THEME' : 'TODAY’S THEME'}
            </Text>
            <Text {...fitLines(2, 0.7)} style={styles.title}>
              {theme.theme}
            </Text>
            <Text {...fitLines(2, 0.7)} style={styles.hint}>
              {theme.hint}
            </Text>
          </View>
          <SpeakerButton text={read} lang="en" tone="dark" />
        </View>
        <SquashPop trigger={found.length + misses} accessibilityLiveRegion="polite" style={styles.line}>
          <Text {...fitOne(0.6)} style={[styles.live, swipe.length > 0 && styles.spaced]}>
            {swipe.length > 0 ? spelled(puzzle, swipe) : flash}
          </Text>
        </SquashPop>
        <View onLayout={onLayout} style={styles.room}>
          {size > 0 && (
            <GestureDetector gesture={drag}>
              <View style={[styles.grid, { width: WH_COLS * size, height: WH_ROWS * size }]}>
                {letters.map((letter, cell) => (
                  <HuntCell
                    key={cell}
                    letter={letter}
                    cell={cell}
                    size={size}
                    fill={onSwipe.has(cell) ? C.ink : (colorAt.get(cell) ?? (lit.includes(cell) ? LIT : C.white))}
                    strong={onSwipe.has(cell) || colorAt.has(cell)}
                    found={colorAt.has(cell)}
                    swiped={onSwipe.has(cell)}
                    onPick={pick}
                  />
                ))}
                <FlyText trigger={found.length} text={`+${theme.words[found.at(-1) ?? 0]}`} color={C.green} size={28} rise={90} />
              </View>
            </GestureDetector>
          )}
        </View>
        <View style={styles.list}>
          {theme.words.map((word, i) => {
            // An open word shows one dot per letter and is read out by its length, so the list
            // gives away no letters. A found one takes the colour it has on the grid.
            const has = found.includes(i);
            return (
              <Text key={word} {...fitLines(1)} accessibilityLabel={has ? word : `A word of ${word.length} letters`} style={[styles.word, has && { color: WORD_COLORS[i % WORD_COLORS.length] }]}>
                {has ? word : '•'.repeat(word.length)}
              </Text>
            );
          })}
        </View>
      </View>
      <View style={[boardStyles.dock, { backgroundColor: `${accent}33` }]}>
        <HintButton label={`Hint: the first two letters · ${found.length}/${theme.words.length}`} accent={C.yellow} disabled={over || next < 0} onPress={hint} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, gap: 4, paddingHorizontal: 14 },
  theme: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8, paddingHorizontal: 14, borderRadius: 18, backgroundColor: C.ink },
  words: { flex: 1, minWidth: 0 },
  over: { fontFamily: F.black, fontSize: 10.5, lineHeight: 13, letterSpacing: 0.9, color: C.yellow },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: C.white },
  hint: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: 'rgba(255,255,255,0.8)' },
  line: { height: 26, alignItems: 'center', justifyContent: 'center' },
  live: { fontFamily: F.black, fontSize: 17, lineHeight: 22, color: C.ink },
  spaced: { letterSpacing: 4 },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  list: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12, paddingBottom: 6 },
  word: { fontFamily: F.black, fontSize: 14, lineHeight: 20, letterSpacing: 1, color: C.muted },
});
