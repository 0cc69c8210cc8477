import { useRef, useState } from 'react';
import { num, type Raw, str, texts } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import type { LobbyPlayer } from '@/games/rooms/lobby/lobbyRules';
import { toLobbyPlayers } from '@/games/rooms/lobby/toLobbyPlayers';
import { roomLivePath } from '@/games/rooms/roomRoutes';
import { useLiveRoom } from '@/games/rooms/useLiveRoom';
import { celebrate } from '@/motion/Confetti';
import { useTrigger } from '@/motion/useTrigger';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useDrawing } from '../../ink/useDrawing';
import { PartyApi } from '../PartyApi';
import type { PartyPhase } from '../partyModes';
import { type PartyState, toPartyState } from '../partyState';
import { isPartyEvent, type PartyEvent, toPartyEvent } from './partyEvent';

/** The room and the people in it. */
export interface PartyRoom extends PartyState {
  seats: LobbyPlayer[];
  rematch: string[];
}

export interface PartyFeedLine {
  key: string;
  name: string;
  text: string;
  correct: boolean;
  close: boolean;
}

/** What a board needs to be played. */
export interface BoardProps {
  room: PartyRoom;
  me: string;
  /** The server's clock less the phone's. */
  offset: number;
  /** A move in the round that is on screen. False when it didn't go out. */
  play: (move: Raw) => boolean;
  event: PartyEvent;
  feed: readonly PartyFeedLine[];
  drawing: ReturnType<typeof useDrawing>;
}

const toRoom = (raw: Raw): PartyRoom => ({ ...toPartyState(raw), seats: toLobbyPlayers(raw.players), rematch: texts(raw.rematch) });

const FEED_KEPT = 40;
const REVEALS: readonly PartyPhase[] = ['vote', 'result', 'reveal', 'score', 'board', 'boom'];
/** A feed belongs to one word or title. */
const FRESH: readonly PartyPhase[] = ['choose', 'guess'];

function playPhase(phase: PartyPhase, won: boolean): void {
  if (phase === 'lobby') return;
  if (phase === 'final') {
    if (won) celebrate();
    sfx.play(won ? 'win' : 'levelUp');
    if (won) haptic.success();
  } else if (REVEALS.includes(phase)) {
    sfx.play('reveal');
    haptic.thud();
  } else {
    sfx.play('whoosh', 0.6);
    haptic.tap();
  }
}

/** Everything that a phone does in a party room. */
export function usePartyRoom(code: string, onSolved: () => void, onJoinError: (message: string) => void) {
  const { me } = useSession();
  const myId = me?.id ?? '';
  const path = roomLivePath('party', code);
  const [feed, setFeed] = useState<PartyFeedLine[]>([]);
  const [event, setEvent] = useState<PartyEvent>({ n: 0, type: '' });
  const lines = useRef(0);

  const say = (line: Partial<PartyFeedLine>) => {
    const key = String((lines.current += 1));
    setFeed((old) => [...old.slice(-FEED_KEPT), { name: '', text: '', correct: false, close: false, ...line, key }]);
  };
  const hear = (frame: Raw) => {
    if (frame.type === 'chat') {
      const correct = frame.correct === true;
      say({ name: str(frame.name), text: str(frame.text), correct });
      if (!correct) return;
      if (frame.id === myId) {
        sfx.play('correct');
        haptic.success();
        onSolved();
      } else {
        sfx.play('coin');
        haptic.tick();
      }
    } else if (frame.type === 'close') {
      say({ text: str(frame.text), close: true });
      haptic.tap();
    } else if (frame.type === 'stroke' || frame.type === 'strokes') {
      // The first stroke may be here before the board has drawn the new turn.
      drawing.begin(num(frame.canvas));
      drawing.onFrame(frame.type === 'stroke' ? { ...frame, type: 'DRAW_STROKE' } : { type: 'DRAW_SYNC', canvas: frame.canvas, segs: frame.strokes });
    } else if (isPartyEvent(frame.type)) setEvent(({ n }) => toPartyEvent(n + 1, frame));
    else if (frame.type === 'host' && frame.hostId === myId) toast.info('You are the host now 👑', '👑');
    else if (frame.type === 'error') {
      haptic.warn();
      toast.info(str(frame.error) || 'Hmm, try again.', '🙃');
    }
  };

  const live = useLiveRoom<PartyRoom>({
    path,
    enabled: code !== '' && myId !== '',
    join: () => PartyApi.join(code),
    onJoinError,
    toView: toRoom,
    onEvent: hear,
    onLeave: (socket) => {
      if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ type: 'leave' }));
    },
  });
  const { view: room } = live;
  const phase = room && `${room.games}/${room.round}/${room.phase}`;
  const follow = () => {
    if (!room) return;
    playPhase(room.phase, room.players.find(({ id }) => id === myId)?.rank === 1);
    if (FRESH.includes(room.phase)) setFeed([]);
  };
  useTrigger(phase, follow, true);

  const send = (frame: Raw): boolean => {
    const sent = live.send(frame);
    if (!sent) toast.info('Reconnecting…', '📡');
    return sent;
  };
  const doodle = room?.phase === 'draw' || room?.phase === 'reveal' ? room.doodle : null;
  const drawing = useDrawing({ canvas: doodle?.turn ?? 0, draws: room?.phase === 'draw' && doodle?.drawerId === myId, send });
  return { ...live, path, myId, feed, event, drawing, send, play: (move: Raw) => send({ turn: room?.turn, ...move }) };
}
