import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { webLink } from '@/nav/links';
import { shareText } from '@/platform/share';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { RoomHead } from '../rooms/lobby/RoomHead';
import { BoxBoard, type BoxGeometry } from './BoxBoard';
import { BOX_COLORS } from './boxColors';
import { boxSizeLabel, dimsOf, nextBoxSize } from './boxGrid';
import { boxesLink, boxesShareText } from './boxLink';
import { saveSize } from './boxRecords';
import { boxWinner } from './boxRules';
import { rememberSeat } from './linkSeats';
import { type BoxSetup, useBoxMatch } from './useBoxMatch';

interface BoxFightMatchProps {
  setup: BoxSetup;
  onLeave: () => void;
}

function soloGeometry(n: number, { width, height }: { width: number; height: number }): BoxGeometry {
  const { cols, rows } = dimsOf(n);
  const pad = 20;
  return { gap: Math.floor(Math.min((width - 2 * pad) / cols, (height - 2 * pad) / rows)), pad, dot: 14, thick: 9, inset: 0 };
}

const initial = (name: string) => Array.from(name)[0]!.toUpperCase();

export function BoxFightMatch({ setup, onLeave }: BoxFightMatchProps) {
  const { mode, names, seat } = setup;
  const { game, fresh, botToMove, play, again } = useBoxMatch(setup);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const theirs = mode === 'link' && game.turn !== seat && !game.done;
  const running = game.moves.length > 0 && !game.done;
  // A game that travels by link lives on in the link.
  const leave = useGameExitGuard('fresh', running && mode !== 'link', { leave: onLeave });
  const winner = boxWinner(game);
  const next = nextBoxSize(game.n);

  const isMine = (player: number) => mode !== 'local' && player === seat;

  function statusLine(): string {
    if (winner === 'draw') return 'A draw';
    if (winner !== null) return isMine(winner) ? 'You win' : `${names[winner]} wins`;
    if (theirs) return `Send it on: ${names[game.turn]} is next`;
    return isMine(game.turn) ? 'Your line' : `${names[game.turn]}’s line`;
  }
  function share(): void {
    rememberSeat(game, seat);
    void shareText(boxesShareText(game, names, webLink(boxesLink(game, names))));
  }
  return (
    <>
      <RoomHead title="Box Fight" sub={`${game.n} boxes · ${boxSizeLabel(game.n)}`} onLeave={() => leave(onLeave)} />
      <View style={styles.players}>
        {names.map((name, player) => (
          <View
            key={player}
            accessible
            accessibilityLabel={`${name}, ${game.score[player]} boxes`}
            style={[styles.player, !game.done && game.turn === player && { borderColor: BOX_COLORS[player] }]}
          >
            <View style={[styles.seat, { backgroundColor: BOX_COLORS[player] }]} />
            <Text {...fitOne(0.7)} style={styles.name}>
              {name}
            </Text>
            <Text {...dense} style={styles.boxes}>
              {game.score[player]}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.stage} onLayout={({ nativeEvent: { layout } }) => setRoom({ width: Math.min(layout.width - 28, 480), height: layout.height - 8 })}>
        {room.width > 0 && (
          <BoxBoard
            geometry={soloGeometry(game.n, room)}
            n={game.n}
            lines={game.lines}
            boxes={game.boxes}
            seats={names.map((name, player) => ({ color: BOX_COLORS[player]!, label: initial(name) }))}
            turn={game.turn}
            locked={botToMove || theirs || game.done}
            fresh={fresh}
            last={game.moves.at(-1)}
            onPlay={play}
          />
        )}
      </View>
      <View style={styles.dock}>
        <Text aria-live="polite" {...fitOne(0.7)} style={styles.status}>
          {statusLine()}
        </Text>
        {(theirs || (mode === 'link' && game.done)) && (
          <Button3D
            label={theirs ? 'Send the move' : 'Share the result'}
            icon={<Icon name="send" size={20} color={C.ink} weight="bold" />}
            size="lg"
            onPress={share}
          />
        )}
        {game.done && mode !== 'link' && (
          <View style={styles.row}>
            <Button3D label="One more" size="lg" style={styles.grow} onPress={() => again()} />
            {next !== null && (
              <Button3D
                label={`Try ${next}`}
                tone="ghost"
                size="lg"
                style={styles.grow}
                onPress={() => {
                  saveSize(next);
                  again(next);
                }}
              />
            )}
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  players: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingTop: 4, width: '100%', maxWidth: 508, alignSelf: 'center' },
  player: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 50,
    paddingHorizontal: 12,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  seat: { width: 16, height: 16, borderRadius: 5 },
  name: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: C.white },
  boxes: { fontFamily: F.display, fontSize: 22, color: C.white },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dock: { minHeight: 104, width: '100%', maxWidth: 508, alignSelf: 'center', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
  status: { fontFamily: F.display, fontSize: 20, lineHeight: 26, textAlign: 'center', color: C.white },
  row: { flexDirection: 'row', gap: 10 },
  grow: { flex: 1 },
});
