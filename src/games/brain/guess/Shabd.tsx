/*
 * Chooses the word for a round and leaves the playing to GridGame. With no practice seed the word
 * follows from the day, otherwise from the seed. The key changes with either, so GridGame mounts
 * afresh and its guesses, hints and timing start over for the new word.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { LetterTile } from '../../puzzles/LetterTile';
import { puzzleDay } from '../../puzzles/seeded';
import { practiceSeed } from '../frame/brainSeeds';
import { GridGame } from './GridGame';
import { isValidWord, SHABD_MAX_HINTS, SHABD_TRIES, shabdAnswer, shabdPracticeAnswer } from './guessWords';

const WIN = ['🎉', '🪔', '✨', '🥭'];
const STEPS = [
  { icon: '🔠', text: 'Guess the secret 5-letter word in 6 tries.' },
  { icon: '🟩', text: 'Green = right letter, right spot. Yellow = in the word, wrong spot. Grey = not in it.' },
  { icon: '💡', text: 'Stuck? A hint reveals a letter (it shows in your share). After the daily, play unlimited practice.' },
];
/** Five letters: one word a day for everybody, and as many besides as one likes. */
export function Shabd() {
  // It holds past midnight: the guesses belong to the word that they were made for.
  const [day, setDay] = useState(puzzleDay);
  // Null stands for the daily word. The test has to be against null, since practiceSeed may return
  // 0.
  const [practice, setPractice] = useState<number | null>(null);
  const today = shabdAnswer(day);
  const drawn = practice === null ? today : shabdPracticeAnswer(practice);
  // If the seed draws today's word, the next seed is used instead, so practice moves off the daily
  // answer.
  const answer = practice !== null && drawn === today ? shabdPracticeAnswer(practice + 1) : drawn;
  return (
    <GridGame
      key={practice ?? `daily ${day}`}
      game="shabd"
      tries={SHABD_TRIES}
      maxHints={SHABD_MAX_HINTS}
      validate={(guess) => (isValidWord(guess) ? null : 'Not in word list')}
      winEmojis={WIN}
      steps={STEPS}
      example={<Example />}
      day={day}
      practice={practice !== null}
      answer={answer}
      onPractice={() => setPractice(practiceSeed())}
      onToday={() => {
        // The day is read again here, so returning after midnight opens the new day's word. On the
        // same day the stored guesses bring back that round.
        setDay(puzzleDay());
        setPractice(null);
      }}
    />
  );
}

/**
 * Marks just the two letters that the caption speaks of: the C at 0 and the second A, at 2.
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 7 },
  detail: { alignItems: 'center', gap: 4 },
  caption: { fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
});
