/*
 * Chooses the wording for the match card, the Buzz cards and the plan tiles. The functions are
 * pure: they take records and give back text, or null where there is nothing worth saying, and the
 * components decide how it looks.
 */
import type { BuzzCardData } from '@/buzz/buzzRecords';
import { compactCount } from '@/buzz/buzzLabels';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import type { PlanTeaser } from '@/core/rest/apiPlay';
import { matchPctOf } from '@/match/matchPct';
import { type TierLabel, TIERS } from '@/ui/tokens';

/** The words on Home's shelves. */

interface MatchHero {
  kicker: string;
  title: string;
  line: string;
  /** On the button. */
  call: string;
  /** Of the match's tier. */
  accent?: string;
}

/**
 * `RadarHero` compares with this very object to choose how the line is fitted, so return it as it
 * is and not as a copy.
 */
export const MATCH_TEASER: MatchHero = {
  kicker: 'ROAST MATCH',
  title: 'Find your roast vibe',
  line: 'Same memes, same chaos. Match with friends who laugh like you.',
  call: 'FIND MY MATCHES  →',
};

export function matchHeroOf(suggestions: readonly MatchSuggestion[]): MatchHero {
  const fresh = suggestions.filter(({ status }) => status === 'new');
  // The first new match that can be named wins, even if hidden ones stand before it.
  const match = fresh.find(({ revealed, username }) => revealed && username);
  if (match) {
    // Own keys only, as `in` would also accept inherited names such as `toString`. An unknown tier
    // has no label or colours to show.
    if (!Object.hasOwn(TIERS, match.label)) return MATCH_TEASER;
    const { label, colors } = TIERS[match.label as TierLabel];
    const why = match.top_reason || `reacted to ${match.overlap_count} of the same posts`;
    return {
      kicker: match.incoming ? 'WANTS TO BE FRIENDS' : `${label.toUpperCase()} ROAST MATCH`,
      title: `You & @${match.username}`,
      line: `${why} · ${matchPctOf(match)}%`,
      call: match.incoming ? 'ADD BACK  →' : 'SEE THE PROOF  →',
      accent: colors[0],
    };
  }
  if (fresh.length === 0) return MATCH_TEASER;
  // There is at least one new match here, so `fresh[0]` exists. The count is of new ones: a single
  // match with a reason gives "1 match today." and that reason.
  return {
    kicker: 'ROAST MATCH · DAILY 10',
    title: 'Your daily 10 are ready',
    line: `${fresh.length} ${fresh.length === 1 ? 'match' : 'matches'} today. ${fresh[0]!.top_reason || 'Same topics, same memes.'}`,
    call: "SEE TODAY'S 10  →",
  };
}

export function buzzCountLine({ conversations, followers }: Pick<BuzzCardData, 'conversations' | 'followers'>, trending: boolean): string | null {
  // A trending page that nobody talks about falls through to its followers.
  if (trending && conversations > 0) return `${compactCount(conversations)} talking`;
  return followers > 0 ? `${compactCount(followers)} following` : null;
}

const FEW_SPOTS = 10;

export function spotsLine({ capacity, booked, city }: Pick<PlanTeaser, 'capacity' | 'booked' | 'city'>): string {
  // Zero means no cap and must be tested first: with 40 booked, the subtraction would give -40 and
  // read as sold out.
  if (capacity === 0) return `Open entry · ${city}`;
  const left = capacity - booked;
  // Also covers a plan with more bookings than spots.
  if (left <= 0) return 'Sold out';
  return left < FEW_SPOTS ? `🔥 ${left} ${left === 1 ? 'spot' : 'spots'} left` : `${left} spots · ${city}`;
}
