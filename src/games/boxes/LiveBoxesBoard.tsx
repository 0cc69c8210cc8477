/*
 * Draws a live board in the room it is given and turns each change of `state` into effects. A
 * render compares the new state with the last one to find the boxes closed since, and the effect
 * that follows reports them and makes the board pulse. States must be replaced, not changed in
 * place, because the comparison goes by identity.
 */
import { memo, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useReduceMotion } from '@/games/minigames/useReduceMotion';
import { spring } from '@/ui/tokens';
import { BoxBoard } from './BoxBoard';
import type { BoxLiveState } from './boxLive';
import { liveBoardGeometry } from './liveBoardGeometry';
import { seatColor } from './boxSeats';

interface LiveBoxesBoardProps {
  state: BoxLiveState;
  /** The room that it may take. */
  width: number;
  height: number;
  interactive: boolean;
  /** In the middle of a closed box, by seat. */
  seatLabels: readonly string[];
  onLine: (line: number) => void;
  /** After each new line: how many boxes it closed, and whose the last of them is, or -1. */
  onFx?: (count: number, owner: number) => void;
}

const NOTHING: ReadonlySet<number> = new Set();

/** The board of a live room. Boxes that close before one's eyes celebrate; those that were there don't. */
export const LiveBoxesBoard = memo(function LiveBoxesBoard({ state, width, height, interactive, seatLabels, onLine, onFx }: LiveBoxesBoardProps) {
  const still = useReduceMotion();
  const geometry = useMemo(() => liveBoardGeometry(state.cols, state.rows, width, height), [state.cols, state.rows, width, height]);
  const seats = useMemo(
    () => Array.from({ length: state.seats }, (_, seat) => ({ color: seatColor(seat), label: seatLabels[seat] ?? String(seat + 1) })),
    [state.seats, seatLabels],
  );

  const [before, setBefore] = useState(state);
  const [fresh, setFresh] = useState(NOTHING);
  // Set while rendering, so React renders again with the new `fresh` before the effect runs.
  if (before !== state) {
    // Another size, other seats or fewer moves mean a different game or a line taken back, and
    // then nothing counts as just closed.
    const follows = before.n === state.n && before.seats === state.seats && before.moves.length < state.moves.length;
    const closed = follows ? state.boxes.flatMap((owner, box) => (owner !== null && before.boxes[box] === null ? [box] : [])) : [];
    setBefore(state);
    if (closed.length > 0 || fresh.size > 0) setFresh(new Set(closed));
  }

  const scale = useSharedValue(1);
  const seen = useRef(state.moves.length);
  const cheer = useEffectEvent(() => {
    const isNews = state.moves.length > seen.current;
    // Follows the count down as well. After a full board of 24 lines the next game starts at 0,
    // and without this its lines would stay silent.
    seen.current = state.moves.length;
    if (!isNews) return;
    // The owner is that of the highest box number: boxes 0 and 1 closed by one line give 2 and the
    // owner of box 1.
    onFx?.(fresh.size, fresh.size > 0 ? state.boxes[Math.max(...fresh)]! : -1);
    if (fresh.size > 0 && !still) scale.set(withSequence(withTiming(1.04, { duration: 70 }), withSpring(1, spring.bouncy)));
  });
  useEffect(() => cheer(), [state]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // Stands after the hooks, which must run in the same order on every render.
  if (geometry.gap === 0) return null;
  return (
    <Animated.View style={pulse}>
      <BoxBoard
        n={state.n}
        lines={state.lines}
        boxes={state.boxes}
        seats={seats}
        geometry={geometry}
        turn={state.turn}
        locked={!interactive || state.done}
        fresh={fresh}
        last={state.moves.at(-1)}
        onPlay={onLine}
      />
    </Animated.View>
  );
});
