/*
 * Plays the five-letter word game on its own, from drawing the word to the result page. WordGuess
 * picks the answer from the day or a practice seed and mounts a GuessRound for it. The round
 * stores each daily guess as it is entered, turns the row on timers and enters the finished day in
 * the statistics after the last row. If it is unmounted before that, its timers are cleared, and
 * the next mount makes the entry from the stored guesses.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { texts } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { readJson, writeJson } from '@/core/storedJson';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useShake } from '@/motion/useShake';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { sfx } from '@/ui/sound/sfx';
import { useColors } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { gameTitle } from '../../catalogue/gameTitle';
import { reportProgress } from '../../minigames/progress';
import { finishDay, loadStats, progressKey } from '../../puzzles/finishDay';
import { HintButton } from '../../puzzles/frame/HintButton';
import { HowToCard } from '../../puzzles/frame/HowToCard';
import { useNotice } from '../../puzzles/frame/useNotice';
import { hintPlace, keyStates, type Mark, scoreGuess } from '../../puzzles/letterMarks';
import { LetterKeys } from '../../puzzles/LetterKeys';
import { LetterTile } from '../../puzzles/LetterTile';
import { puzzleLiveStreak } from '../../puzzles/puzzleStats';
import { puzzleDay } from '../../puzzles/seeded';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { practiceSeed } from '../frame/brainSeeds';
import { PuzzleResult, PUZZLES_HUB } from '../frame/PuzzleResult';
import { PuzzleShell } from '../frame/PuzzleShell';
import { usePuzzleHowTo } from '../frame/usePuzzleHowTo';
import { gridShare, isValidWord, SHABD_MAX_HINTS, SHABD_TRIES, shabdAnswer, shabdPracticeAnswer } from './guessWords';

const GAME = 'shabd';
const LENGTH = 5;
/**
 * The solves by number of guesses, and a last bucket for a miss.
 */
const BUCKETS = SHABD_TRIES + 1;
const TURN_MS = 220;
/**
 * How long the finished row stays on show before the result replaces it; calm mode skips the wait.
 */
const SEEN_MS = 900;
const ACCENT = '#FFB020';
const STEPS = [
  { icon: '🔠', text: 'Guess the secret 5-letter word in 6 tries.' },
  { icon: '🟩', text: 'Green = right letter, right spot. Yellow = in the word, wrong spot. Grey = not in it.' },
  { icon: '💡', text: 'Stuck? A hint reveals a letter (it shows in your share). After the daily, play unlimited practice.' },
];
/**
 * Spoken in place of the colours, which a screen reader can't convey.
 */
const SAID: Record<Mark, string> = { hit: 'right spot', near: 'wrong spot', miss: 'not in the word' };

/** Five letters: one word a day for everybody, and as many besides as one likes. */
export function WordGuess() {
  // It holds past midnight: the guesses belong to the word that they were made for.
  const [day] = useState(puzzleDay);
  // Null is the daily round and a number is a practice seed. Zero is a valid seed, so test for
  // null and not for falsiness.
  const [practice, setPractice] = useState<number | null>(null);
  const today = shabdAnswer(day);
  const drawn = practice === null ? today : shabdPracticeAnswer(practice);
  // A seed that draws today's word gives way to the next: if 41 hits it, 42 is used.
  const answer = practice !== null && drawn === today ? shabdPracticeAnswer(practice + 1) : drawn;
  // The key makes a new GuessRound for each seed and for the way back to the daily, as its state
  // is set up at mount and would otherwise carry guesses over to another word.
  return (
    <GuessRound
      key={practice ?? 'daily'}
      day={day}
      practice={practice !== null}
      answer={answer}
      onPractice={() => setPractice(practiceSeed())}
      onToday={() => setPractice(null)}
    />
  );
}

interface GuessRoundProps {
  day: number;
  practice: boolean;
  answer: string;
  onPractice: () => void;
  onToday: () => void;
}

/**
 * Valid places are 0 to 4. Stored hints are of unknown type, and a stray 5 would index past the
 * word.
 */
const isPlace = (value: unknown): value is number => Number.isInteger(value) && (value as number) >= 0 && (value as number) < LENGTH;

function GuessRound({ day, practice, answer, onPractice, onToday }: GuessRoundProps) {
  const calm = useCalm();
  const { width, height } = useWindowDimensions();
  const dayKey = progressKey(GAME, day);
  const hintsKey = `${dayKey}.hints`;
  // The initializer runs once, so isMine belongs to the session in which the round was mounted. It
  // is asked before guesses, hints and the final entry are written.
  const [isMine] = useState(sameSession);
  // Keeps entries of exactly five capitals and no more than the tries allowed, so damaged storage
  // can't overfill the board. Practice starts empty.
  const [guesses, setGuesses] = useState(() => (practice ? [] : texts(readJson(dayKey)).filter((word) => /^[A-Z]{5}$/.test(word)).slice(0, SHABD_TRIES)));
  const [hints, setHints] = useState<number[]>(() => {
    const stored = practice ? [] : readJson(hintsKey);
    return Array.isArray(stored) ? stored.filter(isPlace) : [];
  });
  // With no guesses at(-1) is undefined, so an untouched round isn't won.
  const won = guesses.at(-1) === answer;
  const over = won || guesses.length >= SHABD_TRIES;
  // Reads won and guesses of the render it was made in, which suits the resume at mount. After a
  // live guess those would be one behind, so finish builds its own entry from the list it is
  // given.
  const record = () =>
    finishDay({ game: GAME, buckets: BUCKETS, day, won, bucket: won ? guesses.length - 1 : SHABD_TRIES, rounds: guesses.length });
  // The app may have been closed while the last row was still turning.
  const [stats, setStats] = useState(() => (over && !practice ? record() : loadStats(GAME, BUCKETS)));
  // Starts true for a day already finished; in a live round the timer in finish sets it.
  const [ended, setEnded] = useState(over);
  // Locks typing, entering and hints during the turn, and keeps the newest guess out of the key
  // colours until its tiles have shown them.
  const [turning, setTurning] = useState(false);
  const [typed, setTyped] = useState('');
  const [showBoard, setShowBoard] = useState(false);
  const [notice, say] = useNotice();
  const shaking = useShake();
  const howTo = usePuzzleHowTo(GAME);
  // The guard is armed for an unfinished practice round with at least one guess. Daily guesses are
  // stored and can be continued.
  const leave = useGameExitGuard('fresh', practice && guesses.length > 0 && !over, { leave: () => goBack(PUZZLES_HUB) });
  // One Set for the life of the round, made lazily so that renders share it.
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  // Clears whatever is pending when the round goes, also when the key changes, so no sound or
  // state change of the old round reaches the next. Timers that have already fired stay in the
  // Set, and clearing them does nothing.
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  const later = (act: () => void, ms: number) => timers.add(setTimeout(act, ms));

  const streak = practice ? 0 : puzzleLiveStreak(stats, day);
  const place = hintPlace(answer, guesses, hints);
  const hintsLeft = SHABD_MAX_HINTS - hints.length;
  // Tiles take the tighter of width and height, between 38 and 60. On 360 by 740 with six tries,
  // width gives 296 / 5 = 59.2 and height 340 / 6 - 7 = 49.7, so they are 49.
  const size = Math.floor(Math.max(38, Math.min(60, (width - 64) / LENGTH, (height - 400) / SHABD_TRIES - 7)));

  // Called by the last timer of enter. It takes the list as an argument because the guesses in its
  // closure lack the final one.
  const finish = (all: readonly string[]) => {
    const solved = all.at(-1) === answer;
    // The letters hop before the page turns.
    later(() => setEnded(true), calm ? 0 : SEEN_MS);
    if (solved) {
      juice.win();
      celebrate({ emojis: ['🎉', '🪔', '✨', '🥭'] });
    } else juice.lose();
    // Practice, or a session that has changed during the turn, gets the celebration but no entry
    // and no progress report.
    if (practice || !isMine()) return;
    const after = finishDay({ game: GAME, buckets: BUCKETS, day, won: solved, bucket: solved ? all.length - 1 : SHABD_TRIES, rounds: all.length });
    setStats(after);
    const run = puzzleLiveStreak(after, day);
    // A streak of one is just today's win, so the sound waits for two or more.
    if (solved && run > 1) later(() => sfx.play('streak'), 900);
    // With six tries, a solve on the third guess scores 7 - 3 = 4. The perfect flag needs at most
    // two guesses and no hint.
    reportProgress({
      game: GAME,
      score: solved ? SHABD_TRIES + 1 - all.length : 0,
      won: solved,
      perfect: solved && all.length <= 2 && hints.length === 0,
      streak: run,
      bestKey: GAME,
    });
  };
  const enter = () => {
    if (over || turning) return;
    // The word list is asked once all five letters are there. Either refusal leaves the letters in
    // the row, to be corrected.
    const error = typed.length < LENGTH ? `Need ${LENGTH} letters` : isValidWord(typed) ? null : 'Not in word list';
    if (error) {
      haptic.error();
      sfx.play('buzz');
      shaking.shake(10);
      say(error);
      return;
    }
    const all = [...guesses, typed];
    setGuesses(all);
    setTyped('');
    setTurning(true);
    // Written before the row turns, so a guess can't be taken back by closing the app after seeing
    // its marks.
    if (!practice && isMine()) writeJson(dayKey, all);
    // Five tiles take 5 * 220 + 400 = 1500 ms, calm mode 300. The next guess has to wait that
    // long.
    const turned = calm ? 300 : LENGTH * TURN_MS + 400;
    for (let i = 0; i < LENGTH; i += 1) later(() => sfx.play('flip', 0.7), calm ? 0 : i * TURN_MS + 120);
    const last = typed === answer || all.length >= SHABD_TRIES;
    const hits = scoreGuess(typed, answer).filter((mark) => mark === 'hit').length;
    if (!last) {
      haptic.tap();
      // Plays shortly before the row is done: at 1300 ms, or 100 in calm mode. Four letters in
      // place earn the reveal sound.
      later(() => sfx.play(hits >= LENGTH - 1 ? 'reveal' : hits > 0 ? 'correct' : 'wrong', 0.6), turned - 200);
    }
    // Ends the lock and, after a last guess, starts the finish; over then blocks further input.
    later(() => {
      setTurning(false);
      if (last) finish(all);
    }, turned);
  };
  const hint = () => {
    // Repeats the conditions of the button and adds over and turning, which the button's disabled
    // state doesn't cover.
    if (place < 0 || hintsLeft <= 0 || over || turning) return;
    const next = [...hints, place];
    setHints(next);
    if (!practice && isMine()) writeJson(hintsKey, next);
    sfx.play('reveal');
    haptic.tap();
    // Places count from 0, but the player is told them from 1.
    say(`Letter ${place + 1} is ${answer[place]}`);
  };

  // Shared by the board and the small copy on the result page. Past guesses have marks, the
  // current row shows what is typed, and later rows are blank.
  const row = (index: number, tile: number) => {
    const guess = guesses[index];
    // Once the round is over no row is current, so none shows typed letters or shakes.
    const current = index === guesses.length && !over;
    const letters = guess ?? (current ? typed : '');
    const marks = guess === undefined ? [] : scoreGuess(guess, answer);
    return (
      <Animated.View
        key={index}
        accessible={letters !== ''}
        accessibilityLabel={guess ? guess.split('').map((letter, i) => `${letter} ${SAID[marks[i]!]}`).join(', ') : letters}
        style={[styles.row, current && shaking.style]}
      >
        {Array.from({ length: LENGTH }, (_, i) => (
          <LetterTile key={i} ch={letters[i] ?? ''} mark={marks[i]} index={i} size={tile} next={current && i === typed.length} win={guess === answer} />
        ))}
      </Animated.View>
    );
  };

  if (ended) {
    const used = hints.length > 0 ? `with ${hints.length} ${hints.length === 1 ? 'hint' : 'hints'} 💡` : '';
    const headline = practice ? (won ? `Got it in ${guesses.length}! 🎉` : `It was ${answer}`) : won ? `Solved in ${guesses.length}/${SHABD_TRIES}` : 'So close!';
    // The answer is given here for a lost daily; a lost practice round names it in the headline.
    const line = won ? used : practice ? '' : `Answer: ${answer}`;
    return (
      <PuzzleResult
        game={GAME}
        day={practice ? null : day}
        won={won}
        headline={headline}
        share={gridShare(gameTitle(GAME), practice ? null : day, guesses, answer, won, SHABD_TRIES, hints.length)}
        stats={stats}
        detail={
          <View style={styles.detail}>
            {line !== '' && <Text style={styles.answer}>{line}</Text>}
            {showBoard && guesses.map((_, index) => row(index, 26))}
          </View>
        }
        onPractice={onPractice}
        practiceLabel="Next one"
        onToday={onToday}
        extra={[{ icon: 'eye', label: showBoard ? 'Hide board' : 'See board', a11y: 'Show or hide your guesses', on: () => setShowBoard(!showBoard) }]}
      />
    );
  }
  // Hinted letters in their places, blanks elsewhere: places 0 and 2 of CHAAT give C _ A _ _.
  const known = answer.split('').map((letter, i) => (hints.includes(i) ? letter : '_')).join(' ');
  return (
    <PuzzleShell game={GAME} day={practice ? null : day} streak={streak} tint="#FFF8E6" onHelp={howTo.show} onBack={() => leave()}>
      <ScrollView contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        {hints.length > 0 && (
          <Text {...fitOne()} accessibilityLabel={`Known letters: ${known}`} style={styles.known}>
            💡 {known}
          </Text>
        )}
        {Array.from({ length: SHABD_TRIES }, (_, index) => row(index, size))}
      </ScrollView>
      <View style={styles.dock}>
        <HintButton label={`Reveal a letter (${hintsLeft} left)`} disabled={hintsLeft <= 0 || place < 0} accent={ACCENT} onPress={hint} />
        <LetterKeys
          states={keyStates(turning ? guesses.slice(0, -1) : guesses, answer)}
          onKey={(letter) => {
            if (over || turning) return;
            sfx.play('tap', 0.5);
            // Uses the latest text, so two quick presses both count, and a sixth letter is
            // dropped.
            setTyped((text) => (text.length < LENGTH ? text + letter : text));
          }}
          onDelete={() => setTyped((text) => text.slice(0, -1))}
          onEnter={enter}
        />
        <Text {...fitLines(1, 0.7)} style={styles.legend}>
          {practice ? 'Practice never touches your streak.' : 'A hint costs the clean-solve bonus.'}
        </Text>
      </View>
      {notice}
      {howTo.open && <HowToCard title={gameTitle(GAME)} rows={STEPS} accent={ACCENT} example={<Example />} foot="The same word for everybody today." onClose={howTo.close} />}
    </PuzzleShell>
  );
}

/**
 * A fixed picture for the rules: its marks are set by hand and not scored, and the letters without
 * a mark are not mentioned.
 */
function Example() {
  const { textBody } = useColors();
  return (
    <View accessible accessibilityLabel="In CHAAT the C is right, and an A is somewhere else" style={styles.detail}>
      <View style={styles.row}>
        {'CHAAT'.split('').map((letter, i) => (
          <LetterTile key={i} ch={letter} mark={i === 0 ? 'hit' : i === 2 ? 'near' : undefined} index={0} size={36} />
        ))}
      </View>
      <Text style={[styles.caption, { color: textBody }]}>C is right. A is somewhere else.</Text>
    </View>
  );
}

/**
 * The gap of 7 in a row takes 28 across five tiles, out of the 64 that size holds back from the
 * width; a wider gap needs more held back.
 */
const styles = StyleSheet.create({
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 6, paddingVertical: 6 },
  row: { flexDirection: 'row', gap: 7 },
  known: { fontFamily: F.black, fontSize: 17, lineHeight: 22, letterSpacing: 2, color: C.ink },
  dock: { gap: 8, paddingTop: 8, paddingHorizontal: 5, paddingBottom: 6, borderTopLeftRadius: 22, borderTopRightRadius: 22, backgroundColor: '#F3E3BA' },
  legend: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, textAlign: 'center', color: '#5F4A17' },
  detail: { alignItems: 'center', gap: 4 },
  answer: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: C.white },
  caption: { fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
});
