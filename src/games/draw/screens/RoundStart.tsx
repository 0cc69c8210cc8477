import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G, GT } from '@/games/rooms/lobby/gameLook';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { SecondsLeft } from '../../rooms/stage/useSecondsLeft';
import { photoOf } from '../../tabletop/photoOf';
import type { DrawView } from '../drawView';

interface RoundStartProps {
  match: DrawView;
  me: string;
  nameOf: (id: string) => string;
  pById: (id: string) => TabletopPlayer | undefined;
  seatColor: (id: string) => string;
  offset: number;
}

/** Tells everybody what they do next. */
export function RoundStart({ match: { drawerId, word, endsAt }, me, nameOf, pById, seatColor, offset }: RoundStartProps) {
  const drawer = pById(drawerId);
  const draws = drawerId === me;
  return (
    <Animated.View entering={FadeIn.duration(200)} aria-live="polite" style={styles.overlay}>
      <Text style={styles.next}>Next Round!</Text>
      <Text style={[GT.title, styles.turn]}>
        Now you are <Text style={draws ? styles.draw : styles.guess}>{draws ? 'DRAWING' : pById(me) ? 'GUESSING' : 'WATCHING'}</Text>
      </Text>
      <GameAvatar
        id={drawerId}
        mascot={drawer?.mascot ?? '03-grinning'}
        photo={drawer && photoOf(drawer)}
        size={64}
        color={seatColor(drawerId)}
        active
      />
      <Text style={GT.body}>
        {nameOf(drawerId)} {draws ? 'draw' : 'draws'} ✏️
      </Text>
      {draws && word !== '' && (
        <Text {...fitLines(2, 0.6)} style={styles.word}>
          {word}
        </Text>
      )}
      <SecondsLeft endsAt={endsAt} offset={offset}>
        {(seconds) => <Text style={styles.soon}>Starting in {Math.max(1, seconds)}</Text>}
      </SecondsLeft>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, zIndex: 4, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24, backgroundColor: 'rgba(10,18,21,0.94)' },
  next: { fontFamily: F.heavy, fontSize: 15, color: G.muted },
  turn: { textAlign: 'center' },
  draw: { color: G.gold },
  guess: { color: G.cyan },
  word: { ...GT.displayL, lineHeight: 42, textAlign: 'center' },
  soon: { fontFamily: F.heavy, fontSize: 16, fontVariant: ['tabular-nums'], color: G.muted },
});
