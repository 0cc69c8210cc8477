/*
 * Shows the end of a solo round: the score, the hidden answers with the found ones lit, and what
 * can be shared. The old best is read once when the component mounts and stays fixed, while
 * effects store a better score and award XP after the commit. A new round therefore needs a new
 * mount to compare with the right best.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ResultShare } from '@/games/results/resultRecord';
import { ResultScreen } from '@/games/results/ResultScreen';
import { awardXp } from '@/games/minigames/progress';
import type { SeedList } from '@/games/top-ten/topTenSeed';
import { C, F } from '@/ui/tokens';
import { bestSolo, keepBest } from './soloLists';

interface SoloResultProps {
  list: SeedList;
  daily: boolean;
  found: readonly number[];
  score: number;
  busy: boolean;
  onAgain: () => void;
  onMenu: () => void;
}

/**
 * Checked from the top down: 10 is a cleared board, 6 to 9 the second line, 3 to 5 the third, and
 * 0 to 2 the last.
 */
const headlineOf = (found: number) => {
  if (found === 10) return 'Board cleared! 🧹';
  if (found >= 6) return 'Dimaag full charge 🔋';
  return found >= 3 ? 'The rest was on your tongue' : 'Those ten were hiding well';
};

/** How the round went, with all that was hidden. */
export function SoloResult({ list, daily, found, score, busy, onAgain, onMenu }: SoloResultProps) {
  // Passed as a function, so storage is read on mount and not at each render.
  const [best] = useState(bestSolo);
  // Storing has to wait for the effect. If it happened while drawing, a render that React discards
  // and repeats would read the new score back as the old best, and the new best would be lost.
  useEffect(() => {
    if (score > best) keepBest(score);
  }, [score, best]);
  // A round without a single find earns no XP. As a boolean it also keeps the effect from running
  // again when `found` is merely another array.
  const played = found.length > 0;
  useEffect(() => {
    if (played) void awardXp('party-topten', 1);
  }, [played]);
  // With a best of 40, a score of 60 is a new best and 40 is not. With no best yet, 60 is stored
  // but not announced as one.
  const isBest = score > best && best > 0;
  const headline = headlineOf(found.length);
  const share: ResultShare = {
    gameId: 'party-topten',
    gameName: 'Top Ten',
    emoji: '🔟',
    score,
    best,
    newBest: isBest,
    headline,
    text: `🔟 Top Ten${daily ? ' of the day' : ''}: ${list.prompt}\n${list.answers.map((_, i) => (found.includes(i) ? '🟩' : '⬜')).join('')} ${score} points`,
  };
  return (
    <ResultScreen
      hero={{
        share,
        accent: C.yellow,
        kicker: daily ? 'TOP TEN · TODAY' : 'TOP TEN · 60 SECONDS',
        value: score,
        valueLabel: 'POINTS',
        outcome: found.length >= 3 ? 'win' : 'lose',
        emoji: '🔟',
        headline,
        sub: list.prompt,
        stats: [
          { label: 'Found', value: `${found.length}/${list.answers.length}`, icon: 'check' },
          { label: 'Best', value: Math.max(best, score), icon: 'trophy' },
        ],
        children: (
          <View style={styles.answers}>
            {list.answers.map(({ answer }, i) => (
              <Text key={answer} numberOfLines={1} style={[styles.answer, found.includes(i) && styles.found]}>
                {i + 1}. {answer}
              </Text>
            ))}
          </View>
        ),
      }}
      actions={{
        social: false,
        onPlayAgain: onAgain,
        playLabel: 'Next list',
        playDisabled: busy,
        extra: [{ icon: 'game', label: 'Categories', a11y: 'Choose another category', on: onMenu }],
      }}
    />
  );
}

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch', rowGap: 2 },
  answer: { width: '50%', paddingRight: 8, fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: 'rgba(255,255,255,0.72)' },
  found: { fontFamily: F.black, color: '#A5ED6E' },
});
