import { confirmCouplesAge, couplesAgeOk, isMinor } from '@/core/people/ageGate';
import { pushOnce } from '@/nav/pushOnce';
import { sameScreen } from '@/nav/sameScreen';
import { toast } from '@/ui/layers/toastStore';
import { useAlone } from '@/ui/useAlone';
import { CouplesRoomApi } from './live/CouplesRoomApi';
import { coupleCue } from './stage/coupleCue';

const FAILED = 'Could not open a room. Try again.';

/** Whether 18+ cards may open here: a birth date below 18 rules it out, anyone else gives their own word. */
export function passAdult(adult: boolean): boolean {
  if (!adult || couplesAgeOk()) return true;
  if (isMinor()) {
    toast.err('This game is for 18+ only.', '');
    return false;
  }
  confirmCouplesAge();
  return true;
}

interface LiveGameWish {
  /** A game's name in rooms. */
  game: string;
  adult: boolean;
  /** The mood of a Together game. */
  heat?: number;
}

/** Opens a room for two and goes there; false when the phone stays where it is. */
export async function openLiveRoom({ game, adult, heat }: LiveGameWish): Promise<boolean> {
  if (!passAdult(adult)) return false;
  const stillHere = sameScreen();
  try {
    const { code } = await CouplesRoomApi.create({ game, confirm18: couplesAgeOk() });
    if (!code) throw new Error(FAILED);
    if (!stillHere()) return false;
    coupleCue('pass');
    pushOnce(`/couples-room/${encodeURIComponent(code)}${heat ? `?heat=${heat}` : ''}`);
    return true;
  } catch (error) {
    toast.err((error instanceof Error && error.message) || FAILED, '');
    return false;
  }
}

/** For the button that moves a game to two phones: two quick presses open one room. */
export function useOpenLive(wish: LiveGameWish) {
  const { busy, alone } = useAlone();
  return { busy, open: () => void alone(() => openLiveRoom(wish)), label: busy ? 'Opening your room…' : 'Play together live' };
}
