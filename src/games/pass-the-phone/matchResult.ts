/*
 * Turns the final match state into two views of the same outcome: a share record for friends and
 * the hero of the result screen, which carries that record along. winner and matchStats supply the
 * facts, teamOf the names and emojis, and the ranking is worked out here once for both views.
 * Winner and MVP are separate: either may be missing, and each has its own fallback text.
 */
import { unitFor } from '@/core/play/pointsText';
import type { HeroRank } from '../results/heroRanks';
import type { ResultHeroProps } from '../results/ResultHero';
import type { ResultShare } from '../results/resultRecord';
import { C } from '@/ui/tokens';
import { matchStats, type PartyMatchState, winner } from './matchRules';
import { guestPhoto } from '../roster/guestPhoto';
import { type PartyTeams, teamOf } from './partySetup';

interface MatchResult {
  share: ResultShare;
  hero: ResultHeroProps;
}

/** A finished match, told on the result screen and to friends. */
export function matchResult(match: PartyMatchState, names: PartyTeams, gameId: string, label: string): MatchResult {
  const won = winner(match);
  // Tested by type and not by truth, because team 0 can win and 0 is falsy.
  const best = typeof won === 'number' ? teamOf(names, won) : null;
  const { teams, mvp } = matchStats(match);
  // Null is tested for the same reason. The star joins the team's name and emoji with its
  // statistics, which are looked up by team number.
  const star = mvp === null ? null : { ...teamOf(names, mvp), ...teams[mvp]! };
  // Sorts a copy, since teams is indexed by team number and must keep its order. A rank is one
  // more than the position of the first team with the same points, so 5, 5 and 3 points rank 1, 1
  // and 3.
  const places = teams
    .toSorted((a, b) => b.points - a.points)
    .map((place, _, all) => ({ ...place, rank: 1 + all.findIndex(({ points }) => points === place.points) }));

  // The podium takes the first three places. Without a star, sub and stats are left out as keys,
  // because spreading null adds nothing.
  const share: ResultShare = {
    gameId,
    gameName: label,
    emoji: '🎉',
    headline: best ? `${best.name} wins` : "It's a tie!",
    podium: places.slice(0, 3).map(({ team, rank, points }) => ({ name: teamOf(names, team).name, rank, score: `${points} ${unitFor(points, 'pts')}` })),
    ...(star && {
      sub: `MVP ${star.name} · ${star.points} ${unitFor(star.points, 'pts')}`,
      stats: [
        { label: 'Best streak', value: star.bestStreak },
        { label: 'Correct', value: star.got },
      ],
    }),
  };
  // Unlike the podium, this lists all the teams. The tag counts correct answers and gets "×2" if
  // the team had at least one double.
  const ranks = places.map(({ team, rank, points, got, doubles }): HeroRank => {
    const { name, emoji } = teamOf(names, team);
    return { id: String(team), avatar: guestPhoto(team), rank, name: `${emoji} ${name}`, score: String(points), tag: `${got} got${doubles > 0 ? ' · ×2' : ''}` };
  });
  // The outcome follows best, but the MVP line follows star, so a draw can still name an MVP.
  const hero: ResultHeroProps = {
    share,
    accent: C.yellow,
    tagline: `${label} · pass the phone`,
    emoji: best ? '🏆' : '🤝',
    kicker: `${label.toUpperCase()} · FINAL`,
    big: best ? 'WINNER' : 'DRAW',
    outcome: best ? 'win' : 'draw',
    headline: best ? `${best.emoji} ${best.name} wins` : "It's a tie!",
    sub: star ? `👑 MVP: ${star.emoji} ${star.name}` : '🤝 MVP: everyone. Perfectly balanced.',
    ranks,
    // With four teams their places take that room, so that the rematch stays under the thumb.
    ...(star && ranks.length < 4 && {
      stats: [
        { label: 'Best streak', value: star.bestStreak, icon: 'fire' },
        { label: 'Correct', value: star.got, icon: 'check' },
        { label: 'MVP points', value: star.points, icon: 'zap' },
      ],
    }),
  };
  return { share, hero };
}
