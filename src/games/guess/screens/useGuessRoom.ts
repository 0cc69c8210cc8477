import { useEffect, useEffectEvent, useRef } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { type Raw, texts } from '@/core/records/readers';
import type { LobbyPlayer } from '@/games/rooms/lobby/lobbyRules';
import { toLobbyPlayers } from '@/games/rooms/lobby/toLobbyPlayers';
import { roomLivePath } from '@/games/rooms/roomRoutes';
import { useLiveRoom } from '@/games/rooms/useLiveRoom';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { GuessApi } from '../GuessApi';
import { type GuessState, toGuessState } from '../guessState';
import { type GuessCue, guessCue } from './guessCues';

/** The room and the people in it. */
export interface GuessRoom extends GuessState {
  seats: LobbyPlayer[];
  rematch: string[];
  /** Matches played here. */
  games: number;
}

const toRoom = (raw: Raw): GuessRoom => ({
  ...toGuessState(raw),
  seats: toLobbyPlayers(raw.players),
  rematch: texts(raw.rematch),
  games: Number(raw.games) || 0,
});

const REVEAL_SOUND_MS = 350;
const PROFILE_MS = 1500;

/** Everything that a phone does in a room of Guess Anything. */
export function useGuessRoom(code: string, onJoinError: (message: string) => void) {
  const { me, refreshMe } = useSession();
  const myId = me?.id ?? '';
  const path = roomLivePath('guess', code);
  const hear = (frame: Raw) => {
    if (frame.type === 'answered' && Array.isArray(frame.ids)) setHeard(texts(frame.ids));
    else if (frame.type === 'locked') {
      haptic.success();
      sfx.play('pop');
    } else if (frame.type === 'host' && frame.hostId === myId) {
      haptic.success();
      toast.ok('You are the host now.', '👑');
    } else if (frame.type === 'error') {
      toast.err(typeof frame.error === 'string' ? frame.error : 'Room error');
      setAnswer(null);
    }
  };
  const live = useLiveRoom<GuessRoom>({
    path,
    enabled: code !== '' && myId !== '',
    join: () => GuessApi.join(code),
    onJoinError,
    toView: toRoom,
    onEvent: hear,
    onLeave: (socket) => {
      if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ type: 'leave' }));
    },
  });
  const { view: room, send, serverNow } = live;
  const question = room?.phase === 'question' ? `${room.games}/${room.round}` : null;
  const [answer, setAnswer] = useKeyedState<string | null>(question, null);
  const [heard, setHeard] = useKeyedState<readonly string[] | null>(question, null);

  const before = useRef<Pick<GuessState, 'phase' | 'round'> | null>(null);
  const follow = useEffectEvent((now: GuessRoom) => {
    const cue = guessCue(before.current, now, myId, serverNow());
    before.current = { phase: now.phase, round: now.round };
    if (cue) play(cue);
    if (cue?.type === 'final') setTimeout(() => void refreshMe().catch(() => {}), PROFILE_MS);
  });
  useEffect(() => {
    if (room && myId) follow(room);
  }, [room, myId]);

  return {
    ...live,
    path,
    myId,
    /** The own answer to the question on the table. */
    answer: answer ?? (question ? (room?.mine ?? null) : null),
    answered: heard ?? room?.answered ?? [],
    say(text: string) {
      if (!room) return;
      if (send({ type: 'answer', turn: room.round, text })) setAnswer(text);
      else toast.info('Reconnecting… try again in a second.', '📡');
    },
  };
}

function play(cue: GuessCue): void {
  if (cue.type === 'question') {
    haptic.thud();
    if (cue.whoosh) sfx.play('whoosh');
  } else if (cue.type === 'reveal') {
    sfx.play('flip');
    if (cue.sound === 'wrong') haptic.warn();
    else if (cue.sound === 'coin') haptic.tap();
    else haptic.success();
    setTimeout(() => sfx.play(cue.sound), REVEAL_SOUND_MS);
  } else if (cue.won) {
    haptic.party();
    sfx.play('win');
    celebrate({ emojis: ['🎯', '🏆', '✨', '🔥'] });
  } else {
    haptic.success();
    sfx.play('lose');
  }
}
