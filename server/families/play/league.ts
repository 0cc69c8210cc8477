import { LEAGUE_TIERS, type LeagueTier } from '@/core/records/profile';
import { type Database, sql } from '../../database';
import { indiaDate, indiaDay, weekStart } from '../../indiaDays';
import { reachable } from '../people/people';

const GROUP = 30;
const UP = 7;
const DOWN = 5;

/** `outcome` is written when the week is over: where its player goes, as "promoted:gold" or "stay:silver". */
export const LEAGUE_TABLES = `
  create table league_places (
    week integer not null, person text not null references people on delete cascade, tier text not null, party integer not null,
    outcome text, primary key (week, person)
  ) strict;
  create index league_parties on league_places (week, tier, party);
  create index league_open on league_places (week) where outcome is null;
`;

interface Place {
  week: number;
  tier: LeagueTier;
  party: number;
  outcome: string | null;
}

interface Standing {
  id: string;
  username: string;
  avatar_url: string | null;
  xp: number;
}

/** More XP first, then whoever had it earlier. */
const standingsOf = (db: Database, { week, tier, party }: Place) =>
  db.all<Standing>(sql`select people.id, username, avatar_url, coalesce(sum(earnings.xp), 0) as xp
    from league_places join people on people.id = league_places.person
    left join earnings on earnings.person = people.id and day between ${week} and ${week + 6} and ranked
    where week = ${week} and tier = ${tier} and party = ${party}
    group by people.id order by xp desc, max(at), people.id`);

/** Nobody falls out of the lowest league or rises above the highest, and a small group rather rises. */
function zoneOf(rank: number, size: number, tier: LeagueTier): 'promote' | 'stay' | 'demote' {
  if (rank <= UP) return tier === LEAGUE_TIERS.at(-1) ? 'stay' : 'promote';
  return rank > size - DOWN && tier !== LEAGUE_TIERS[0] ? 'demote' : 'stay';
}

/** On Monday each group that was still open sends its players up and down. */
function closeWeeks(db: Database): void {
  const monday = weekStart(indiaDay());
  const over = db.all<Place>(sql`select distinct week, tier, party from league_places where outcome is null and week < ${monday}`);
  for (const place of over) {
    const standings = standingsOf(db, place);
    standings.forEach(({ id }, i) => {
      const at = LEAGUE_TIERS.indexOf(place.tier);
      const zone = zoneOf(i + 1, standings.length, place.tier);
      const outcome = { promote: `promoted:${LEAGUE_TIERS[at + 1]}`, demote: `demoted:${LEAGUE_TIERS[at - 1]}`, stay: `stay:${place.tier}` }[zone];
      db.run(sql`update league_places set outcome = ${outcome} where week = ${place.week} and person = ${id}`);
    });
  }
}

function lastPlace(db: Database, person: string): Place | undefined {
  closeWeeks(db);
  return db.get<Place>(sql`select * from league_places where person = ${person} order by week desc limit 1`);
}

const tierAfter = (place: Place | undefined): LeagueTier => {
  const next = place?.outcome?.split(':')[1];
  return LEAGUE_TIERS.find((tier) => tier === next) ?? place?.tier ?? 'bronze';
};

/** The league somebody plays in, or will as soon as they play this week. */
export const tierOf = (db: Database, person: string): LeagueTier => tierAfter(lastPlace(db, person));

/** The first XP of a week brings a place in a group of one's league. */
export function joinLeague(db: Database, person: string, day: number): void {
  const week = weekStart(day);
  if (db.get(sql`select 1 from league_places where week = ${week} and person = ${person}`)) return;
  const tier = tierOf(db, person);
  const { party, size } = db.get<{ party: number; size: number }>(sql`select party, count(*) as size from league_places
    where week = ${week} and tier = ${tier} group by party order by party desc limit 1`) ?? { party: 0, size: 0 };
  db.run(sql`insert into league_places (week, person, tier, party) values (${week}, ${person}, ${tier}, ${size < GROUP ? party : party + 1})`);
}

export function leagueOf(db: Database, person: string, address: (path: string | null) => string | null) {
  const today = indiaDay();
  const week = weekStart(today);
  const last = lastPlace(db, person);
  const before = db.get<{ outcome: string }>(sql`select outcome from league_places where person = ${person} and week = ${week - 7}`);
  const joined = last?.week === week;
  const tier = tierAfter(last);
  const standings = joined ? standingsOf(db, last) : [];
  const members = standings.map(({ id, username, avatar_url, xp }, i) => {
    // Whoever is behind a wall keeps their place, but has neither name nor face.
    const seen = db.get(sql`select 1 where ${reachable(person, sql`${id}`)}`);
    return {
      rank: i + 1,
      userId: id,
      username: seen ? username : null,
      avatarUrl: seen ? address(avatar_url) : null,
      weekXp: xp,
      me: id === person,
      zone: zoneOf(i + 1, standings.length, tier),
    };
  });
  const mine = members.find(({ me }) => me);
  return {
    tier,
    week: indiaDate(week),
    daysLeft: week + 7 - today,
    // The phone says nothing of a week that changed nothing.
    lastResult: before?.outcome.replace(/^stay:.*/, 'stay') ?? null,
    joined,
    rank: mine?.rank ?? null,
    weekXp: mine?.weekXp ?? 0,
    members,
  };
}
