import { StyleSheet, Text, View } from 'react-native';
import { unitFor } from '@/core/play/pointsText';
import { letterLines } from '@/games/ink/letterLines';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { SecondsLeft } from '../../rooms/stage/useSecondsLeft';

interface WordBarProps {
  /** The round and one's part in it. */
  status: string;
  word: string;
  mask: string;
  endsAt: number;
  offset: number;
  /** The clock stands still between the rounds. */
  running: boolean;
}

const LARGEST = 21;
/** So large may the lines be that all of them fit a small phone: this, shared by their number. */
const ROOM = 540;

/** How many letters each word has, for ears. */
const spelled = (mask: string) =>
  `The word has ${mask.split('   ').map((part) => part.replace(/[^_]/g, '').length).join(' and ')} letters`;

/** The secret word, or a line for each of its letters. */
export function WordBar({ status, word, mask, endsAt, offset, running }: WordBarProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.words}>
        <Text {...fitOne(0.8)} style={styles.status}>
          {status}
        </Text>
        <Text
          {...fitOne(0.5)}
          allowFontScaling={!!word}
          aria-label={word ? undefined : spelled(mask)}
          style={[styles.word, !word && [styles.mask, { fontSize: Math.min(LARGEST, ROOM / mask.length) }]]}
        >
          {word || letterLines(mask)}
        </Text>
      </View>
      {running && (
        <SecondsLeft endsAt={endsAt} offset={offset}>
          {(seconds) => (
            <Text maxFontSizeMultiplier={1.1} aria-label={`${seconds} ${unitFor(seconds, 'seconds')} left`} style={[styles.seconds, seconds <= 10 && styles.late]}>
              {seconds}
            </Text>
          )}
        </SecondsLeft>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 8,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 14,
    borderBottomWidth: 4,
    borderColor: '#DCC79A',
    backgroundColor: '#FFF4DC',
  },
  words: { flex: 1, minWidth: 0 },
  status: { fontFamily: F.heavy, fontSize: 11, lineHeight: 14, color: '#7A5326' },
  word: { fontFamily: F.display, fontSize: LARGEST, lineHeight: 26, letterSpacing: -0.2, color: '#0E1A1F' },
  mask: { letterSpacing: 1 },
  seconds: { minWidth: 34, fontFamily: F.display, fontSize: 24, lineHeight: 30, textAlign: 'right', fontVariant: ['tabular-nums'], color: '#8A4A0B' },
  late: { color: '#C81E1E' },
});
