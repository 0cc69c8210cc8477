/*
 * Plays a round of finding a hidden answer, a word or a code, and then shows the result. A typed
 * guess goes through enter into the list of guesses, its row turns for a fixed time, and after the
 * last guess finish rewards the player and brings up the result page. A daily round keeps guesses
 * and hints in storage under the key of its day and resumes from them, while a practice round
 * lives in state alone. The board is worked out from guesses and answer on each render; turning
 * and ended hold back input, key colours and the result until the animation has run.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { texts } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { readJson, writeJson } from '@/core/storedJson';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useLater } from '@/motion/useLater';
import { useShake } from '@/motion/useShake';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { gameTitle } from '../../catalogue/gameTitle';
import { reportProgress } from '../../minigames/progress';
import { finishDay, loadStats, progressKey } from '../../puzzles/finishDay';
import { HintButton } from '../../puzzles/frame/HintButton';
import { HowTo, type HowToRow } from '../../puzzles/frame/HowTo';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';
import { useNotice } from '../../puzzles/frame/useNotice';
import { hintPlace, keyStates, scoreGuess } from '../../puzzles/letterMarks';
import { LetterKeys, QWERTY } from '../../puzzles/LetterKeys';
import { LetterRow } from '../../puzzles/LetterRow';
import { mastermindClue } from '../../puzzles/logicLock';
import { puzzleLiveStreak, type PuzzleStats } from '../../puzzles/puzzleStats';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { ResultPanel } from '../frame/ResultPanel';
import { PuzzleShell } from '../frame/PuzzleShell';
import { usePuzzleHowTo } from '../frame/usePuzzleHowTo';
import { gridShare, pegShare } from './guessWords';

/**
 * Time between the flip sounds of neighbouring tiles. A row of five is given 5 * 220 + 400 = 1500
 * ms before the next guess is taken.
 */
const TURN_MS = 220;
const SEEN_MS = 900;
const ACCENT = '#FFB020';

interface GridGameProps {
  /** Its id in the catalogue. */
  game: string;
  day: number;
  practice: boolean;
  /**
   * Its length sets the number of tiles in a row, and its signs have to be on the keyboard given
   * by rows, or it can't be typed.
   */
  answer: string;
  tries: number;
  /** Letters that may be revealed. */
  maxHints?: number;
  /** Of the keyboard. */
  rows?: readonly string[];
  /** What is wrong with a guess of the right length. */
  validate: (guess: string) => string | null;
  /** With pegs a row only says how many are right, not which. */
  clueMode?: 'tiles' | 'pegs';
  /** What a guess is made of. */
  unit?: string;
  enterLabel?: string;
  winEmojis: readonly string[];
  steps: readonly HowToRow[];
  example: ReactNode;
  onPractice: () => void;
  onToday: () => void;
}

/** Something hidden, found by guesses that are judged sign by sign. */
export function GridGame({ game, day, practice, answer, tries, maxHints = 0, rows = QWERTY, validate, clueMode = 'tiles', unit = 'letters', enterLabel, winEmojis, steps, example, onPractice, onToday }: GridGameProps) {
  const length = answer.length;
  const pegs = clueMode === 'pegs';
  // Guards what comes back from storage: an entry of another length, or with a sign that this
  // keyboard lacks, is dropped.
  const isGuess = (text: string) => text.length === length && text.split('').every((sign) => rows.some((row) => row.includes(sign)));
  const calm = useCalm();
  const { width, height } = useWindowDimensions();
  const dayKey = progressKey(game, day);
  const hintsKey = `${dayKey}.hints`;
  // The check is made once, at mount, and asked again before each write, because a guess may end
  // in another session than the one it began in.
  const [isMine] = useState(sameSession);
  // Storage is read at mount and not again, so the parent has to give a new key when day, practice
  // or answer changes. Otherwise the old guesses would be judged against the new answer.
  const [guesses, setGuesses] = useState(() => (practice ? [] : texts(readJson(dayKey)).filter(isGuess).slice(0, tries)));
  // Places count from 0. Anything but a whole number inside the answer is dropped, since it would
  // be used as an index.
  const [hints, setHints] = useState<number[]>(() => {
    const stored = practice ? [] : readJson(hintsKey);
    return Array.isArray(stored) ? stored.filter((place) => Number.isInteger(place) && place >= 0 && place < length) : [];
  });
  // One bucket for each possible number of guesses and one for a miss: with 6 tries, 0 to 5 are
  // solves and 6 is the miss.
  const buckets = tries + 1;
  const won = guesses.at(-1) === answer;
  const over = won || guesses.length >= tries;
  const [stats, setStats] = useState(() => loadStats(game, buckets));
  // A finished day opens on its result at once. In a live round this turns true later than over,
  // so that the last row can be seen.
  const [ended, setEnded] = useState(over);
  // True while the newest row turns. Typing, entering and hints wait for it, and the key colours
  // leave that row out so they don't give its marks away early.
  const [turning, setTurning] = useState(false);
  const [typed, setTyped] = useState('');
  const [showBoard, setShowBoard] = useState(false);
  const [notice, say] = useNotice();
  const shaking = useShake();
  const howTo = usePuzzleHowTo(game);
  // Asks for the guard in a begun, unfinished practice round, whose guesses are not stored.
  const leave = useGameExitGuard('fresh', practice && guesses.length > 0 && !over, { leave: toPuzzlesHub });
  const later = useLater();

  const streak = practice ? 0 : puzzleLiveStreak(stats, day);
  // A negative place means that there is nothing to reveal, and disables the hint.
  const place = hintPlace(answer, guesses, hints);
  const hintsLeft = maxHints - hints.length;
  // The smallest of 60, the share of the width and the share of the height, but never under 38;
  // the rows scroll if that is too tall. With pegs, 4 digits and 6 tries on 320 by 740: width
  // gives (320 - 64 - 70) / 4 = 46.5, height gives 390 / 6 - 7 = 58, so the tile is 46.
  const size = Math.floor(Math.max(38, Math.min(60, (width - 64 - (pegs ? 70 : 0)) / length, (height - 350) / tries - 7)));

  // Runs from a timer set in enter, whose closure still holds the guesses from before the last
  // one; that is why the full list is passed in. For practice, after is null and it stops once the
  // win or loss has been shown.
  const finish = (all: readonly string[], after: PuzzleStats | null) => {
    const solved = all.at(-1) === answer;
    // The letters hop before the page turns.
    later(() => setEnded(true), calm ? 0 : SEEN_MS);
    if (solved) {
      juice.win();
      celebrate({ emojis: [...winEmojis] });
    } else juice.lose();
    if (!after || !isMine()) return;
    setStats(after);
    const run = puzzleLiveStreak(after, day);
    if (solved && run > 1) later(() => sfx.play('streak'), 900);
    // Fewer guesses score higher: with 6 tries, a solve on the second scores 7 - 2 = 5 and a miss
    // 0.
    reportProgress({
      game,
      score: solved ? tries + 1 - all.length : 0,
      won: solved,
      perfect: solved && all.length <= 2 && hints.length === 0,
      streak: run,
      bestKey: game,
    });
  };
  const enter = () => {
    if (over || turning) return;
    // Length is checked first, so validate sees full-length guesses here. A refused guess stays
    // typed and costs no try.
    const error = typed.length < length ? `Need ${length} ${unit}` : validate(typed);
    if (error) {
      haptic.error();
      sfx.play('buzz');
      shaking.shake(10);
      say(error);
      return;
    }
    // Built by hand because guesses keeps its old value until the next render, and the steps below
    // need the new list.
    const all = [...guesses, typed];
    setGuesses(all);
    setTyped('');
    setTurning(true);
    const solved = typed === answer;
    const last = solved || all.length >= tries;
    let after: PuzzleStats | null = null;
    if (!practice && isMine()) {
      writeJson(dayKey, all);
      // At once: the app may be closed while the last row still turns.
      if (last) after = finishDay({ game, buckets, day, won: solved, bucket: solved ? all.length - 1 : tries, rounds: all.length });
    }
    // All timers below are measured from this moment, and turned is when the row counts as
    // finished.
    const turned = calm ? 300 : length * TURN_MS + 400;
    // In calm mode the whole row turns at once.
    for (let i = 0; i < (calm ? 1 : length); i += 1) later(() => sfx.play('flip', 0.7), calm ? 0 : i * TURN_MS + 120);
    const hits = scoreGuess(typed, answer).filter((mark) => mark === 'hit').length;
    // The sound tells how close the guess was, 200 ms before the row is done. Of five letters,
    // four in place give reveal, one to three give correct and none gives wrong.
    if (!last) {
      haptic.tap();
      later(() => sfx.play(hits >= length - 1 ? 'reveal' : hits > 0 ? 'correct' : 'wrong', 0.6), turned - 200);
    }
    // Input is freed first; after the last guess over keeps it shut.
    later(() => {
      setTurning(false);
      if (last) finish(all, after);
    }, turned);
  };
  const hint = () => {
    if (place < 0 || hintsLeft <= 0 || over || turning) return;
    const next = [...hints, place];
    setHints(next);
    // Stored at once, so that leaving and coming back doesn't give the hint back.
    if (!practice && isMine()) writeJson(hintsKey, next);
    sfx.play('reveal');
    haptic.tap();
    say(`Letter ${place + 1} is ${answer[place]}`);
  };

  // Draws a past guess, the row being typed or an empty one. The result page uses it too, with
  // small tiles of 26.
  const row = (index: number, tile: number) => {
    const guess = guesses[index];
    const current = index === guesses.length && !over;
    // Counts are worked out for pegs alone. A guess with neither black nor white shows a dash,
    // while a row not yet played stays blank.
    const clue = pegs && guess !== undefined ? mastermindClue(guess, answer) : null;
    return (
      <LetterRow
        key={index}
        letters={guess ?? (current ? typed : '')}
        length={length}
        size={tile}
        marks={pegs || guess === undefined ? undefined : scoreGuess(guess, answer)}
        current={current}
        won={guess === answer}
        spoken={clue ? `${guess}: ${clue.black} right spot, ${clue.white} wrong spot` : undefined}
        style={current && shaking.style}
      >
        {pegs && (
          <Text allowFontScaling={false} style={styles.pegs}>
            {clue && ('⚫'.repeat(clue.black) + '⚪'.repeat(clue.white) || '—')}
          </Text>
        )}
      </LetterRow>
    );
  };

  if (ended) {
    const used = hints.length > 0 ? `with ${hints.length} ${hints.length === 1 ? 'hint' : 'hints'} 💡` : '';
    const headline = practice ? (won ? `Got it in ${guesses.length}! 🎉` : `It was ${answer}`) : won ? `Solved in ${guesses.length}/${tries}` : 'So close!';
    // A lost daily names the answer here, because its headline doesn't; a lost practice round
    // already has it in the headline.
    const line = won ? used : practice ? '' : `Answer: ${answer}`;
    return (
      <ResultPanel
        game={game}
        day={practice ? null : day}
        won={won}
        headline={headline}
        share={pegs ? pegShare(gameTitle(game), practice ? null : day, guesses, answer, tries) : gridShare(gameTitle(game), practice ? null : day, guesses, answer, won, tries, hints.length)}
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
  // With place 2 revealed in CHAAT this reads _ _ A _ _.
  const known = answer.split('').map((letter, i) => (hints.includes(i) ? letter : '_')).join(' ');
  return (
    <PuzzleShell game={game} day={practice ? null : day} streak={streak} tint="#FFF8E6" onHelp={howTo.show} onBack={() => leave()}>
      <ScrollView contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        {hints.length > 0 && (
          <Text {...fitOne()} accessibilityLabel={`Known letters: ${known}`} style={styles.known}>
            💡 {known}
          </Text>
        )}
        {Array.from({ length: tries }, (_, index) => row(index, size))}
      </ScrollView>
      <View style={styles.dock}>
        {maxHints > 0 && <HintButton label={`Reveal a letter (${hintsLeft} left)`} disabled={hintsLeft <= 0 || place < 0} accent={ACCENT} onPress={hint} />}
        <LetterKeys
          rows={rows}
          enterLabel={enterLabel}
          states={pegs ? {} : keyStates(turning ? guesses.slice(0, -1) : guesses, answer)}
          onKey={(letter) => {
            if (over || turning) return;
            sfx.play('tap', 0.5);
            // The updater form lets quick presses build on each other, and signs beyond the length
            // are ignored.
            setTyped((text) => (text.length < length ? text + letter : text));
          }}
          onDelete={() => setTyped((text) => text.slice(0, -1))}
          onEnter={enter}
        />
        <Text {...fitLines(1, 0.7)} style={styles.legend}>
          {practice ? 'Practice never touches your streak.' : maxHints > 0 ? 'A hint costs the clean-solve bonus.' : ''}
        </Text>
      </View>
      {notice}
      {howTo.open && <HowTo title={gameTitle(game)} rows={steps} accent={ACCENT} example={example} foot="The same one for everybody today." onClose={howTo.close} />}
    </PuzzleShell>
  );
}

/**
 * The pegs column is 70 wide, the same 70 that size takes off the width before dividing it among
 * the tiles, so the two change together.
 */
const styles = StyleSheet.create({
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 6, paddingVertical: 6 },
  known: { fontFamily: F.black, fontSize: 17, lineHeight: 22, letterSpacing: 2, color: C.ink },
  dock: { gap: 8, paddingTop: 8, paddingHorizontal: 5, paddingBottom: 6, borderTopLeftRadius: 22, borderTopRightRadius: 22, backgroundColor: '#F3E3BA' },
  legend: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, textAlign: 'center', color: '#5F4A17' },
  detail: { alignItems: 'center', gap: 4 },
  pegs: { width: 70, alignSelf: 'center', fontSize: 13, lineHeight: 18, color: C.ink },
  answer: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: C.white },
});
