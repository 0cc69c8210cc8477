/*
 * Shows one puzzle in one of three states: the introduction while the player is learning, the
 * board in play, or the result. `useJodiBoard` holds the state and the moves; this component
 * derives from it which groups are found and which tiles are left, and hands taps and buttons back
 * to it. Found groups move out of the grid into bars above it. The callbacks for practice and for
 * today's board are passed on to the result.
 */
import { ScrollView, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Burst } from '@/motion/feedback/Burst';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { dense } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { makeStyles } from '@/ui/theme';
import { C, F } from '@/ui/tokens';
import { JODI_COLORS } from './jodiColors';
import { JodiResult } from './JodiResult';
import { jodiNumber } from './jodiRules';
import { JodiStart } from './JodiStart';
import { LifeDots } from './LifeDots';
import { BAR, SolvedBar } from './SolvedBar';
import { Tile } from './Tile';
import { useJodiBoard } from './useJodiBoard';

/**
 * The parent keys the board by seed or day, so a change of puzzle mounts a new board with fresh
 * state.
 */
interface JodiBoardProps {
  /** The seed of a practice board; null is today's. */
  practice: number | null;
  onPractice: () => void;
  onDaily: () => void;
}

export function JodiBoard({ practice, onPractice, onDaily }: JodiBoardProps) {
  const styles = useStyles();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const board = useJodiBoard(practice);
  // Compared with null and not by truth, so that a seed of 0 would still be a practice board.
  const practising = practice !== null;
  // The number of picks steers the buttons: Clear is closed at 0, and Submit opens at exactly 4
  // while the board isn't over.
  const { puzzle, picks } = board;
  // Neither the introduction nor the result counts as playing. The call has to stay above the
  // early return, since React needs the same hooks in the same order on every render.
  usePlayedNow(!board.atResult && !board.learning);
  if (board.atResult) return <JodiResult {...{ board, practising, onPractice, onDaily }} />;

  // Bars appear in the order of `solved`, not in that of the puzzle. The lookup is by title, so
  // titles must be unique within a puzzle, and every solved title must be one of its groups.
  const found = board.state.solved.map((title) => puzzle.groups.find((group) => group.title === title)!);
  // Found words stay in `board.tiles` and are filtered out when the grid is drawn, which keeps the
  // order of the others. A word is matched by its text and is also the key of its tile, so no word
  // may stand in two groups.
  const hidden = new Set(found.flatMap(({ words }) => words));
  // Before the first find there is no last group, and level 0 stands in for it. After that the
  // burst takes the colour of the group found last, and its trigger is the number found.
  const newest = JODI_COLORS[found.at(-1)?.level ?? 0]!;
  return (
    <FocusScreen style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.column, { paddingTop: top, paddingBottom: bottom + 16 }]}>
        {board.learning ? (
          <JodiStart onStart={board.begin} />
        ) : (
          <>
            <View style={styles.status}>
              <Text {...dense} style={styles.number}>
                {practising ? '♾️ Practice' : `#${jodiNumber(board.day)}`}
              </Text>
              {!practising && (
                <Text {...dense} style={styles.streak}>
                  🔥 {board.streak} streak
                </Text>
              )}
              <LifeDots mistakes={board.state.mistakes} />
            </View>
            <View style={styles.found}>
              {found.map((group) => (
                <SolvedBar key={group.title} group={group} />
              ))}
              <View style={styles.newest}>
                <Burst trigger={found.length} count={14} radius={110} colors={[newest, C.white, C.ink]} />
              </View>
            </View>
            <Animated.View style={[styles.grid, board.shaking]}>
              {board.tiles
                .filter((word) => !hidden.has(word))
                .map((word) => (
                  <Tile key={word} word={word} picked={picks.includes(word)} onTap={board.tap} />
                ))}
            </Animated.View>
            <View style={styles.buttons}>
              <Button3D label="Shuffle" tone="white" size="sm" disabled={board.over} onPress={board.shuffle} style={styles.button} />
              <Button3D label="Clear" tone="white" size="sm" disabled={picks.length === 0} onPress={board.clear} style={styles.button} />
              <Button3D
                label={`Submit ${picks.length}/4`}
                size="sm"
                disabled={picks.length !== 4 || board.over}
                onPress={board.submit}
                style={styles.submit}
              />
            </View>
          </>
        )}
      </ScrollView>
      <GlassHeader title="Jodi" subtitle={practising ? 'Practice board' : 'Daily groups puzzle'} />
    </FocusScreen>
  );
}

/**
 * `newest` lies over the bottom of the `found` column at the height of one bar, so the burst
 * starts from the bar added last. It lets touches through, and `found` is raised above the grid so
 * that the particles aren't hidden behind tiles. In the button row Submit gets 1.5 parts of 3.5,
 * the other two one part each.
 */
const useStyles = makeStyles((c) => ({
  screen: { backgroundColor: c.bg },
  column: { flexGrow: 1, justifyContent: 'center', gap: 12, width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 14 },
  status: { minHeight: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  number: { fontFamily: F.display, fontSize: 19, color: c.text },
  streak: { fontFamily: F.heavy, fontSize: 14.5, color: c.textBody },
  found: { gap: 8, zIndex: 2 },
  newest: { position: 'absolute', left: 0, right: 0, bottom: 0, height: BAR, pointerEvents: 'none' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 4 },
  button: { flex: 1 },
  submit: { flex: 1.5 },
}));
