import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { G, GR, GT } from '@/games/rooms/lobby/gameLook';
import { useCalm } from '@/ui/calm';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import type { RoundWin } from './drawCues';

interface RoundEndProps {
  word: string;
  /** One's own. */
  win: RoundWin | null;
  /** Whoever had it first. */
  by: string | undefined;
  nameOf: (id: string) => string;
}

/** The word, and what it brought. The drawing above it stays for a last laugh. */
export function RoundEnd({ word, win, by, nameOf }: RoundEndProps) {
  const calm = useCalm();
  return (
    <Animated.View entering={(calm ? FadeIn : FadeInDown).duration(220)} aria-live="polite" style={styles.card}>
      {win ? (
        <>
          <Text style={styles.correct}>CORRECT!</Text>
          <Text {...fitLines(2, 0.6)} style={styles.word}>
            {word || win.word}
          </Text>
          <Text style={styles.points}>+{win.base} Base</Text>
          {win.speed !== 0 && <Text style={styles.points}>+{win.speed} Speed bonus</Text>}
          {win.streak !== 0 && <Text style={styles.points}>+{win.streak} Streak bonus</Text>}
        </>
      ) : (
        <>
          <Text style={GT.title}>{by ? `${nameOf(by)} got it!` : "Time's up! ⏰"}</Text>
          <Text style={styles.was}>The word was</Text>
          <Text {...fitLines(2, 0.6)} style={styles.word}>
            {word || '…'}
          </Text>
        </>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: 164,
    padding: 16,
    borderTopLeftRadius: GR.sheet,
    borderTopRightRadius: GR.sheet,
    borderTopWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
    backgroundColor: '#16252C',
  },
  correct: { ...GT.displayL, fontSize: 42, color: G.gold },
  word: { ...GT.displayL, lineHeight: 42, textAlign: 'center' },
  was: { fontFamily: F.heavy, fontSize: 15, color: G.muted },
  points: { fontFamily: F.heavy, fontSize: 17, color: G.text },
});
