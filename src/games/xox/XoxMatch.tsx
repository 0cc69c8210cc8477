/*
 * Plays XOX on one device, against the bot or between two people. useXoxMatch owns the board, the
 * tally and the bot's turn, and this component turns its values into a page and passes presses
 * back through play. The rules speak of marks and the page of players, so most of the work is
 * translating between the two. Once useLastLook lets go of the finished board, the result page
 * takes its place, and playing again goes back through the same hook.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { juice } from '@/motion/juice';
import { useBackKey } from '@/ui/useBackKey';
import { BOT_FACE, guestFace, useOwnFace } from '../arcade/duel/duelFaces';
import { DuelPage } from '../arcade/duel/DuelPage';
import { DuelResult } from '../arcade/duel/DuelResult';
import { useLastLook } from '../arcade/duel/useLastLook';
import { XOX_GAME_IDS } from '../catalogue/gameIds';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { RoomHead } from '../rooms/lobby/RoomHead';
import { useXoxMatch, type XoxSetup } from './useXoxMatch';
import { XoxBoard } from './XoxBoard';
import { XoxPlayers } from './XoxPlayers';
import { winCount, xoxScoreline } from './xoxRoomTexts';
import type { Side } from './xoxRules';
import { XOX_META } from './xoxVariants';

const MOST = 460;
const LOOKED_BACK = 264;

interface XoxMatchProps {
  setup: XoxSetup;
  onLeave: () => void;
}

export function XoxMatch({ setup, onLeave }: XoxMatchProps) {
  // first is the mark held by player 0, not a player number. tally holds the wins of player 0, the
  // wins of player 1 and the draws, in that order.
  const { state, first, tally, endLine, botToMove, play, again } = useXoxMatch(setup);
  // Side of the board in pixels, 0 until the stage is laid out. A stage of 390 by 600 gives
  // min(362, 592, 460) = 362.
  const [room, setRoom] = useState(0);
  // True from the first move until there is a result, so neither an untouched nor a finished board
  // counts as a running game for the exit guard.
  const running = state.winner === null && state.moves.length > 0;
  const leave = useGameExitGuard('fresh', running, { leave: onLeave });
  useBackKey(state.moves.length === 0, onLeave);
  const bot = setup.mode === 'bot';
  const names = bot ? (['You', 'Bot'] as const) : (['Player 1', 'Player 2'] as const);
  // Player 0 has first and player 1 the other mark. With first at 1, player 0 draws O and player 1
  // draws X.
  const markOf = (player: number): Side => (player === 0 ? first : first === 0 ? 1 : 0);
  // The same translation backwards: if first is 1 and the turn is with mark 0, player 1 is to
  // move.
  const toMove = state.turn === first ? 0 : 1;
  // A player number, not a mark. Null covers both a draw and a game still going, so code that must
  // tell them apart has to ask state.winner.
  const winner = state.winner === null || state.winner === 'draw' ? null : state.winner === first ? 0 : 1;

  const own = useOwnFace();
  const faces = bot ? [own, BOT_FACE] : [guestFace(0), guestFace(1)];
  // Every hook has to stay above the early return for the result page, or their order would change
  // when a game ends.
  const seen = useLastLook(state, state.winner !== null);
  usePlayedNow(!seen);
  const { title, short } = XOX_META[setup.variant];

  if (seen) {
    const player = (seat: 0 | 1) => ({ name: names[seat], face: faces[seat]!, score: winCount(Number(winner === seat)) });
    // Shaped like a room so that xoxScoreline can be shared with online play. The names double as
    // ids and must therefore differ; "You" is one of them only against the bot.
    const standing = { seats: names, players: names.map((name, i) => ({ id: name, name, emoji: '', wins: tally[i]! })), draws: tally[2] };
    return (
      <DuelResult
        gameId={XOX_GAME_IDS[setup.variant]}
        emoji="❌"
        accent={C.pink}
        kicker={`XOX · ${title}`}
        players={[player(0), player(1)]}
        winner={winner ?? 'draw'}
        seat={bot ? 0 : null}
        headline={endLine}
        sub={xoxScoreline(standing, 'You') ?? undefined}
        actions={{ onPlayAgain: again, playLabel: 'One more', extra: [{ icon: 'settings', label: 'Change', a11y: 'Change the game', on: onLeave }] }}
        board={<XoxBoard state={state} size={LOOKED_BACK} interactive={false} />}
      />
    );
  }
  // The draw is tested before winner, which is null for it as well and would let it fall through
  // to a turn message.
  const status =
    state.winner === 'draw'
      ? 'A draw'
      : winner !== null
        ? `${names[winner]} ${names[winner] === 'You' ? 'win' : 'wins'}`
        : botToMove
          ? 'Bot is thinking …'
          : bot
            ? 'Your turn'
            : `${names[toMove]} to play`;
  return (
    <DuelPage>
      <RoomHead title={title} sub={short} onLeave={() => leave(onLeave)} />
      <XoxPlayers players={names.map((name, player) => ({ name, face: faces[player]!, mark: markOf(player), wins: tally[player]!, moves: state.winner === null && toMove === player }))} />
      <View
        style={styles.stage}
        onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) => setRoom(Math.floor(Math.min(layout.width - 28, layout.height - 8, MOST)))}
      >
        {room > 0 && (
          <XoxBoard
            state={state}
            size={room}
            interactive={!botToMove}
            onCell={(cell) => {
              juice.pop();
              play(cell);
            }}
          />
        )}
      </View>
      <View style={styles.dock}>
        <Text aria-live="polite" {...fitOne()} style={styles.status}>
          {status}
        </Text>
        <Text {...dense} style={styles.line}>
          {state.winner !== null ? endLine : tally[2] > 0 ? `${tally[2]} drawn so far` : ' '}
        </Text>
      </View>
    </DuelPage>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dock: { width: '100%', maxWidth: 488, alignSelf: 'center', paddingHorizontal: 14, paddingBottom: 20 },
  status: { fontFamily: F.display, fontSize: 22, lineHeight: 28, textAlign: 'center', color: C.white },
  line: { fontFamily: F.bold, fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
});
