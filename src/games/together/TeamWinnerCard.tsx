/*
 * Turns a finished or early-ended match into the result screen. The result is worked out once per
 * render, and its headline and line feed both the visible hero and the card for sharing, so the
 * two agree. A sound and a haptic go with the outcome.
 */
import { useEffect } from 'react';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import type { TogetherGame } from '../catalogue/togetherGames';
import { goBackToPlay } from '../play/grid/goBackToPlay';
import { ResultScreen } from '../results/ResultScreen';
import { fmtScore, type TeamMatch } from './teamMatch';
import { packForDeck, teamHeadline, teamResult, teamResultLine } from './teamResult';

interface TeamWinnerCardProps {
  game: TogetherGame;
  match: TeamMatch;
  onPlayAgain: () => void;
  onNewGame: () => void;
}

/**
 * Both tables are looked up by the outcome, so a new outcome needs an entry in each.
 */
const BIG = { win: 'WINNER', tie: 'IT’S A TIE', none: 'NO WINNER' };
const POSES = { win: 'champ', tie: 'cheeky', none: 'comeback' } as const;

/** How the night ended, and who has to hear about it. */
export function TeamWinnerCard({ game, match, onPlayAgain, onNewGame }: TeamWinnerCardProps) {
  const result = teamResult(match);
  const { outcome, rows, highlights, turnsPlayed, totalTurns, early } = result;
  const { mvp, bestStreak, totalCards, passes } = highlights;
  // Depends on the outcome alone, so drawing the screen again does not repeat the sound. A tie is
  // celebrated like a win; only 'none' gets the quieter pair.
  useEffect(() => {
    const won = outcome !== 'none';
    haptic[won ? 'success' : 'tap']();
    sfx.play(won ? 'win' : 'reveal');
  }, [outcome]);
  const headline = teamHeadline(result);
  // The last argument comes from the match and not from chance, so it stays the same each time
  // this result is drawn.
  const line = teamResultLine(result, packForDeck(game.deck), turnsPlayed + totalCards);
  // The podium takes the first three rows, while the player count covers all teams. Without a best
  // streak that entry is left out.
  const share = {
    gameId: game.id,
    gameName: game.name,
    emoji: game.emoji,
    headline: outcome === 'win' ? `${headline} 👑` : headline,
    sub: line,
    pose: POSES[outcome],
    players: rows.length,
    podium: rows.slice(0, 3).map(({ name, rank, score }) => ({ name, rank, score: fmtScore(score), mascot: null })),
    stats: [
      { label: 'Cards', value: totalCards },
      { label: 'Passes', value: passes },
      ...(bestStreak ? [{ label: 'Best streak', value: bestStreak.streak }] : []),
    ],
    text: `${headline} ${line} (${game.name} on Quipzy)`,
    accent: C.yellow,
  };
  // The hero shows its three stats only with fewer than four teams, and only if there are both an
  // mvp and a streak. The screen knows a win or a draw here, so 'none' is passed as a draw too.
  return (
    <ResultScreen
      hero={{
        share,
        accent: C.yellow,
        kicker: early ? `ENDED EARLY · ${turnsPlayed}/${totalTurns} TURNS` : `${game.name.toUpperCase()} · FINAL`,
        big: BIG[outcome],
        headline,
        sub: line,
        emoji: game.emoji,
        outcome: outcome === 'win' ? 'win' : 'draw',
        ranks: rows.map(({ team, name, score, rank, correct, passed }) => ({ id: String(team), rank, name, score: fmtScore(score), tag: `${correct}\u00A0correct · ${passed}\u00A0passed` })),
        ...(mvp && bestStreak && rows.length < 4 && {
          stats: [
            { label: 'Most correct', value: mvp.correct, icon: 'check' as const },
            { label: 'Best streak', value: bestStreak.streak, icon: 'fire' as const },
            { label: 'Total cards', value: totalCards, icon: 'cards' as const },
          ],
        }),
      }}
      actions={{
        social: false,
        onPlayAgain,
        backLabel: 'Back to games',
        onBack: goBackToPlay,
        extra: [{ icon: 'settings', label: 'New game', a11y: 'Set up a new game', on: onNewGame }],
      }}
    />
  );
}
