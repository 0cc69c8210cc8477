/** The kit colours of a team. */
export interface TeamCrest {
  /**
   * The ground of the team's band, and of its button on a rival's page.
   */
  fill: string;
  band: string;
  /**
   * Serves as the accent of the band.
   */
  trim: string;
  ink: string;
  ball: string;
}

export interface CricketTeam {
  slug: string;
  name: string;
  /** On crests and pills. */
  code: string;
  /**
   * "ipl", "wpl" or, for teams outside both, "cricket".
   */
  league: string;
  crest: TeamCrest;
}

/**
 * Worn by cricket pages that come without a crest, such as one for a whole league.
 */
export const DEFAULT_CREST: TeamCrest = { fill: '#15803D', band: '#A16207', trim: '#FDE68A', ink: '#FFFFFF', ball: '#E11D48' };

const BALL = '#E11D48';

const team = (slug: string, name: string, code: string, colours: string): CricketTeam => {
  // The order is fill, band, trim, ink, parted by single spaces. A missing colour would become an
  // empty text and not an error, so each row has to give all four.
  const [fill = '', band = '', trim = '', ink = ''] = colours.split(' ');
  // The league is read from the slug: "ipl-mumbai" gives "ipl", while "gully-gladiators" has no
  // such prefix and gives "cricket".
  const league = /^(ipl|wpl)-/.exec(slug)?.[1] ?? 'cricket';
  return { slug, name, code, league, crest: { fill, band, trim, ink, ball: BALL } };
};

export const CRICKET_ENTITIES: readonly CricketTeam[] = [
  team('ipl-ahmedabad', 'Ahmedabad', 'AMD', '#1B2A49 #B68A35 #F3D38A #FFFFFF'),
  team('ipl-bengaluru', 'Bengaluru', 'BLR', '#B3142A #1A1A1A #E9C46A #FFFFFF'),
  team('ipl-chennai', 'Chennai', 'CHE', '#F9C80E #1D4E9E #0B2A5B #14213D'),
  team('ipl-delhi', 'Delhi', 'DEL', '#1D4ED8 #DC2626 #DBEAFE #FFFFFF'),
  team('ipl-hyderabad', 'Hyderabad', 'HYD', '#F26B1D #1A1A1A #FFE0C2 #111111'),
  team('ipl-jaipur', 'Jaipur', 'JPR', '#D6457F #1E3A8A #FFE3EE #111111'),
  team('ipl-kolkata', 'Kolkata', 'KOL', '#4A2273 #C9A227 #F5E6A8 #FFFFFF'),
  team('ipl-lucknow', 'Lucknow', 'LKO', '#0E7490 #EA580C #CFFAFE #FFFFFF'),
  team('ipl-mohali', 'Mohali', 'MOH', '#B91C1C #A8A29E #FECACA #FFFFFF'),
  team('ipl-mumbai', 'Mumbai', 'MUM', '#0B4F9E #C9A227 #BFDBFE #FFFFFF'),
  team('wpl-ahmedabad', 'Ahmedabad Women', 'AMD', '#C2570C #1B2A49 #FFE0C2 #FFFFFF'),
  team('wpl-bengaluru', 'Bengaluru Women', 'BLR', '#B3142A #1A1A1A #E9C46A #FFFFFF'),
  team('wpl-delhi', 'Delhi Women', 'DEL', '#1D4ED8 #DC2626 #DBEAFE #FFFFFF'),
  team('wpl-lucknow', 'Lucknow Women', 'LKO', '#5B21B6 #F59E0B #EDE9FE #FFFFFF'),
  team('wpl-mumbai', 'Mumbai Women', 'MUM', '#0B4F9E #C9A227 #BFDBFE #FFFFFF'),
  team('gully-gladiators', 'Gully Gladiators', 'GG', '#15803D #A16207 #FDE68A #FFFFFF'),
  team('rain-stopped-play-xi', 'Rain Stopped Play XI', 'RSP', '#155E75 #CBD5E1 #CFFAFE #FFFFFF'),
];

/**
 * Slugs must be unique, since a later team would replace an earlier one here.
 */
const BY_SLUG = new Map(CRICKET_ENTITIES.map((each) => [each.slug, each]));
/**
 * These double as slugs of the leagues' own pages, so isCricketSlug('ipl') is true although
 * cricketInfo('ipl') is null.
 */
const LEAGUES = ['ipl', 'wpl'];
const inLeague = ({ league }: CricketTeam) => LEAGUES.includes(league);

export const isCricketSlug = (slug: string | null | undefined): boolean => !!slug && (BY_SLUG.has(slug) || LEAGUES.includes(slug));

export const cricketInfo = (slug: string): CricketTeam | null => BY_SLUG.get(slug) ?? null;

/** The other teams of the same league. */
export function cricketRivals(slug: string, n = 4): CricketTeam[] {
  const own = cricketInfo(slug);
  // Without the league check, "gully-gladiators" would get "rain-stopped-play-xi" as a rival,
  // because both carry "cricket".
  if (!own || !inLeague(own)) return [];
  // Comparing by identity works because BY_SLUG holds the very objects of this list. The rivals
  // keep the list's order: "ipl-mumbai" gets Ahmedabad, Bengaluru, Chennai and Delhi.
  return CRICKET_ENTITIES.filter((each) => each !== own && each.league === own.league).slice(0, n);
}
