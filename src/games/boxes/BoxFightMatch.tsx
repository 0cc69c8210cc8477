/*
 * Plays one Box Fight from the first line to the result, against the bot, on a shared phone or by
 * link. The game itself lives in useBoxMatch, and what is drawn here follows from its state and
 * the seat in the setup. A line goes from the board to play, and the changed game comes back to
 * the plates, the status line and the lock on the board. In link mode the board waits while it is
 * the other seat's turn, and share hands the game on. Once the last look is over, the result page
 * takes the place of the board.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { webLink } from '@/nav/links';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { offerText } from '@/ui/layers/offerText';
import { C, F } from '@/ui/tokens';
import { useBackKey } from '@/ui/useBackKey';
import { BOT_FACE, guestFace, useOwnFace } from '../arcade/duel/duelFaces';
import { DuelPage } from '../arcade/duel/DuelPage';
import { DuelPlates } from '../arcade/duel/DuelPlates';
import { DuelResult } from '../arcade/duel/DuelResult';
import { useLastLook } from '../arcade/duel/useLastLook';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { RoomHead } from '../rooms/lobby/RoomHead';
import { BoxBoard, type BoxGeometry } from './BoxBoard';
import { BOX_COLORS } from './boxColors';
import { boxCount, boxSizeLabel, dimsOf, nextBoxSize } from './boxGrid';
import { boxesLink, boxesShareText } from './boxLink';
import { saveSize } from './boxRecords';
import { BOXES_GAME_ID, boxWinner } from './boxRules';
import { rememberSeat } from './linkSeats';
import { type BoxSetup, useBoxMatch } from './useBoxMatch';

interface BoxFightMatchProps {
  setup: BoxSetup;
  onLeave: () => void;
}

/**
 * Takes the largest whole gap that fits both ways once 20 is set aside on each side. Three columns
 * and three rows in 290 by 320 give the smaller of 250 / 3 and 280 / 3, rounded down to 83.
 * Without the rounding, lines could fall between pixels.
 */
function soloGeometry(n: number, { width, height }: { width: number; height: number }): BoxGeometry {
  const { cols, rows } = dimsOf(n);
  const pad = 20;
  return { gap: Math.floor(Math.min((width - 2 * pad) / cols, (height - 2 * pad) / rows)), pad, dot: 14, thick: 9, inset: 0 };
}

/**
 * The result page measures nothing, so its board gets a fixed room.
 */
const LOOKED_BACK = { width: 290, height: 320 };
const NONE: ReadonlySet<number> = new Set();

/**
 * Array.from splits by code point, so an emoji at the start isn't cut in half. The name must hold
 * at least one character, or there is nothing to put in upper case.
 */
const initial = (name: string) => Array.from(name)[0]!.toUpperCase();

/**
 * Looks only at the distance, never at who leads: 5 to 4 is a single box, 6 to 3 reads "3 boxes
 * ahead", and from a lead of 6 on it is the neighbourhood.
 */
function headlineOf([first, second]: readonly number[]): string {
  const lead = Math.abs(first! - second!);
  if (lead === 0) return 'Not one box between you';
  return lead === 1 ? 'By a single box' : lead > 5 ? 'That was a whole neighbourhood' : `${lead} boxes ahead`;
}

export function BoxFightMatch({ setup, onLeave }: BoxFightMatchProps) {
  const { mode, names, seat } = setup;
  const { game, fresh, botToMove, play, again } = useBoxMatch(setup);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  // With no seat at all, which a link can bring, this holds for either turn, so the board stays
  // locked until the game is done.
  const theirs = mode === 'link' && game.turn !== seat && !game.done;
  const running = game.moves.length > 0 && !game.done;
  // A game that travels by link lives on in the link.
  const leave = useGameExitGuard('fresh', running && mode !== 'link', { leave: onLeave });
  // On an untouched board there is nothing to lose, so the back key leaves directly.
  useBackKey(game.moves.length === 0, onLeave);
  const winner = boxWinner(game);
  const next = nextBoxSize(game.n);
  const own = useOwnFace();
  // In local mode both players get guest faces, even though the setup still carries a seat.
  const faces = names.map((_, player) => (mode !== 'local' && player === seat ? own : mode === 'bot' ? BOT_FACE : guestFace(player)));
  const seats = names.map((name, player) => ({ color: BOX_COLORS[player]!, label: initial(name) }));
  // The result waits for this and not for game.done, so a finished board can stay in view, locked,
  // with its last line on it.
  const seen = useLastLook(game, game.done);
  usePlayedNow(!seen);

  const isMine = (player: number) => mode !== 'local' && player === seat;

  // The order matters: a finished game comes before any turn, and a friend's turn before the plain
  // turn line. In local mode isMine is false for both, so both are called by name.
  function statusLine(): string {
    if (winner === 'draw') return 'A draw';
    if (winner !== null) return isMine(winner) ? 'You win' : `${names[winner]} wins`;
    if (theirs) return `Send it on: ${names[game.turn]} is next`;
    return isMine(game.turn) ? 'Your line' : `${names[game.turn]}’s line`;
  }
  // The seat is noted before the link goes out, so that linkSeat can be asked for it when the game
  // comes back. Someone without a seat can still pass the link on.
  function share(): void {
    if (seat !== null) rememberSeat(game, seat);
    void offerText(boxesShareText(game, names, webLink(boxesLink(game, names))));
  }
  if (seen) {
    const player = (place: 0 | 1) => ({ name: names[place], face: faces[place]!, score: boxCount(game.score[place]) });
    // A drawn line holds the seat that drew it, so the owner of the last move tells whether this
    // phone ended the game. In link mode that turns the main button into sending the end.
    const drewLast = seat !== null && game.lines[game.moves.at(-1)!] === seat;
    return (
      <DuelResult
        gameId={BOXES_GAME_ID}
        emoji="🥊"
        accent={C.blue}
        kicker={`Box Fight · ${game.n} boxes`}
        players={[player(0), player(1)]}
        winner={winner!}
        seat={mode === 'local' ? null : seat}
        headline={headlineOf(game.score)}
        actions={{
          // The friend's phone knows nothing of the last line yet.
          ...(mode === 'link' && drewLast
            ? { onPlayAgain: share, playLabel: `Show ${names[1 - seat]} the end`, playIcon: 'send' }
            : { onPlayAgain: mode === 'link' ? onLeave : () => again(game.n), playLabel: mode === 'link' ? 'New game' : 'One more' }),
          extra: [
            ...(next !== null && mode !== 'link'
              ? [
                  {
                    icon: 'game',
                    label: `Try ${next}`,
                    a11y: `Play with ${next} boxes`,
                    on() {
                      // Saved as well as played, because the start page reads its size from there
                      // when it opens again.
                      saveSize(next);
                      again(next);
                    },
                  } as const,
                ]
              : []),
            { icon: 'settings', label: 'Change', a11y: 'Change the game', on: onLeave },
          ],
        }}
        board={
          <BoxBoard
            geometry={soloGeometry(game.n, LOOKED_BACK)}
            n={game.n}
            lines={game.lines}
            boxes={game.boxes}
            seats={seats}
            turn={game.turn}
            locked
            fresh={NONE}
            onPlay={play}
          />
        }
      />
    );
  }
  // The room starts at 0 by 0, which would make the gap negative, so the board waits for the first
  // layout. A stage 390 wide leaves 362 for the board, and 480 is the most it gets.
  return (
    <DuelPage>
      <RoomHead title="Box Fight" sub={`${game.n} boxes · ${boxSizeLabel(game.n)}`} onLeave={() => leave(onLeave)} />
      <DuelPlates
        players={names.map((name, player) => ({
          name,
          face: faces[player]!,
          color: BOX_COLORS[player]!,
          score: game.score[player]!,
          moves: !game.done && game.turn === player,
          spoken: `${name}, ${boxCount(game.score[player]!)}`,
          pattern: player === 0 ? 'star' : 'dot',
        }))}
      />
      <View style={styles.stage} onLayout={({ nativeEvent: { layout } }) => setRoom({ width: Math.min(layout.width - 28, 480), height: layout.height - 8 })}>
        {room.width > 0 && (
          <BoxBoard
            geometry={soloGeometry(game.n, room)}
            n={game.n}
            lines={game.lines}
            boxes={game.boxes}
            seats={seats}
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
        {theirs && <Button3D label="Send the move" icon={<Icon name="send" size={20} color={C.ink} weight="bold" />} size="lg" onPress={share} />}
      </View>
    </DuelPage>
  );
}

/**
 * The dock's 508 is the board's widest 480 plus 14 of padding on each side, so the two line up on
 * wide screens.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dock: { width: '100%', maxWidth: 508, alignSelf: 'center', gap: 8, paddingHorizontal: 14, paddingBottom: 12 },
  status: { fontFamily: F.display, fontSize: 20, lineHeight: 26, textAlign: 'center', color: C.white },
});
