/*
 * Connects a phone to the room of a live board and adds what the board screens share: notices for
 * room events, removing a player, and sending a move. A move is held as pending from the moment it
 * is sent until a new view or an error arrives, and no second one goes out in between.
 */
import { type Raw, str } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { exitRoom } from '../../rooms/entry/exitRoom';
import { giveUpSeat } from '../../rooms/exit/giveUpSeat';
import { roomLivePath } from '../../rooms/roomRoutes';
import { useLiveRoom } from '../../rooms/useLiveRoom';
import type { LiveBase } from './liveBase';

interface BoardRoomOptions<View> {
  game: 'xox' | 'boxes';
  code: string;
  join: () => Promise<unknown>;
  toView: (raw: Raw) => View;
  /** What everybody reads when the clock has moved for somebody. */
  timeoutText: string;
}

/** Keeps a phone in the room of a live board. */
export function useBoardRoom<View extends LiveBase>({ game, code, join, toView, timeoutText }: BoardRoomOptions<View>) {
  // Empty while nobody is signed in, which keeps the connection below disabled.
  const myId = useSession().me?.id ?? '';
  const path = roomLivePath(game, code);
  const live = useLiveRoom<View>({
    path,
    enabled: myId !== '',
    join,
    toView,
    onJoinError: (message) => void sheet.alert('Could not join', message).then(() => exitRoom(`/arcade/${game}`)),
    onEvent(frame) {
      if (frame.type === 'timeout') toast.info(timeoutText, '⏱️');
      else if (frame.type === 'host' && frame.hostId === myId) toast.info('You are the host now 👑', '👑');
      else if (frame.type === 'error') {
        // An error brings no new view to clear the pending move, so it is cleared here; otherwise
        // `move` would go on ignoring taps.
        setPending(null);
        haptic.warn();
        toast.info(str(frame.error) || 'Hmm, try again.', '🙃');
      }
    },
    onLeave: giveUpSeat,
  });
  // Each state answers the move on its way.
  const [pending, setPending] = useKeyedState<number | null>(live.view, null);

  return {
    ...live,
    myId,
    path,
    code,
    /** The own move that the room hasn't answered yet. */
    pending,
    /** The host shows somebody out. */
    async kick(id: string): Promise<void> {
      const { view } = live;
      // Watchers can be removed too, so both lists are searched for the name.
      const person = [...(view?.seated ?? []), ...(view?.watching ?? [])].find((one) => one.id === id);
      const sure = await sheet.confirm({
        title: `Remove ${person?.name ?? 'player'}?`,
        message:
          view?.phase === 'play'
            ? 'Their turns are skipped for the rest of this game, and they can’t come back.'
            : 'They can’t come back into this room.',
        confirmLabel: 'Remove',
        destructive: true,
      });
      if (sure) live.send({ type: 'kick', id });
    },
    move(name: 'cell' | 'line', at: number): void {
      // Compared with null because 0 is a real position and has to block a second tap as well.
      if (pending !== null || !live.view) return;
      // The turn number ties the move to the position the player saw: `move('cell', 4)` in turn 7
      // sends turn 7 and cell 4. It becomes pending only if `send` took it, so a lost connection
      // doesn't lock the board.
      if (live.send({ type: 'move', turn: live.view.turnSeq, [name]: at })) setPending(at);
      else toast.info('Reconnecting… try again in a second.', '📡');
    },
  };
}

export type BoardRoomHandle<View extends LiveBase> = ReturnType<typeof useBoardRoom<View>>;
