import { useEffect, useState } from 'react';
import { useActive } from '@/ui/activity';
import { sfx } from '@/ui/sound/sfx';
import { visualBurn } from './fuse';

/** The smallest gap between two ticks, by heat. */
const FUSE_TICK_MS = [900, 520, 280] as const;
const STEP_MS = 140;

const heatAt = (elapsed: number, average: number) => (elapsed < 0.45 * average ? 0 : elapsed < 0.85 * average ? 1 : 2);

interface Fuse {
  startedAt: number;
  secs: number;
  offset: number;
  live: boolean;
}

/** The fuse as it sounds and looks; a quicker tick means that it has burnt for long, and no more than that. */
export function useFuse({ startedAt, secs, offset, live }: Fuse) {
  const [state, setState] = useState({ heat: 0, burn: 0 });
  const active = useActive();
  useEffect(() => {
    if (!live || !active) return;
    const average = secs * 1000;
    let lastTick = 0;
    const step = () => {
      const now = Date.now();
      const elapsed = now + offset - startedAt;
      const heat = heatAt(elapsed, average);
      setState({ heat, burn: visualBurn(elapsed, average) });
      if (elapsed < 0 || now - lastTick < FUSE_TICK_MS[heat]) return;
      lastTick = now;
      sfx.play('tick', 0.35 + 0.2 * heat);
    };
    step();
    const timer = setInterval(step, STEP_MS);
    return () => clearInterval(timer);
  }, [startedAt, secs, offset, live, active]);
  return { heat: live ? state.heat : 0, burn: state.burn };
}
