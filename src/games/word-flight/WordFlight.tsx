/*
 * Puts the game together: the shell gets the round and the skin, while the sky canvas is loaded
 * apart and comes down through a context. MiniShell gives Round its own props, so the context is
 * how the canvas reaches WordFlightRound.
 */
import { createContext, use } from 'react';
import { useCanvasRound } from '../frames/useCanvasRound';
import type { MiniRoundProps, MiniSkin } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import { FlightHeader } from './FlightHeader';
import { FlightIntro } from './FlightIntro';
import { WordFlightRound } from './WordFlightRound';

const SKIN: MiniSkin = {
  plain: true,
  fuelDriven: true,
  modeLabel: 'Endless flight',
  intro: <FlightIntro />,
  header: FlightHeader,
  playBg: ['#0A1228', '#163550', '#081021'],
  // Highest first, as the first match wins: 3200 gives the orbit line, 500 the wings, 499 the last
  // one.
  headline: (score) =>
    score >= 3000 ? 'Vocabulary in orbit.' : score >= 500 ? 'Your words have wings.' : 'Ready for another liftoff?',
};

/**
 * At module level, so that useCanvasRound gets the same function on each render.
 */
const load = async () => (await import('./SkyCanvas')).SkyCanvas;
const Sky = createContext<Awaited<ReturnType<typeof load>> | null | undefined>(undefined);

/** Words are fuel: spell on, or fall. */
export function WordFlight() {
  return (
    <Sky value={useCanvasRound(load)}>
      <MiniShell id="word-flight" Round={Round} skin={SKIN} />
    </Sky>
  );
}

function Round(props: MiniRoundProps) {
  // Null becomes undefined too, so the round has one sign for a canvas that is not there.
  return <WordFlightRound {...props} Sky={use(Sky) ?? undefined} />;
}
