import { useRef, useState } from 'react';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import type { ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useLater } from '@/motion/useLater';
import { useShake } from '@/motion/useShake';
import { useNavFocused } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';

/** The gavel takes so long to come down. */
const SLAM_MS = 230;
const CHEER_MS = 420;
/** What counts for somebody who looks at another screen too. */
const ANYWHERE: readonly string[] = ['outbid', 'over'];

/** Bids and sales as every phone at an auction sees, hears and feels them. `goods` is the emoji of what is sold. */
export function useHammer(goods: string) {
  const burst = useRef<ParticleBurstHandle>(null);
  const { style: shaking, shake } = useShake();
  const [bumps, setBumps] = useState<Record<string, number>>({});
  const [slam, setSlam] = useState(0);
  const [stamp, setStamp] = useState(0);
  const later = useLater();
  const shown = useNavFocused();

  return {
    /** What the floor and its screen draw. */
    hammer: { burst, shaking, bumps, slam, stamp },
    /** Plays what has happened, one after the other. */
    playCues<Cue extends string>(cues: readonly Cue[], on: Record<Cue, () => void>) {
      for (const cue of cues) if (shown || ANYWHERE.includes(cue)) on[cue]();
    },
    raised(who: string, mine: boolean) {
      if (!shown) return;
      setBumps((old) => ({ ...old, [who]: (old[who] ?? 0) + 1 }));
      if (mine) juice.coin();
      else haptic.tick();
    },
    outbid(by: string | null | undefined) {
      haptic.warn();
      toast.info(`${by ?? 'Someone'} outbid you!`, '😤');
    },
    sold() {
      setSlam((n) => n + 1);
      setStamp((n) => n + 1);
      later(() => {
        haptic.boom();
        juice.daub();
        shake(8);
        burst.current?.burst({ kind: 'confetti', count: 24, power: 1.2 });
      }, SLAM_MS);
    },
    mine: () =>
      later(() => {
        juice.win();
        celebrate({ emojis: [goods, '💰', '✨'] });
      }, CHEER_MS),
    unsold() {
      setStamp((n) => n + 1);
      juice.lose();
    },
  };
}
