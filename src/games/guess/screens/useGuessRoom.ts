import { useEffect, useEffectEvent, useRef } from 'react';
import { type Raw, texts } from '@/core/records/readers';
import { type Gathering, useGameRoom } from '@/games/rooms/page/useGameRoom';
import { hype } from '@/games/shell/voice/hype';
import { celebrate } from '@/motion/Confetti';
import { useNavFocused } from '@/ui/activity';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { GuessApi } from '../GuessApi';
import { type GuessState, toGuessState } from '../guessState';
import { type GuessCue, guessCue } from './guessCues';
import { usePointsRefresh } from '@/games/rooms/usePointsRefresh';

/** The room and the people in it. */
export type GuessRoom = GuessState & Gathering;

const REVEAL_SOUND_MS = 350;

/** Everything that a phone does in a room of Guess Anything. */
export function useGuessRoom() {
  const refreshPoints = usePointsRefresh();
  const hear = (frame: Raw): boolean => {
    if (frame.type === 'answered' && Array.isArray(frame.ids)) setHeard(texts(frame.ids));
    else if (frame.type === 'locked') {
      haptic.success();
      sfx.play('pop');
    } else {
      if (frame.type === 'error') setAnswer(null);
      return false;
    }
    return true;
  };
  const live = useGameRoom({ game: 'guess', join: GuessApi.join, toView: toGuessState, onFrame: hear });
  const { room, myId, send, serverNow } = live;
  const question = room?.phase === 'question' ? `${room.games}/${room.round}` : null;
  const [answer, setAnswer] = useKeyedState<string | null>(question, null);
  const [heard, setHeard] = useKeyedState<readonly string[] | null>(question, null);

  const shown = useNavFocused();
  const before = useRef<Pick<GuessState, 'phase' | 'round'> | null>(null);
  const follow = useEffectEvent((now: GuessRoom) => {
    const cue = guessCue(before.current, now, myId, serverNow());
    before.current = { phase: now.phase, round: now.round };
    if (cue && shown) play(cue);
    if (cue?.type === 'final') refreshPoints();
  });
  useEffect(() => {
    if (room && myId) follow(room);
  }, [room, myId]);

  return {
    ...live,
    /** The own answer to the question on the table. */
    answer: answer ?? (question ? (room?.mine ?? null) : null),
    answered: heard ?? room?.answered ?? [],
    say(text: string) {
      if (room && send({ type: 'answer', turn: room.round, text })) setAnswer((first) => first ?? text);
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
    hype.play('win');
    celebrate({ emojis: ['🎯', '🏆', '✨', '🔥'] });
  } else {
    haptic.success();
    sfx.play('lose');
    hype.play('lose');
  }
}

export type GuessLive = ReturnType<typeof useGuessRoom>;
