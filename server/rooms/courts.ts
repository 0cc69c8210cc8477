import { randomUUID } from 'node:crypto';
import type { Context, Handler } from 'hono';
import { channelLivePath } from '@/channels/channelRoutes';
import { channelCan, isChannelStaff, joinDecision } from '@/channels/channelRules';
import { courtEndPath, courtLeaderboardPath, liveCourtPath } from '@/games/court/courtRoutes';
import type { CourtMatch } from '@/games/court/courtRoom';
import { courtLeaderboard, type CourtTrialRecord, tallyCourt } from '@/games/court/courtRules';
import { courtVerdictLine } from '@/games/court/courtVerdictLine';
import { roomsPath } from '@/games/rooms/roomRoutes';
import { sql } from '../database';
import { groups, isFull, visibilityOf } from '../families/channels/groups';
import { addMessage, messageRecords } from '../families/chat/messages';
import { personById } from '../families/people/people';
import { readInput } from '../input';
import { absolute } from '../media/media';
import { notFound, notYours, Refusal } from '../refusal';
import { asker, type Env, type Services } from '../services';
import { courtNews, courtOf } from './courtStore';
import type { Host } from './host';
import { knows, personIn, type Room } from './room';

const TABLES = `
  create table court_trials (
    id text primary key, channel text not null references channels on delete cascade, at text not null, verdict text not null, reason text not null,
    accused text not null, judge text not null, prosecutors text not null, defenders text not null
  ) strict;
  create index court_trials_of on court_trials (channel);
`;

interface Trial {
  verdict: string;
  reason: string;
  accused: string;
  judge: string;
  prosecutors: string;
  defenders: string;
}

/** Answers a path of rooms under both of its names. */
export type Answers = (pattern: string, method: 'get' | 'post', handler: Handler<Env>) => void;

/** What a Roast Court is to the group whose members hold it. */
export function courts(services: Services) {
  const { app, db, live, now } = services;
  const { channelFor, isMember, isReadable, refuseArchived, admit } = groups(services);
  db.tables(TABLES);
  /** Pictures need an address, and a verdict comes from a clock that has none. */
  let address = 'http://localhost/';

  /** The verdict of the trial that has just ended goes into the chat, signed by somebody who belongs there. */
  function report({ code, settings, seats, known, hostId }: Room, state: CourtMatch): void {
    const channel = settings.channelId as string;
    const { ruling, roles, votes } = state;
    if (!ruling || !roles) return;
    const [id, at] = [randomUUID(), now()];
    db.run(sql`insert into court_trials values (${id}, ${channel}, ${at}, ${ruling.verdict}, ${ruling.reason}, ${roles.accused}, ${roles.judge},
      ${JSON.stringify(roles.prosecutors)}, ${JSON.stringify(roles.defenders)})`);
    const sender = [roles.judge, hostId, ...seats.map((seat) => seat.id)].find((person) => isMember(person, channel));
    if (!sender) return;
    const nameOf = (person: string) => known.find((one) => one.id === person)?.name ?? 'somebody';
    const { guilty, notGuilty, meter } = tallyCourt(votes);
    const punishment = ruling.skipped ? null : (ruling.punishment?.text ?? null);
    const court = {
      trialId: id,
      code,
      accused: nameOf(roles.accused),
      judge: nameOf(roles.judge),
      crime: state.case!.text,
      verdict: ruling.verdict,
      reason: ruling.reason,
      guilty,
      notGuilty,
      meter,
      punished: nameOf(ruling.punishedId),
      punishment,
      emoji: ruling.punishment?.emoji ?? '⚖️',
    };
    const content = courtVerdictLine(court.accused, court.crime, court.verdict, punishment);
    const row = addMessage(db, at, channel, sender, { content, mediaUrl: null, mediaType: null, meta: { court } });
    const here = { req: { url: address } } as Context;
    live.toEach(channelLivePath(channel), (person) => ({ type: 'message', message: messageRecords(here, db, person, [row])[0] }));
  }

  /** Another court that the group holds by now. */
  function anotherThan({ code, settings }: Room): Room | undefined {
    const held = courtOf(db, settings.channelId as string);
    return held?.code === code ? undefined : held;
  }

  return {
    /** An old verdict that is still read must not become a second court. */
    barred: (room: Room): string | undefined => (room.game === 'court' && anotherThan(room) ? 'Your group has opened another court.' : undefined),

    /** Every new state of every room passes here. */
    changed(room: Room, before: Room): void {
      if (room.game !== 'court') return;
      const [news, old] = [courtNews(room), courtNews(before)];
      if (room.seq === 1 || news.live !== old.live || news.phase !== old.phase) live.toPath(channelLivePath(room.settings.channelId as string), courtNews(anotherThan(room) ?? room));
      // A court may close while its verdict is still on show.
      const ruled = room.status === 'expired' && room.state?.phase === 'verdict';
      if (ruled || room.games > before.games) report(room, room.state as CourtMatch);
    },

    /** Whoever takes an invite joins the group too, as far as its sender may let them in. */
    welcome(c: Context<Env>, { settings }: Room, sender: string): boolean {
      const [me, id] = [asker(c), settings.channelId as string];
      const [channel, role] = [channelFor(me, id), channelFor(sender, id)?.role];
      if (!channel || isFull(channel)) return false;
      const visibility = visibilityOf(channel);
      const decision = joinDecision(
        { archived: channel.archived_at !== null, visibility, approvalRequired: channel.approval === 1 },
        { banned: channel.banned === 1, member: channel.role !== null },
        channelCan('invite', role, null, { visibility }) ? { skipApproval: isChannelStaff(role) } : null,
      );
      if (decision === 'join') admit(c, channel, me, 'joined');
      return decision === 'join';
    },

    /** Stands before the paths of all rooms. */
    serve(host: Host, answers: Answers): void {
      answers(roomsPath('court'), 'post', async (c, next) => {
        const [me, input] = [asker(c), await readInput(c)];
        address = c.req.url;
        const channel = channelFor(me, input.text('channelId'));
        if (!channel?.role) throw new Refusal(403, 'not_member', 'Join the group first.');
        refuseArchived(channel);
        const court = courtOf(db, channel.id);
        const verdict = court?.status === 'ended' ? host.find('court', court.code) : undefined;
        const isRead = !!verdict?.guests.size;
        // Who is new comes to those who read the verdict. Who has left it wants another court, and they may read on.
        const hasLeft = verdict && knows(verdict.room, me) && !personIn(verdict.room, me);
        if (court && (!verdict || (isRead && !hasLeft))) throw new Refusal(409, 'court_busy', 'This group has a court already.');
        if (verdict && !isRead) host.close(verdict);
        return next();
      });

      app.post(courtEndPath.pattern, (c) => {
        const place = host.find('court', c.req.param('code')!.toUpperCase());
        if (!place) throw notFound('That court');
        const [me, { hostId, settings }] = [asker(c), place.room];
        const role = channelFor(me, settings.channelId as string)?.role ?? null;
        if (me !== hostId && !isChannelStaff(role)) throw notYours();
        host.close(place);
        return c.json({});
      });

      app.get(liveCourtPath.pattern, (c) => {
        const channel = c.req.param('channelId')!;
        if (!isReadable(asker(c), channel)) throw notFound('That group');
        const room = courtOf(db, channel);
        return c.json({ live: room ? { code: room.code, phase: courtNews(room).phase, session: room.status === 'in_progress', people: room.seats.length + room.watchers.length } : null });
      });

      app.get(courtLeaderboardPath.pattern, (c) => {
        const channel = c.req.param('channelId')!;
        if (!isReadable(asker(c), channel)) throw notFound('That group');
        const trials = db.all<Trial>(sql`select * from court_trials where channel = ${channel}`).map(
          ({ verdict, reason, accused, judge, prosecutors, defenders }): CourtTrialRecord => ({
            verdict,
            reason,
            accusedId: accused,
            judgeId: judge,
            prosecutorIds: JSON.parse(prosecutors) as string[],
            defenderIds: JSON.parse(defenders) as string[],
          }),
        );
        const lists = Object.entries(courtLeaderboard(trials)).map(([name, rows]) => [
          name,
          rows.flatMap(({ userId, count }) => {
            const person = personById(db, userId);
            return person ? [{ userId, count, username: person.username, avatarUrl: absolute(c, person.avatar_url) }] : [];
          }),
        ]);
        return c.json({ trials: trials.length, ...Object.fromEntries(lists) });
      });
    },
  };
}
