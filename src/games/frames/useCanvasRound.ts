import { useEffect, useState } from 'react';
import { reportError } from '@/core/telemetry/crash';
import { canShowCanvas, loadCanvas } from '@/platform/loadCanvas';

/** Loads the canvas and then a game's drawing, behind its intro. Undefined while it loads, null where it can't. */
export function useCanvasRound<Round>(load: () => Promise<Round>): Round | null | undefined {
  const [round, setRound] = useState<{ is: Round | null }>();
  const [start] = useState(() => load);
  useEffect(() => {
    let mounted = true;
    loadCanvas()
      .then(() => (canShowCanvas() ? start() : null))
      .then(
        (is) => mounted && setRound({ is }),
        (error: unknown) => {
          if (!mounted) return;
          reportError(error, { source: 'canvas game' });
          setRound({ is: null });
        },
      );
    return () => {
      mounted = false;
    };
  }, [start]);
  return round?.is;
}
