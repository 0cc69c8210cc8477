/*
 * Explains the game before the first board with a picture and three steps. The picture is a still
 * board, made of a real `SolvedBar` and plain views in place of tiles, so nothing in it reacts to
 * a tap. The one control is the button that calls `onStart`, with which the board leaves its
 * learning state.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import type { JodiGroup } from './jodiRules';
import { SolvedBar } from './SolvedBar';

/**
 * Has the shape of a puzzle's group, so the bar that shows found groups in play can draw it too.
 */
const FOUND: JodiGroup = { title: 'With chai', words: ['Samosa', 'Biscuit', 'Pakora', 'Gossip'], level: 0 };
/**
 * The first row is drawn as picked and the second as untouched, so their order matters: four
 * vehicles that belong together, ready to submit. The first word of each row is its key and must
 * differ from the other's.
 */
const ROWS = [
  ['Auto', 'Metro', 'Scooty', 'Bus'],
  ['Mango', 'Holi', 'Sitar', 'Kabaddi'],
] as const;
/**
 * The number in each disc comes from the position here, so a step that is moved is renumbered by
 * itself.
 */
const STEPS = ['Tap 4 words that belong together', 'Hit Submit. Find all 4 groups', '4 mistakes and you are out'] as const;

/** What a board looks like halfway, and the three rules. */
export function JodiStart({ onStart }: { onStart: () => void }) {
  const styles = useStyles();
  // A tenth of the window's height, kept between 64 and 96: a window of 800 gives 80, one of 600
  // gives 64 instead of 60, and one of 1000 gives 96 instead of 100.
  const height = Math.min(96, Math.max(64, 0.1 * useWindowDimensions().height));
  return (
    <View style={styles.page}>
      <View style={styles.board} {...HIDDEN_ART}>
        <SolvedBar group={FOUND} />
        {ROWS.map((words, row) => (
          <View key={words[0]} style={styles.row}>
            {words.map((word) => (
              <View key={word} style={[styles.tile, { height }, row === 0 && styles.picked]}>
                <Text allowFontScaling={false} numberOfLines={1} style={[styles.word, row === 0 && styles.pickedWord]}>
                  {word}
                </Text>
              </View>
            ))}
          </View>
        ))}
      </View>
      <View style={styles.steps}>
        {STEPS.map((step, i) => (
          <View key={step} style={styles.step}>
            <View style={styles.disc}>
              <Text allowFontScaling={false} style={styles.number}>
                {i + 1}
              </Text>
            </View>
            <Text {...dense} style={styles.text}>
              {step}
            </Text>
          </View>
        ))}
      </View>
      <Button3D label="Let's go" size="lg" onPress={onStart} />
    </View>
  );
}

/**
 * The board takes the spare height, which leaves the steps and the button at the bottom of a tall
 * screen. A picked tile swaps text and background colours and rises by 3, so it stands out in
 * light and dark themes alike. The disc has a fixed size, which is why its number doesn't scale
 * with the system font.
 */
const useStyles = makeStyles((c) => ({
  page: { flexGrow: 1, justifyContent: 'space-between', gap: 20 },
  board: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 10, transform: [{ rotate: '-2deg' }] },
  row: { flexDirection: 'row', gap: 7 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: c.borderStrong,
    backgroundColor: c.surface,
  },
  picked: { borderColor: c.text, backgroundColor: c.text, transform: [{ translateY: -3 }] },
  word: { fontFamily: F.black, fontSize: 13, color: c.text },
  pickedWord: { color: c.bg },
  steps: { gap: 12, padding: 16, borderRadius: radius.xl, backgroundColor: c.surface },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textBody },
  disc: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: C.yellow },
  number: { fontFamily: F.black, fontSize: 14, color: C.ink },
}));
