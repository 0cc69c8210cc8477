/*
 * Puts people into small squads for one week, each with its own private chat channel. A request to
 * join records a wish for the week, then form() lets formSquads group those still waiting and
 * writes the channel, squad and member rows; if the asker is still alone, callResidents adds
 * wishes of residents after a delay and runs form() again. The week string ties the wishes and
 * squads together, and squadOf finds a person's squad only in the current week. Past weeks are
 * closed by closeOld, which runs before the state is read or a wish is added. Keep votes and
 * departures both end in countKeeps, which may mark the squad as kept.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { ageBandOfBirthDate } from '@/core/people/ageRules';
import { channelLivePath } from '@/channels/channelRoutes';
import { DAY_MS } from '@/core/time';
import { roastAgeGroup } from '@/match/cardRules';
import { humourMatch } from '@/match/humourRules';
import { roastSquadActionPath, roastSquadGamePath, roastSquadKeepPath, roastSquadOptInPath, roastSquadPath } from '@/match/matchRoutes';
import { formSquads, FRESH_DAYS, SQUAD_SIZE, squadKept, squadPrompt, squadWeekEnd, squadWeekOf } from '@/match/squadRules';
import { sql } from '../../database';
import { serverNow } from '../../clock';
import { indiaDate, indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { squadFormed } from '../../noticeCopy';
import { notFound, Refusal } from '../../refusal';
import { isHere } from '../../rooms/room';
import { roomGlance } from '../../rooms/roomGlance';
import { loadRoom } from '../../rooms/roomStore';
import type { Invites } from '../../rooms/invites';
import names from '../../rooms/squadNames.json';
import { asker, type Env, type Services } from '../../services';
import talk from '../../town/squadTalk.json';
import { groups, replaceOwners } from '../channels/groups';
import { type Person, personById, reachable, report } from '../people/people';
import { laughApart } from './acquaintance';
import { blockPerson, maskOf } from './masks';
import { allowsRecommendations, humourOf } from './memes';
import { residents } from './residents';

/**
 * The key on squad_wishes makes a repeated wish harmless. Someone who leaves a squad keeps their
 * weekly_members row with active = 0, and the opt-in route relies on that row to refuse them a
 * second squad in the same week. If the channel is deleted, the squad row survives with a null
 * channel.
 */
const TABLES = `
  create table squad_wishes (person text not null references people on delete cascade, week text not null, primary key (person, week)) strict;
  create table weekly_squads (
    id text primary key, week text not null, channel text references channels on delete set null, kept integer not null default 0,
    over integer not null default 0, game text, code text
  ) strict;
  create table weekly_members (
    squad text not null references weekly_squads on delete cascade, person text not null references people on delete cascade,
    keep integer not null default 0, active integer not null default 1, primary key (squad, person)
  ) strict;
  create index weekly_members_of on weekly_members (person);
`;

interface Squad {
  id: string;
  week: string;
  channel: string | null;
  kept: number;
  game: string | null;
  code: string | null;
}

/**
 * A full people row plus the two flags of the membership, both stored as 0 or 1.
 */
interface Member extends Person {
  keep: number;
  active: number;
}

const RESIDENT_AFTER_MS = 8000;
const THINKS_MS = 12_000;
/**
 * Partial makes a prompt without prepared lines come out as undefined, which letAnswer turns into
 * an empty list.
 */
const answersTo: Partial<Record<string, string[]>> = talk;
/**
 * The upper bound of randomInt is exclusive, so three words give an index of 0, 1 or 2. An empty
 * list makes randomInt throw.
 */
const oneOf = (words: readonly string[]) => words[randomInt(words.length)]!;

/** Four people who laugh alike share a group for a week, and may keep it. */
export function weeklySquads(services: Services, { letResidentCome }: Pick<Invites, 'letResidentCome'>): void {
  const { app, db, notify, now } = services;
  db.tables(TABLES);
  const { post, say } = groups(services);
  const { isAway, later } = residents(services);

  // Worked out anew at each call, so a delayed callback uses the week in which it runs, not the
  // one in which it was scheduled.
  const thisWeek = () => squadWeekOf(serverNow());
  const bandOf = ({ birth_date }: Pick<Person, 'birth_date'>) => ageBandOfBirthDate(birth_date);
  // Includes those who have left, so callers that care must check active. The rowid keeps the
  // order in which form() inserted the members, which letAnswer needs to pair members with lines.
  const membersOf = (squad: string) =>
    db.all<Member>(sql`select people.*, keep, active from weekly_members join people on id = person where squad = ${squad} order by weekly_members.rowid`);
  // Finds nothing for somebody who has left, nor for a squad of an earlier week, even a kept one.
  const squadOf = (person: string) =>
    db.get<Squad>(sql`select weekly_squads.* from weekly_squads join weekly_members on squad = id where person = ${person} and active and week = ${thisWeek()}`);
  const wishes = (person: string) => !!db.get(sql`select 1 from squad_wishes where person = ${person} and week = ${thisWeek()}`);

  /** Those who want a squad this week and have had none. */
  const waiting = () =>
    db.all<Person>(sql`select people.* from squad_wishes join people on id = person where week = ${thisWeek()} and deletion_at is null
      and person not in (select person from weekly_members join weekly_squads on id = squad where week = ${thisWeek()})`);

  /** The groups of past weeks close, unless their people kept them. */
  function closeOld(): void {
    // Must be used before the update below sets over, because it selects squads that are not over
    // yet; in the opposite order no channel would be archived. Weeks are compared as text, so
    // their strings have to sort by time.
    const old = sql`(select channel from weekly_squads where week < ${thisWeek()} and not kept and not over)`;
    db.run(sql`update channels set archived_at = ${now()} where archived_at is null and id in ${old}`);
    // Kept squads are marked as over too. Only their channel escapes the archiving above.
    db.run(sql`update weekly_squads set over = 1 where week < ${thisWeek()}`);
  }

  /** The prompt as the group reads it today. */
  const promptOf = (squad: string) => squadPrompt(squad, indiaDate(indiaDay()));

  /** Residents answer the prompt of the day, one after the other. */
  function letAnswer(c: Context<Env>, { id, channel }: Pick<Squad, 'id'> & { channel: string }): void {
    const lines = answersTo[promptOf(id)] ?? [];
    // The member at index i gets line i after (i + 1) * 12 seconds: the first after 12, the second
    // after 24. Membership is looked up when the time comes, since the person may have left the
    // channel by then. A member without a line stays silent.
    membersOf(id).forEach((person, i) => {
      later(person.id, (i + 1) * THINKS_MS, () => {
        const isIn = !!db.get(sql`select 1 from members where channel = ${channel} and person = ${person.id}`);
        if (isIn && lines[i]) post(c, channel, { content: lines[i], mediaUrl: null, mediaType: null, meta: null }, person.id);
      });
    });
  }

  // Both callers run this inside db.together, after adding a wish. Running it again is harmless,
  // because waiting() leaves out whoever already has a squad this week. People without an age band
  // are dropped before the grouping.
  function form(c: Context<Env>): void {
    const people = waiting().flatMap((person) => {
      const band = bandOf(person);
      return band ? [{ id: person.id, band, fresh: Date.now() - Date.parse(person.joined) < FRESH_DAYS * DAY_MS, ...humourOf(db, person.id) }] : [];
    });
    const apart = (one: string, other: string) => !!db.get(sql`select 1 from walls where person = ${one} and other = ${other}`) || laughApart(db, one, other);
    for (const { ids } of formSquads(people, apart, thisWeek())) {
      const [id, channel, at] = [randomUUID(), randomUUID(), now()];
      // The channel is written first because the squad row refers to it, and the squad before its
      // members for the same reason. Its member cap is the squad size, so a full squad leaves no
      // room for others.
      db.run(sql`insert into channels (id, name, type, description, icon, is_private, approval, member_cap, created_at)
        values (${channel}, ${`${oneOf(names.first)} ${oneOf(names.second)}`.toLowerCase()}, 'chat', 'A roast squad of one week.', '🔥', 1, 1, ${SQUAD_SIZE}, ${at})`);
      db.run(sql`insert into weekly_squads (id, week, channel) values (${id}, ${thisWeek()}, ${channel})`);
      ids.forEach((person, i) => {
        db.run(sql`insert into weekly_members (squad, person) values (${id}, ${person})`);
        // The first id of the group becomes the owner of the channel, the others plain members.
        db.run(sql`insert into members values (${channel}, ${person}, ${i ? 'member' : 'owner'}, ${at})`);
        notify(person, null, squadFormed);
      });
      letAnswer(c, { id, channel });
    }
  }

  /** Where few people live, some of the town fill up a squad. */
  function callResidents(c: Context<Env>, me: Person): void {
    // The caller must have checked that this person has an age band; the exclamation mark relies
    // on it.
    const group = roastAgeGroup(bandOf(me)!);
    const mine = humourOf(db, me.id);
    // Candidates must be reachable, away, of the same age group and without a wish this week. The
    // random part stays below 0.5, so it reorders only close matches: a signal of 1.0 can overtake
    // 1.4 but not 1.6.
    const able = db
      .all<Person>(sql`select * from people where id <> ${me.id} and ${reachable(me.id, sql`id`)}
        and id not in (select person from squad_wishes where week = ${thisWeek()})`)
      .filter((person) => isAway(person.id) && bandOf(person) && roastAgeGroup(bandOf(person)!) === group && !laughApart(db, me.id, person.id))
      .map((person) => ({ person, signal: humourMatch(mine, humourOf(db, person.id)).signal + Math.random() / 2 }))
      .toSorted((one, other) => other.signal - one.signal);
    // The asker is already among those waiting. With a squad size of 4 and one person waiting,
    // three residents are called; with more waiting than fit, the result is 0 rather than a
    // negative number, which slice would count from the end.
    const missing = Math.max(0, SQUAD_SIZE - waiting().length);
    for (const { person } of able.slice(0, missing)) {
      later(person.id, RESIDENT_AFTER_MS, () => {
        // The person may have opted out or left during the delay, and both delete the wish. Each
        // resident then adds their own wish and tries to form a squad, so the one who completes a
        // group sets it off.
        if (!wishes(me.id)) return;
        db.together(() => {
          db.run(sql`insert or ignore into squad_wishes values (${person.id}, ${thisWeek()})`);
          form(c);
        });
      });
    }
  }

  function stateOf(c: Context, me: string) {
    const squad = squadOf(me);
    // The wish stays stored once a squad exists, so opted_in also checks for a squad and means
    // "still waiting".
    return {
      available: true,
      week: thisWeek(),
      ends_at: squadWeekEnd(thisWeek()),
      opted_in: !squad && wishes(me),
      consent: allowsRecommendations(db, me) ? 'on' : 'off',
      squad: squad ? squadRecord(c, me, squad) : null,
    };
  }

  /** Once it is over and everybody has gone, another night can begin. */
  function isOn(me: string, game: string, code: string): boolean {
    const { status } = roomGlance(db, me, game, code);
    const room = loadRoom(db, code)?.room;
    // An ended game still counts as on while its room is also marked as ended and somebody is
    // present. Any other status counts as on except expired. A room that can't be loaded gives
    // false for an ended game.
    return status === 'ended' ? room?.status === 'ended' && room.seats.some(isHere) : status !== 'expired';
  }

  function squadRecord(c: Context, me: string, { id, channel, kept, game, code }: Squad) {
    // People who left disappear from the record. The others appear under the alias and seed that
    // this particular viewer has for them, so two viewers can get different ones.
    const members = membersOf(id).filter(({ active }) => active);
    return {
      id,
      channel_id: channel,
      my_keep: members.some((member) => member.id === me && member.keep === 1),
      prompt: promptOf(id),
      kept: kept === 1,
      game: game && code && isOn(me, game, code) ? { game, code } : null,
      members: members.map((member) => ({
        id: member.id,
        ...(member.id === me ? { alias: '', seed: 0 } : { alias: maskOf(db, me, member.id).alias, seed: maskOf(db, me, member.id).seed }),
        username: member.username,
        avatar_url: absolute(c, member.avatar_url),
        me: member.id === me,
        keep: member.keep === 1,
      })),
    };
  }

  app.get(roastSquadPath.pattern, (c) =>
    c.json(
      db.together(() => {
        closeOld();
        return stateOf(c, asker(c));
      }),
    ),
  );

  app.post(roastSquadOptInPath.pattern, async (c) => {
    const [me, on] = [personById(db, asker(c))!, (await readInput(c)).flag('on')];
    // Opting out removes the wish only while there is no squad. Afterwards the wish stays, and
    // leave() is what deletes it.
    if (!on) db.run(sql`delete from squad_wishes where person = ${me.id} and week = ${thisWeek()} and ${!squadOf(me.id)}`);
    else {
      if (!allowsRecommendations(db, me.id)) throw new Refusal(403, 'no_consent', 'Personalised recommendations are off.');
      if (!bandOf(me)) throw new Refusal(403, 'no_birthday', 'Add your birthday in Settings first. Squads are of one age group.');
      const had = db.get(sql`select 1 from weekly_members join weekly_squads on id = squad where person = ${me.id} and week = ${thisWeek()} and not active`);
      if (had) throw new Refusal(409, 'left', "You left this week's squad. The next ones form on Monday.");
      // Old groups are closed before the new wish is stored, and form() runs last so that it sees
      // this wish.
      db.together(() => {
        closeOld();
        db.run(sql`insert or ignore into squad_wishes values (${me.id}, ${thisWeek()})`);
        form(c);
      });
      // Residents are called only if the people already waiting were not enough to give this
      // person a squad.
      if (!squadOf(me.id)) callResidents(c, me);
    }
    return c.json(stateOf(c, me.id));
  });

  function find(c: Context<Env>): Squad {
    const squad = squadOf(asker(c));
    // A squad of another person, of a past week or one already left gives the same "not found".
    // With no squad the left side is undefined, which differs from the id in the path.
    if (squad?.id !== c.req.param('squadId')) throw notFound('That squad');
    return squad!;
  }

  app.post(roastSquadKeepPath.pattern, async (c) => {
    const [squad, keep] = [find(c), (await readInput(c)).flag('keep')];
    // Kept is final: later votes, including a withdrawn one, change nothing.
    if (squad.kept) return c.json({});
    db.run(sql`update weekly_members set keep = ${keep} where squad = ${squad.id} and person = ${asker(c)}`);
    countKeeps(squad.id);
    // Residents stay where somebody wants them to.
    if (keep) {
      for (const { id } of membersOf(squad.id)) {
        later(id, RESIDENT_AFTER_MS, () => {
          // The check on active keeps a delayed vote from counting for somebody who left in the
          // meantime.
          db.run(sql`update weekly_members set keep = 1 where squad = ${squad.id} and person = ${id} and active`);
          countKeeps(squad.id);
        });
      }
    }
    return c.json({});
  });

  // Sets kept but never clears it. It has to run after each change of keep or active, since
  // squadKept judges both flags, and a departure changes them just as a vote does.
  function countKeeps(squad: string): void {
    const members = membersOf(squad).map((member) => ({ active: member.active === 1, keep: member.keep === 1 }));
    if (squadKept(members)) db.run(sql`update weekly_squads set kept = 1 where id = ${squad}`);
  }

  app.post(roastSquadGamePath.pattern, async (c) => {
    const [squad, input] = [find(c), await readInput(c)];
    const [game, code] = [input.oneOf('game', ['party']), input.text('code', { min: 1, max: 20 })];
    // The code must belong to an existing room of the same game before it is stored for the whole
    // squad. A later game replaces the earlier one.
    if (loadRoom(db, code)?.room.game !== game) throw notFound('That room');
    db.run(sql`update weekly_squads set game = ${game}, code = ${code} where id = ${squad.id}`);
    for (const { id, active } of membersOf(squad.id)) if (active) letResidentCome(c, { game, code }, id);
    return c.json({});
  });

  // Ends the membership in the squad first, then in the channel. The early return covers a deleted
  // channel and somebody who has already left the chat. The notice is posted while the person is
  // still a member, and replaceOwners comes last because the leaver may have been the owner.
  function leave(c: Context<Env>, { id, channel }: Squad): void {
    const me = asker(c);
    db.run(sql`update weekly_members set active = 0, keep = 0 where squad = ${id} and person = ${me}`);
    db.run(sql`delete from squad_wishes where person = ${me} and week = ${thisWeek()}`);
    countKeeps(id);
    if (!channel || !db.get(sql`select 1 from members where channel = ${channel} and person = ${me}`)) return;
    say(c, channel, 'left');
    db.run(sql`delete from members where channel = ${channel} and person = ${me}`);
    services.live.expel(channelLivePath(channel), me);
    replaceOwners(db);
  }

  app.post(roastSquadActionPath.pattern, async (c) => {
    const [me, squad, input, action] = [asker(c), find(c), await readInput(c), c.req.param('action')];
    if (action === 'leave') {
      db.together(() => leave(c, squad));
      return c.json({});
    }
    // The search includes members who have left, so they can still be reported or blocked. Oneself
    // is ruled out.
    const other = membersOf(squad.id).find(({ id }) => id === input.text('user') && id !== me);
    if (!other || (action !== 'report' && action !== 'block')) throw notFound('That');
    if (action === 'report') report(db, now(), me, 'person', other.id, input.text('reason', { min: 1, max: 200 }));
    else {
      // Blocking also takes the blocker out of the squad, so that the two don't go on sharing its
      // chat. Reporting leaves the squad as it is.
      db.together(() => {
        blockPerson(db, me, other.id, true, now());
        leave(c, squad);
      });
    }
    return c.json({});
  });
}
