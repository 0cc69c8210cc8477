/*
 * Works out what the band of a page shows from its style, metadata and entity. `bandFacts` first
 * decides whether there is anything to tell, then fills one record in which the parts that don't
 * belong to the style stay null or empty. Consumers can therefore go by the fields and need not
 * test the style again.
 */
import { crestFor } from '../../adda/colleges';
import { kCount } from '../../board/kCount';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { type CricketTeam, cricketInfo, cricketRivals } from '../../styles/cricketTeams';
import type { BuzzStyle } from '../../styles/entityStyles';
import { type StyleChip, styleChips } from '../../styles/styleWords';

export interface BandStat {
  key: string;
  value: string;
}

/** What the band of a page tells. */
export interface BandFacts {
  /**
   * Null for every style but cricket.
   */
  club: CricketTeam | null;
  /** A team goes by its code and league. */
  clubLine: string;
  crest: string;
  chips: StyleChip[];
  stats: BandStat[];
  rivals: CricketTeam[];
  cast: readonly string[];
  mustTry: readonly string[];
  /** 0 to 5. */
  spice: number | null;
  trailer: string | null;
}

export const styleHasBand = (style: BuzzStyle): boolean => style !== 'generic';

const LEAGUES: Readonly<Record<string, string>> = { ipl: 'IPL', wpl: 'WPL', india: 'India' };

function statsOf({ pulse, roasts_30d }: BuzzEntityPage): BandStat[] {
  const { trending_rank, followers, active_now } = pulse;
  // A number of 0 or less gives false, which the filter at the end removes, so only stats with
  // something to show remain.
  const count = (key: string, n: number): BandStat | false => n > 0 && { key, value: kCount(n) };
  return [
    !!trending_rank && { key: 'Trending', value: `#${trending_rank}` },
    count('followers', followers),
    count('roasts 30d', roasts_30d),
    count('Live now', active_now),
  ].filter((stat) => stat !== false);
}

/** Null for a page without a style that has nothing to tell either. */
export function bandFacts(page: BuzzEntityPage): BandFacts | null {
  const { style, meta, entity } = page;
  const { slug, name } = entity;
  const known = styleChips(style, meta);
  // A styled page gets its band even without chips; a generic one needs at least one chip.
  if (!styleHasBand(style) && known.length === 0) return null;

  const club = style === 'cricket' ? cricketInfo(slug) : null;
  // These words also keep the chips from repeating the club line: code "ABC" in league "ipl" gives
  // "ABC · IPL", and a chip labelled "IPL" is then dropped.
  const named = club ? [club.code, LEAGUES[club.league] ?? ''].filter(Boolean) : [];
  // The code in the metadata goes first; the lookup by slug and name is the fallback.
  const campus = style === 'college' ? meta.college_code || crestFor(slug, name) : '';
  // A spice level of 0 survives, because `??` replaces only null and undefined.
  return {
    club,
    clubLine: named.join(' · '),
    crest: club?.code ?? campus,
    chips: known.filter(({ label }) => !named.includes(label)),
    stats: style === 'cricket' || style === 'college' ? statsOf(page) : [],
    rivals: style === 'cricket' ? cricketRivals(slug) : [],
    cast: (style === 'cinema' && meta.cast) || [],
    mustTry: ((style === 'restaurant' || style === 'dish') && meta.must_try) || [],
    spice: (style === 'dish' ? meta.spice_level : null) ?? null,
    trailer: (style === 'cinema' && meta.trailer_url) || null,
  };
}
