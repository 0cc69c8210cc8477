/*
 * Shows a finished match on the shared result screen and wires up the ways to continue.
 * matchResult turns the match state into the hero, to which the XP chip and an optional tagline
 * are added here. An empty or absent tagline leaves the one from matchResult in place.
 */
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { goBackToPlay } from '../play/grid/goBackToPlay';
import { ResultChip } from '../results/ResultChip';
import { ResultScreen } from '../results/ResultScreen';
import { matchResult } from './matchResult';
import { cardsLeft, type PartyMatchState } from './matchRules';
import type { PartyTeams } from './partySetup';

interface ResultStageProps {
  match: PartyMatchState;
  teams: PartyTeams;
  gameId: string;
  label: string;
  tagline?: string;
  /** Null until the match has been booked. */
  xp: number | null;
  onAgain: () => void;
  onExtend: (rounds: number) => void;
  onTeams: () => void;
}

/**
 * Feeds the button text, its spoken label and the number passed to onExtend, so the three agree.
 */
const MORE_ROUNDS = 3;

/** How the match ended, and three ways to go on with the same people. */
export function ResultStage({ match, teams, gameId, label, tagline, xp, onAgain, onExtend, onTeams }: ResultStageProps) {
  const { hero } = matchResult(match, teams, gameId, label);
  // Offered only while cardsLeft is above zero, because extra rounds need cards to draw.
  const more = { icon: 'plus', label: `+${MORE_ROUNDS} rounds`, a11y: `Play ${MORE_ROUNDS} more rounds`, on: () => onExtend(MORE_ROUNDS) } as const;
  const change = {
    icon: 'settings',
    label: 'Teams',
    a11y: 'Change teams and settings',
    on: () => {
      sfx.play('tap');
      onTeams();
    },
  } as const;
  // Null gives no chip, 30 gives "+30 XP", and 0 says that the daily cap is reached.
  const chips = xp === null ? undefined : <ResultChip icon="zap" color={C.yellow} label={xp > 0 ? `+${xp} XP` : 'Daily XP cap reached'} />;
  return (
    <ResultScreen
      hero={{ ...hero, ...(tagline && { tagline }), chips }}
      actions={{ social: false, playLabel: 'Rematch', onPlayAgain: onAgain, backLabel: 'Back to games', onBack: goBackToPlay, extra: cardsLeft(match) > 0 ? [more, change] : [change] }}
    />
  );
}
