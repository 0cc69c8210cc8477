import type { MascotId } from '@/art/mascot/mascotIds';
import { isObject, num, type Raw, str } from '@/core/records/readers';
import type { RoomEvent } from '@/games/rooms/frames';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { MASCOT_MOODS } from '../../tabletop/mascotMoods';

/** What the player earned with this round's word. */
export interface RoundWin {
  base: number;
  speed: number;
  streak: number;
  word: string;
}

interface Cues {
  me: string;
  setWin: (win: RoundWin | null) => void;
  mood: (id: string, face: MascotId) => void;
}

const toGain = (gain: unknown) => {
  const { base, speed, streak } = isObject(gain) ? gain : {};
  return { base: num(base), speed: num(speed), streak: num(streak) };
};

/** Sounds, toasts and faces for what happened in the room. */
export function playDrawEvents(events: readonly RoomEvent[], raw: Raw, { me, setWin, mood }: Cues): void {
  for (const event of events) {
    if (event.type === 'ROUND_START') {
      sfx.play('whoosh');
      haptic.tick();
      setWin(null);
    } else if (event.type === 'DRAWING') sfx.play('countdown', 0.6);
    else if (event.type === 'CORRECT_GUESS') {
      const name = str(event.name, 'Someone');
      mood(str(event.id), MASCOT_MOODS.correct);
      if (event.id === me) {
        setWin({ ...toGain(event.gain), word: str(raw.word) });
        juice.success();
        celebrate({ emojis: ['🎉', '✨', '🎨'] });
      } else if (event.drawerId === me) {
        toast.ok(`${name} got it! +${num(event.drawerPts)} for your art`, '🎨');
        sfx.play('coin');
      } else {
        toast.info(`${name} guessed it!`, '✅');
        sfx.play('pop');
      }
    } else if (event.type === 'ROUND_END') {
      if (event.timeout) sfx.play('timeUp', 0.7);
    } else if (event.type === 'GAME_FINISHED') {
      const placed = (Array.isArray(event.placed) ? event.placed : []).filter(isObject);
      if (placed.some(({ id, rank }) => id === me && rank === 1)) {
        juice.win();
        celebrate({ emojis: ['👑', '🎨', '🎉'] });
      } else juice.lose();
      mood(str(placed[0]?.id), MASCOT_MOODS.win);
    }
  }
}
