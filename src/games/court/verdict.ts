/*
 * Describes a finished trial and turns it into the colours, the line of text and the record used
 * for sharing. A skipped punishment is held back in two places, the text line and the roast.
 */
import type { ResultShare } from '../results/resultRecord';
import { courtVerdictLine } from './courtVerdictLine';

/** The outcome of a trial, as cards show it. */
export interface CourtVerdict {
  accused: string;
  crime: string;
  verdict: string;
  reason: 'vote' | 'coward';
  guilty: number;
  notGuilty: number;
  /** 1 to 5, on average. */
  meter: number;
  punished: string;
  punishment?: string | null;
  emoji: string;
  skipped?: boolean;
}

/**
 * Anything other than "guilty" gets the green pair.
 */
export const verdictColors = (verdict: string) => (verdict === 'guilty' ? { stamp: '#FF4B4B', bg: '#2A0F12' } : { stamp: '#58CC02', bg: '#0E2A12' });

/**
 * Passes null for a skipped punishment, so the line is built without it.
 */
export const verdictLine = ({ accused, crime, verdict, punishment, skipped }: CourtVerdict): string =>
  courtVerdictLine(accused, crime, verdict, skipped ? null : punishment);

/**
 * The roast key is added only for a punishment that exists and was not skipped; otherwise it is
 * absent. A meter of 3.5 is shown as "3.5/5 🔥".
 */
export function verdictShare(data: CourtVerdict, link: string): ResultShare {
  const { accused, crime, verdict, guilty, notGuilty, meter, punished, punishment, skipped } = data;
  return {
    gameId: 'roast-court',
    gameName: 'Roast Court',
    emoji: '⚖️',
    headline: verdict === 'guilty' ? `${accused}: GUILTY ⚖️` : `${accused}: NOT GUILTY 😇`,
    sub: crime,
    stats: [
      { label: 'Guilty', value: guilty },
      { label: 'Not guilty', value: notGuilty },
      { label: 'Roast meter', value: `${meter}/5 🔥` },
    ],
    ...(punishment && !skipped && { roast: `Suggested punishment for ${punished}: ${punishment}` }),
    text: verdictLine(data),
    link,
    accent: verdictColors(verdict).stamp,
  };
}
