import { useLocalSearchParams } from 'expo-router';
import { list, num, str, texts, type Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import type { RoomGame } from '@/nav/roomGames';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { giveUpSeat } from '../exit/giveUpSeat';
import { leaveScreen } from '../exit/leaveScreen';
import { useTurnedAway } from '../exit/useTurnedAway';
import type { Placed } from '../frames';
import type { LobbyPlayer } from '../lobby/lobbyRules';
import { toLobbyPlayers } from '../lobby/toLobbyPlayers';
import { roomLivePath } from '../roomRoutes';
import { toPlaced } from '../tabletopView';
import { type LiveRoomHandle, useLiveRoom } from '../useLiveRoom';

/** What every game's view holds. */
interface BasicRoom {
  hostId: string;
  phase: string;
  serverNow: number;
}

/** The people of a room, and how its matches follow each other. */
export interface Gathering {
  seats: LobbyPlayer[];
  /** Those who have left. */
  former: LobbyPlayer[];
  /** How many are here without a seat. */
  watchers: number;
  rematch: string[];
  /** How the last match ended, the best first. */
  placed: readonly Pick<Placed, 'id' | 'rank' | 'score'>[];
  /** Matches played here. */
  games: number;
  startsAt: number;
  /** That of the turn or question on the table; a move names it. */
  turnSeq: number;
}

export interface GameRoom<View extends BasicRoom> extends Omit<LiveRoomHandle<View & Gathering>, 'view'> {
  game: RoomGame;
  code: string;
  path: string;
  myId: string;
  room: (View & Gathering) | null;
  isHost: boolean;
  /** A move in the turn that is on screen. False when it didn't go out. */
  play: (move: Raw) => boolean;
}

interface GameRoomOptions<View> {
  game: RoomGame;
  join: (code: string) => Promise<unknown>;
  toView: (raw: Raw) => View;
  /** True for a frame that needs no word to the player. */
  onFrame?: (frame: Raw) => boolean | void;
  /** Where an error comes without words. */
  sorry?: string;
}

/** Everything that a phone does in a live room, whatever is played there. The code stands in the screen's path. */
export function useGameRoom<View extends BasicRoom>({ game, join, toView, onFrame, sorry = 'Room error' }: GameRoomOptions<View>): GameRoom<View> {
  const code = useLocalSearchParams<{ code: string }>().code.toUpperCase();
  const myId = useSession().me?.id ?? '';
  const path = roomLivePath(game, code);

  const hear = (frame: Raw) => {
    if (onFrame?.(frame)) return;
    if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.info('You are the host now.', '👑');
    } else if (frame.type === 'error') {
      haptic.warn();
      toast.info(str(frame.error) || sorry, '⚠️');
    }
  };
  const { view, ...live } = useLiveRoom<View & Gathering>({
    path,
    enabled: myId !== '',
    join: () => join(code),
    onJoinError: useTurnedAway(code, leaveScreen),
    toView: (raw) => ({
      ...toView(raw),
      seats: toLobbyPlayers(raw.players),
      former: toLobbyPlayers(raw.former),
      watchers: num(raw.watchers),
      rematch: texts(raw.rematch),
      placed: list(raw.placed, toPlaced),
      games: num(raw.games),
      startsAt: num(raw.startsAt),
      turnSeq: num(raw.turnSeq),
    }),
    onEvent: hear,
    onLeave: giveUpSeat,
  });
  const send = (frame: Raw): boolean => {
    const sent = live.send(frame);
    if (!sent) toast.info('Reconnecting… try again in a second.', '📡');
    return sent;
  };
  return { ...live, game, code, path, myId, room: view, isHost: view?.hostId === myId, send, play: (move) => send({ turn: view?.turnSeq ?? 0, ...move }) };
}
