import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { GT, SEAT } from '@/games/rooms/lobby/gameLook';
import type { TabletopView } from '@/games/rooms/tabletopView';
import { watchingLine } from '@/games/rooms/watchingLine';
import { KeyboardRoom } from '@/ui/keyboard';
import { LiveCanvas } from '../../ink/LiveCanvas';
import { Pad } from '../../ink/Pad';
import { DRAW_LOOK } from '../../ink/strokeLook';
import type { useDrawing } from '../../ink/useDrawing';
import { QuickDock } from '../../tabletop/QuickDock';
import type { Mood } from '../../tabletop/useTableMoments';
import type { DrawView } from '../drawView';
import type { RoundWin } from './drawCues';
import { DrawTools, type PenChoice } from './DrawTools';
import { GuessInput, GuessLog } from './GuessBox';
import { RoundEnd } from './RoundEnd';
import { RoundStart } from './RoundStart';
import { ScoreChips } from './ScoreChips';
import type { Guess } from './useGuessLog';
import { WordBar } from './WordBar';

interface DrawTableProps {
  view: TabletopView;
  match: DrawView;
  me: string;
  offset: number;
  path: string;
  send: (frame: Record<string, unknown>) => boolean;
  drawing: ReturnType<typeof useDrawing>;
  guesses: readonly Guess[];
  win: RoundWin | null;
  moods: Readonly<Record<string, Mood>>;
}

const TALL = 720;
const LINES = ['Nice art! 🎨', 'What IS that 😭', 'So obvious 👀', 'GG 🔥'] as const;

/** Paper, tools and guesses. */
export function DrawTable({ view, match, me, offset, path, send, drawing, guesses, win, moods }: DrawTableProps) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [pen, setPen] = useState<PenChoice>({ color: 0, width: 1 });
  const { canvas, phase, drawerId, order, guessed, endsAt, round, rounds, word, mask } = match;
  const { players, former } = view;
  const pById = (id: string) => players.find((player) => player.id === id);
  const nameOf = (id: string) => (id === me ? 'You' : ([...players, ...former].find((player) => player.id === id)?.name ?? 'Someone'));
  const seatColor = (id: string) => {
    const seat = order.includes(id) ? order.indexOf(id) : players.findIndex((player) => player.id === id);
    return SEAT[Math.max(0, seat) % SEAT.length]!;
  };
  const draws = drawerId === me;
  const knows = guessed.includes(me);
  // Whoever has left and comes back has had their turn.
  const plays = isSeated(me, players);
  const tall = height >= TALL;
  const drawer = pById(drawerId);
  const role = draws ? 'you draw' : knows ? 'you have it!' : `${nameOf(drawerId)} ${!drawer ? 'has left' : drawer.online ? 'draws' : 'has lost the line'}`;
  return (
    <KeyboardRoom restInset={bottom} style={styles.room}>
      <WordBar status={`Round ${round} of ${rounds} · ${role}`} word={word} mask={mask} endsAt={endsAt} offset={offset} running={phase === 'drawing'} />
      <ScoreChips players={players} match={match} nameOf={nameOf} seatColor={seatColor} moods={moods} />
      <Pad>
        {(size) => (
          <LiveCanvas
            look={DRAW_LOOK}
            store={drawing.store}
            size={size}
            canDraw={draws && phase === 'drawing'}
            color={pen.color}
            width={pen.width}
            onSegment={drawing.add}
            growLast={!draws}
          />
        )}
      </Pad>
      <GuessLog guesses={guesses} lines={draws ? 1 : tall ? 4 : 2} />
      {plays && draws && <DrawTools pen={pen} onPen={setPen} onUndo={drawing.undo} onRedo={drawing.redo} onClear={drawing.clear} canRedo={drawing.canRedo} />}
      {plays && !draws && !knows && (
        <GuessInput canvas={canvas} until={phase === 'drawing' ? endsAt - offset : undefined} onGuess={(text) => send({ type: 'guess', turn: canvas, text })} />
      )}
      {!plays && <Text style={[GT.body, styles.watching]}>{watchingLine(view)}</Text>}
      {(tall || (!draws && (knows || !plays))) && (
        <View style={styles.dock}>
          <QuickDock path={path} send={send} lines={LINES} />
        </View>
      )}
      {phase === 'ready' && <RoundStart match={match} me={me} nameOf={nameOf} pById={pById} seatColor={seatColor} offset={offset} />}
      {phase === 'shown' && <RoundEnd word={word} win={knows ? win : null} by={guessed[0]} nameOf={nameOf} />}
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  room: { gap: 6 },
  dock: { paddingHorizontal: 8 },
  watching: { padding: 8, textAlign: 'center' },
});
