/*
 * Gives each phase its title, which useCourt announces on entry; the Record type demands one for
 * every phase.
 */
import type { CourtPhase } from '../courtRules';

export const PHASE_TITLE: Record<CourtPhase, string> = {
  lobby: 'Court in recess',
  filing: 'Filing the case',
  consent: 'Summoning the accused',
  evidence: 'Prosecution: evidence',
  defense: 'Defence: excuses',
  statement: 'Final statement',
  vote: 'Jury votes',
  verdict: 'The verdict',
  done: 'Court adjourned',
};
