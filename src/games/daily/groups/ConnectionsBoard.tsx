/*
 * Draws the board on which sixteen words are sorted into four groups, and turns taps into changes
 * of one state object. The rules come from wordGroups: it checks guesses, picks hints and says
 * when the board is over. Every change goes through keep, which updates the screen and saves the
 * same state, together with the result if the move was the last. Once the board is over, a short
 * timer calls complete to lead on to the result. Mistakes are counted but never end the game.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInDown, LinearTransition } from 'react-native-reanimated';
import { juice } from '@/motion/juice';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { dpShuffle } from '../../puzzles/dailyChance';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import type { DailyShellApi } from '../frame/DailyShell';
import { HintButton } from '../../puzzles/frame/HintButton';
import { useNotice } from '../../puzzles/frame/useNotice';
import { DC_TIERS, dcCheck, dcFresh, dcHint, type DcPuzzle, dcResult, dcSavedFits, type DcState, isDcOver } from './wordGroups';

/**
 * Both the size of a guess and the number of tiles in a row.
 */
const PICKS = 4;
const MAX_HINTS = 3;
/**
 * From this many mistakes on, the button that solves a group appears.
 */
const RESCUE_FROM = 3;
/**
 * Picked by the number of groups solved so far, less one. The last group gets no cheer.
 */
const CHEERS = ['Correct! ✅', 'Nice, another one 🎉', 'One more to go! 🔥'];
const MISSES = ['Not a group. Try again 😅', 'Close, but no 🙃', 'Try a different mix 🔀'];
const glide = LinearTransition.duration(220);
/** How wide a capital is, in parts of the font's size. */
const wide = (letter: string): number => (/[mw]/i.test(letter) ? 1 : /[acdghknoquvxy]/i.test(letter) ? 0.78 : /[a-z]/i.test(letter) ? 0.65 : 0.4);
/** The longest word of a tile stays in one piece. */
const roomFor = (words: string, side: number): number => (side - 8) / Math.max(...words.split(' ').map((word) => Array.from(word, wide).reduce((sum, each) => sum + each, 0)));
/**
 * Keeps the size between 9 and 14.5. On a tile 83 wide, ELEPHANT measures 5.59 parts, so 75 / 5.59
 * gives about 13.4; a short word such as RICE would have room for more and stops at 14.5.
 */
const letterSize = (words: string, side: number): number => Math.max(9, Math.min(14.5, roomFor(words, side)));
/**
 * One direction is enough, as both lists hold four different words. The order of tapping does not
 * matter.
 */
const sameWords = (a: readonly string[], b: readonly string[]) => a.every((word) => b.includes(word));

export function ConnectionsBoard({ puzzle, api }: { puzzle: DcPuzzle; api: DailyShellApi }) {
  const { calm, accent, saved, persist, complete } = api;
  const page = useWindowDimensions();
  const width = Math.min(page.width - 32, 520);
  // The 24 are the three gaps of 8 between four tiles. A page 390 wide gives a width of 358 and
  // tiles of 83; rounding down keeps the fourth tile from wrapping.
  const side = Math.floor((width - 24) / PICKS);
  // A saved board is taken up only if it fits today's puzzle; otherwise the board starts fresh.
  const [state, setState] = useState<DcState>(() => (dcSavedFits(puzzle, saved) ? saved : dcFresh(puzzle)));
  const [notice, say] = useNotice();
  const [burst, setBurst] = useState({ times: 0, color: accent });
  const shaking = useShake();
  const { order, selected, solved, revealed, guesses, mistakes, hinted } = state;
  const over = isDcOver(puzzle, state);
  // Solved words stay in order and are merely filtered out when drawn.
  const hidden = new Set(solved.flatMap((i) => puzzle.groups[i]!.words));
  // A hint disappears from view once its group is solved, but stays in hinted, so it still counts
  // towards the limit.
  const openHints = hinted.filter((i) => !solved.includes(i)).map((i) => puzzle.groups[i]!);

  // Reads the newest state when the timer fires without being a dependency of the effect, so
  // shuffling after the end does not restart the wait.
  const finish = useEffectEvent(() => complete(dcResult(puzzle, state)));
  // Gives the last bar time to appear. Leaving during the wait cancels only the way to the result:
  // keep has already passed the ending to persist.
  useEffect(() => {
    if (!over) return;
    const timer = setTimeout(() => finish(), calm ? 200 : 700);
    return () => clearTimeout(timer);
  }, [over, calm]);

  // Builds on the state of the current render, so a move must put all its changes into one call; a
  // second call in the same handler would overwrite the first.
  const keep = (change: Partial<DcState>) => {
    const next = { ...state, ...change };
    setState(next);
    // Passes false while the game goes on, and the result with the move that ends it.
    persist(next, isDcOver(puzzle, next) && dcResult(puzzle, next));
  };
  const tap = (word: string) => {
    if (over) return;
    const picked = selected.includes(word);
    // A fifth word is refused with a tick, while a picked one can still be let go.
    if (!picked && selected.length >= PICKS) return haptic.tick();
    juice.select();
    keep({ selected: picked ? selected.filter((other) => other !== word) : [...selected, word] });
  };
  const shuffle = () => {
    juice.deal();
    // Uses Math.random, so each player gets an order of their own. It is saved like a move, and
    // the selection stays.
    keep({ order: dpShuffle(Math.random, order) });
  };
  const submit = () => {
    if (over || selected.length !== PICKS) return;
    // A repeated guess, in whatever order it was tapped, costs no mistake and is not recorded
    // again.
    if (guesses.some((guess) => sameWords(guess, selected))) {
      haptic.tick();
      say('Already tried that one 👀');
      return;
    }
    const found = dcCheck(puzzle, selected, solved);
    if (found.kind === 'group') {
      juice.success();
      // The rising count is what sets off the burst, so two groups of the same colour would each
      // get one.
      setBurst(({ times }) => ({ times: times + 1, color: DC_TIERS[puzzle.groups[found.group]!.tier]!.color }));
      const next = [...solved, found.group];
      // With the first group found, next has length 1 and picks the first cheer.
      if (next.length < puzzle.groups.length) say(CHEERS[next.length - 1] ?? CHEERS[0]!);
      // The selection must be emptied here, since its four tiles leave the grid.
      keep({ guesses: [...guesses, selected], selected: [], solved: next });
      return;
    }
    sfx.play('wrong', 0.4);
    haptic.error();
    shaking.shake(7);
    // Here mistakes does not yet include this miss, so the first miss takes the first text and the
    // fourth starts over with it. Being one word short has a text of its own.
    say(found.kind === 'oneAway' ? 'One away! 🤏 So close' : MISSES[mistakes % MISSES.length]!);
    // The four words stay selected after a miss, so the player can swap just one.
    keep({ guesses: [...guesses, selected], mistakes: mistakes + 1 });
  };
  const hint = () => {
    const group = over ? null : dcHint(puzzle, solved, hinted);
    // There is nothing to give when the game is over, no group is left to hint at, or three hints
    // are used.
    if (group === null || hinted.length >= MAX_HINTS) return;
    juice.reveal();
    keep({ hinted: [...hinted, group] });
  };
  const solveOne = () => {
    // The empty list stands in for the given hints, so a group that was already hinted at can be
    // solved too.
    const group = over ? null : dcHint(puzzle, solved, []);
    if (group === null) return;
    juice.reveal();
    // The group counts as solved, so it can end the game, and is noted in revealed to label its
    // bar. The selection is dropped because it may hold words that now leave the grid. No guess or
    // mistake is added.
    keep({ selected: [], solved: [...solved, group], revealed: [...revealed, group] });
  };

  // Solved groups stand as bars above the remaining tiles, in the order they were solved. A tile
  // of 83 is about 100 high on pages from 800 up and about 76 on shorter ones, never below 60. An
  // open hint outlines the first word of its group, the same word that its text names.
  return (
    <View style={boardStyles.fill}>
      <ScrollView contentContainerStyle={boardStyles.stage} showsVerticalScrollIndicator={false}>
        <Text {...fitLines(2)} style={boardStyles.prompt}>
          Find 4 groups of 4. Tap 4 words, then Submit.
        </Text>
        {solved.map((i) => {
          const { title, emoji, words, tier } = puzzle.groups[i]!;
          return (
            <Animated.View
              key={i}
              accessible
              accessibilityLabel={`${title}: ${words.join(', ')}`}
              entering={calm ? FadeIn.duration(160) : FadeInDown.springify().damping(16).mass(1).stiffness(100)}
              layout={calm ? undefined : glide}
              style={[styles.bar, { width, backgroundColor: DC_TIERS[tier]!.color }]}
            >
              <Text {...fitOne(0.7)} style={styles.barTitle}>
                {emoji} {title}
                {revealed.includes(i) ? '  (revealed)' : ''}
              </Text>
              <Text {...fitOne(0.7)} style={styles.barWords}>
                {words.join(' · ')}
              </Text>
            </Animated.View>
          );
        })}
        <Animated.View style={[styles.grid, { width }, shaking.style]}>
          {order
            .filter((word) => !hidden.has(word))
            .map((word) => (
              <Animated.View key={word} layout={calm ? undefined : glide}>
                <PressScale
                  accessibilityLabel={word}
                  aria-selected={selected.includes(word)}
                  feedback="none"
                  scaleTo={0.92}
                  onPress={() => tap(word)}
                  style={[
                    styles.tile,
                    { width: side, height: Math.max(60, (page.height >= 800 ? 1.2 : 0.92) * side) },
                    openHints.some(({ words }) => words[0] === word) && styles.hinted,
                    selected.includes(word) && styles.picked,
                  ]}
                >
                  <Text
                    {...fitLines(word.includes(' ') ? 2 : 1, 0.75, Math.max(1, Math.min(1.2, roomFor(word, side) / 16)))}
                    style={[styles.word, { fontSize: letterSize(word, side) }, selected.includes(word) && styles.pickedWord]}
                  >
                    {word.toUpperCase()}
                  </Text>
                </PressScale>
              </Animated.View>
            ))}
        </Animated.View>
        {openHints.map(({ id, title, words }) => (
          <Animated.View key={id} entering={FadeIn.duration(200)} style={[styles.hint, { width }]}>
            <Text {...dense} style={styles.hintText}>
              💡 One group is <Text style={styles.hintTitle}>{title}</Text> (it includes “{words[0]}”)
            </Text>
          </Animated.View>
        ))}
      </ScrollView>
      <View style={[boardStyles.dock, styles.dock]}>
        <View style={boardStyles.row}>
          <BoardButton tight label="Shuffle" icon="shuffle" accessibilityLabel="Shuffle tiles" onPress={shuffle} />
          <BoardButton
            tight
            label="Clear"
            icon="close"
            accessibilityLabel="Clear selection"
            disabled={selected.length === 0}
            onPress={() => {
              haptic.tick();
              // Clearing goes through keep as well, so a board opened again later comes back
              // without the selection.
              keep({ selected: [] });
            }}
          />
          <BoardButton
            tight
            label={`Submit ${selected.length}/${PICKS}`}
            accessibilityLabel="Submit four"
            accent={C.green}
            disabled={selected.length !== PICKS || over}
            onPress={submit}
          />
        </View>
        <View style={styles.help}>
          <HintButton
            label={hinted.length < MAX_HINTS ? 'Hint: show a group' : 'No more hints'}
            disabled={over || hinted.length >= MAX_HINTS}
            accent={C.yellow}
            onPress={hint}
          />
          {mistakes >= RESCUE_FROM && !over && <HintButton label="Solve one for me 🙏" accent={C.white} onPress={solveOne} />}
        </View>
        <Text {...fitOne(0.7)} style={boardStyles.note}>
          {mistakes > 0 ? `Mistakes: ${mistakes} ${'😅'.repeat(Math.min(3, mistakes))}  ·  ` : ''}No game over here. Take your time.
        </Text>
        <Text {...fitOne(0.7)} style={boardStyles.note}>
          {DC_TIERS.map(({ emoji }) => emoji).join(' ')}
          {'  easy → hardest'}
        </Text>
      </View>
      <ParticleBurst trigger={burst.times} defaults={{ kind: 'stars', count: 16, power: 0.9, colors: [burst.color, C.yellow, C.white] }} />
      {notice}
    </View>
  );
}

/**
 * The gap of 8 in grid belongs to the tile width worked out above; change both together. A tile
 * can be hinted and picked at once, so picked sets a solid border again to override the dashed
 * one.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center', minHeight: 56, paddingHorizontal: 10, paddingVertical: 7, borderRadius: 16 },
  barTitle: { fontFamily: F.black, fontSize: 15, lineHeight: 20, color: C.ink },
  barWords: { fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: C.ink },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 1,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: '#D9C8F7',
    borderRadius: 14,
    backgroundColor: C.white,
  },
  hinted: { borderStyle: 'dashed', borderColor: '#FFB020' },
  picked: { borderStyle: 'solid', borderColor: '#25104D', backgroundColor: '#3D1A78' },
  word: { fontFamily: F.black, textAlign: 'center', color: C.ink },
  pickedWord: { color: C.white },
  hint: { padding: 10, borderRadius: 14, backgroundColor: '#FFF1C9' },
  hintText: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: C.ink },
  hintTitle: { fontFamily: F.black },
  dock: { backgroundColor: '#E5D8FB' },
  help: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
