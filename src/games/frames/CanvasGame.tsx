import { type ReactNode, createContext, use, useEffect } from 'react';
import type { MiniRoundProps, MiniSkin } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import type { ArtLease } from './artLease';
import { CanvasMissing } from './CanvasMissing';
import { usePainted } from './usePainted';

/** A game's drawing, once it has arrived: its pictures, and the round that shows them. */
export interface Drawn {
  lease: ArtLease;
  draw: (props: MiniRoundProps) => ReactNode;
}

interface CanvasGameProps {
  id: string;
  load: () => Promise<Drawn>;
  skin: MiniSkin;
  /** Where the canvas can't be had: what an update would be good for. */
  update?: string;
  /** For those who start before it has arrived. */
  waiting: ReactNode;
}

const Arrived = createContext<Pick<CanvasGameProps, 'waiting'> & { drawn?: Drawn }>({ waiting: null });

/** A game of a minute that is painted behind its intro. */
export function CanvasGame({ id, load, skin, update, waiting }: CanvasGameProps) {
  const drawn = usePainted(load);
  if (drawn === null) return <CanvasMissing id={id} update={update} />;
  return (
    <Arrived value={{ drawn, waiting }}>
      <MiniShell id={id} Round={Round} skin={skin} />
    </Arrived>
  );
}

function Round(props: MiniRoundProps) {
  const { drawn, waiting } = use(Arrived);
  return drawn ? drawn.draw(props) : <Waiting onWarm={props.onWarm}>{waiting}</Waiting>;
}

function Waiting({ onWarm, children }: Pick<MiniRoundProps, 'onWarm'> & { children: ReactNode }) {
  useEffect(() => {
    onWarm(true);
    return () => onWarm(false);
  }, [onWarm]);
  return children;
}
