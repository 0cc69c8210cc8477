import { useRef, useState } from 'react';
import { num, type Raw, str } from '@/core/records/readers';
import { type Gathering, useGameRoom } from '@/games/rooms/page/useGameRoom';
import { celebrate } from '@/motion/Confetti';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useDrawing } from '../../ink/useDrawing';
import { PartyApi } from '../PartyApi';
import type { PartyPhase } from '../partyModes';
import { type PartyState, toPartyState } from '../partyState';
import { isPartyEvent, type PartyEvent, toPartyEvent } from './partyEvent';

/** The room and the people in it. */
export type PartyRoom = PartyState & Gathering;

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
  /** Whoever only watches has nothing to do. */
  plays: boolean;
  /** The server's clock less the phone's. */
  offset: number;
  /** A move in the round that is on screen. False when it didn't go out. */
  play: (move: Raw) => boolean;
  /** What became of the last guesses, the newest last. */
  events: readonly PartyEvent[];
  feed: readonly PartyFeedLine[];
  drawing: ReturnType<typeof useDrawing>;
}

const FEED_KEPT = 40;
/** More than can come before a screen is drawn again. */
const EVENTS_KEPT = 10;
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
export function usePartyRoom(onSolved: () => void) {
  const [feed, setFeed] = useState<PartyFeedLine[]>([]);
  const [events, setEvents] = useState<PartyEvent[]>([]);
  const lines = useRef(0);

  const say = (line: Partial<PartyFeedLine>) => {
    const key = String((lines.current += 1));
    setFeed((old) => [...old.slice(-FEED_KEPT), { name: '', text: '', correct: false, close: false, ...line, key }]);
  };
  const hear = (frame: Raw): boolean => {
    if (frame.type === 'chat') {
      const correct = frame.correct === true;
      say({ name: str(frame.name), text: str(frame.text), correct });
      if (!correct) return true;
      if (frame.id === myId) {
        sfx.play('correct');
        haptic.success();
        onSolved();
      } else if (shown) {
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
    } else if (isPartyEvent(frame.type)) setEvents((old) => [...old.slice(1 - EVENTS_KEPT), toPartyEvent((old.at(-1)?.n ?? 0) + 1, frame)]);
    else if (frame.type === 'error') {
      haptic.warn();
      toast.info(str(frame.error) || 'Hmm, try again.', '🙃');
    } else return false;
    return true;
  };

  const live = useGameRoom({ game: 'party', join: PartyApi.join, toView: toPartyState, onFrame: hear });
  const { room, myId, send } = live;
  const shown = useNavFocused();
  const phase = room && `${room.games}/${room.round}/${room.phase}`;
  const follow = () => {
    if (!room) return;
    const mine = room.players.find(({ id }) => id === myId);
    // Where nobody has scored, nobody has won.
    if (shown) playPhase(room.phase, mine?.rank === 1 && mine.score > 0);
    if (FRESH.includes(room.phase)) setFeed([]);
  };
  useTrigger(phase, follow, true);

  const doodle = room?.phase === 'draw' || room?.phase === 'reveal' ? room.doodle : null;
  const drawing = useDrawing({ canvas: doodle?.turn ?? 0, draws: room?.phase === 'draw' && doodle?.drawerId === myId, send });
  return { ...live, feed, events, drawing };
}
