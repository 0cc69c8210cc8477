/*
 * Opens, joins and sets up rooms for two over HTTP and stores their scorecards, while the host
 * runs the play itself. Ages and an own deck travel in the room's settings, so they are put there
 * before the host starts the game or switches to that deck. A score reaches the table in two ways,
 * by a person's request or when the room expires, and the primary key of person and round lets
 * both happen without counting twice.
 */
import { checkBirthDate } from '@/core/people/birthDate';
import { isCouplesDeck } from '@/games/catalogue/spec/deckChecks';
import { type CoupleState, isRoomGame, needsAdults, type OwnCard, type OwnDeck, type PartnerAge, scoredOf } from '@/games/couples/live/coupleRoom';
import { couplesDeckPath, couplesSavePath, couplesSessionsPath } from '@/games/couples/live/couplesRoutes';
import type { LiveCard } from '@/games/couples/rules/cardTexts';
import { istDay, tgStreak } from '@/games/couples/rules/together';
import { isTgGame, TG_META } from '@/games/couples/rules/togetherGames';
import { type DeckCard, toDeck } from '@/games/decks/AiDeck';
import { roomJoinPath, roomsPath } from '@/games/rooms/roomRoutes';
import type { Context, Handler } from 'hono';
import { type Database, sql } from '../../database';
import { type Input, readInput } from '../../input';
import { badInput, Refusal } from '../../refusal';
import type { Host, Place } from '../../rooms/host';
import { playerOf } from '../../rooms/playerOf';
import { newCode, newRoom, type Room, seatOf } from '../../rooms/room';
import { asker, type Env, type Services } from '../../services';
import { deckOf, readDeck } from '../decks/deckStore';
import { personById } from '../people/people';

/** One line a person and game: what they scored, and never what was asked or said. */
const TABLES = `
  create table couples_scores (person text not null references people on delete cascade, played text not null, game text not null, heat integer not null,
    mode text not null, pct integer not null, points_a integer not null, points_b integer not null, rounds integer not null, day text not null,
    primary key (person, played)) strict;
`;

const KINDS: Partial<Record<string, LiveCard['kind']>> = { know_me: 'guess', would_you_rather: 'both', most_likely: 'both' };

/** A written card as a live room deals it; without options there is nothing to pick. */
function toLiveCard({ prompt, options = [], format }: Pick<DeckCard, 'prompt' | 'options' | 'format'>): OwnCard {
  const names = format === 'most_likely';
  // A listed format needs at least two options to keep its kind, except most_likely, which carries
  // no options and a fixed count of 2. A would_you_rather card with a single option becomes a
  // plain prompt with count 0.
  const kind = (format && (options.length > 1 || names) && KINDS[format]) || 'prompt';
  const open = kind === 'prompt' || names ? null : options.slice(0, 6);
  return { kind, ref: -1, lvl: null, tod: null, prompt, options: open, count: names ? 2 : (open?.length ?? 0), ...(format && { format }) };
}

function ownDeckOf(db: Database, id: string, me: string): OwnDeck {
  const deck = toDeck(deckOf(readDeck(db, id, me)));
  if (!isCouplesDeck(deck)) throw new Refusal(409, 'not_for_two', 'That deck is not made for two.');
  return { id, title: deck.title, emoji: deck.emoji, adult: true, cards: deck.cards.map(toLiveCard) };
}

/** The doors of a couple's room, and their scorecards. What it returns hears of every change to a room. */
export function couples({ app, db, now }: Services, host: Host): (room: Room, before: Room) => void {
  db.tables(TABLES);

  /** Nobody under 18 comes in, whatever their phone says. */
  function ageOf(person: string, input: Input): PartnerAge {
    // Only a date that passes the check and shows a minor is refused here; ageKnown tells the room
    // whether the date passed.
    const check = checkBirthDate(personById(db, person)!.birth_date);
    if (check.ok && !check.adult) throw new Refusal(403, 'minor', 'Couples games are for 18+ only.');
    return { emoji: input.text('emoji', { max: 16 }), adultOk: input.raw('confirm18') === true, ageLocked: false, ageKnown: check.ok };
  }
  const confirmed = ({ adultOk }: PartnerAge) => {
    if (!adultOk) throw new Refusal(403, 'confirm_18', 'This game is for adults. Please confirm you are 18+ first.');
  };

  function placeOf(c: Context): Place {
    const place = host.find('couples', c.req.param('code')!.toUpperCase());
    if (!place) throw new Refusal(404, 'no_such_room', 'Room not found. Check the code.');
    if (place.room.status === 'expired') throw new Refusal(410, 'room_closed', 'That room has closed.');
    return place;
  }
  /** For its two people; to everybody else there is no such room. */
  function ownPlace(c: Context<Env>): Place {
    const place = placeOf(c);
    // The refusal repeats the one for an unknown code, so the answer doesn't tell an outsider that
    // the room is there.
    if (!seatOf(place.room, asker(c))) throw new Refusal(404, 'no_such_room', 'Room not found. Check the code.');
    return place;
  }
  const stateOf = ({ room }: Place) => room.state as CoupleState;

  function answers({ pattern }: { pattern: string }, handler: Handler<Env>): void {
    // Each route answers under two paths, one directly below /v1/ and one below /v1/games/.
    const path = pattern.replace(':game', 'couples');
    for (const at of [path, path.replace('/v1/', '/v1/games/')]) app.post(at, handler);
  }

  answers(roomsPath, async (c) => {
    const [input, person] = [await readInput(c), playerOf(db, c)];
    const age = ageOf(person.id, input);
    const deck = input.has('deckId') ? ownDeckOf(db, input.text('deckId'), person.id) : null;
    // A deck wins over whatever game the body names, and 'deck' without a deck is refused below,
    // since there would be nothing to deal.
    const game = deck ? 'deck' : (input.raw('game') ?? 'thisthat');
    if (!isRoomGame(game) || (game === 'deck' && !deck)) throw badInput('That game is not played on two phones.');
    if (needsAdults(game, 1, deck)) confirmed(age);
    const code = newCode();
    // A code already in use is not given to a second room; the person has to ask again.
    if (host.find('couples', code)) throw new Refusal(503, 'try_again', 'Try again.');
    // The host's age is in the settings from the beginning, and the host has joined before the
    // game starts.
    const place = host.open(newRoom({ code, game: 'couples', hostId: person.id, solo: false, settings: { game, deck, ages: { [person.id]: age } } }));
    host.join(place, person);
    host.start(place);
    return c.json({ code }, 201);
  });

  answers(roomJoinPath, async (c) => {
    const input = await readInput(c);
    const [place, person] = [placeOf(c), playerOf(db, c)];
    const age = ageOf(person.id, input);
    const { room } = place;
    const { game, heat } = stateOf(place);
    const ages = room.settings.ages as Record<string, PartnerAge>;
    // Taken before joining: somebody who is already in may come back to a full room, but a third
    // person may not enter.
    const isIn = !!seatOf(room, person.id);
    if (!isIn && !host.hasPlace(room)) throw new Refusal(409, 'room_full', 'This room is for two, and both are here.');
    if (needsAdults(game, heat, room.settings.deck as OwnDeck | null)) confirmed(age);
    // A return with the same confirmation changes no settings; a newcomer's age is stored before
    // they join.
    if (!isIn || ages[person.id]?.adultOk !== age.adultOk) host.change(place, { settings: { ...room.settings, ages: { ...ages, [person.id]: age } } });
    host.join(place, person);
    return c.json({ code: room.code });
  });

  app.post(couplesDeckPath.pattern, async (c) => {
    const input = await readInput(c);
    const [place, me] = [ownPlace(c), asker(c)];
    if (place.room.hostId !== me || stateOf(place).phase !== 'lobby') throw new Refusal(403, 'not_yours', 'Only the host does that, before the game.');
    const deck = ownDeckOf(db, input.text('deckId'), me);
    // The deck goes into the settings first, because the message that follows names only the kind
    // of game and not which deck.
    host.change(place, { settings: { ...place.room.settings, deck } });
    host.play(place, me, { type: 'settings', game: 'deck' });
    return c.json({ deckId: deck.id });
  });

  function keep(person: string, code: string, { turn, score: { game, heat, pct, points, played } }: NonNullable<CoupleState['scored']>): void {
    // A round in which nothing was played leaves no line.
    if (!played) return;
    // The key is code and turn, such as ABCD-2, so saving the same turn again does nothing while
    // another turn gets its own line. The column played holds this key, and the number called
    // played goes into the column rounds. The points are stored in the same order for both people.
    db.run(sql`insert into couples_scores values (${person}, ${`${code}-${turn}`}, ${game}, ${heat}, ${isTgGame(game) ? TG_META[game].mode : 'match'}, ${pct}, ${points[0]}, ${points[1]},
      ${played}, ${istDay(Date.parse(now()))}) on conflict do nothing`);
  }

  app.post(couplesSavePath.pattern, (c) => {
    const place = ownPlace(c);
    const scored = scoredOf(stateOf(place));
    if (!scored) throw new Refusal(409, 'not_over', 'That game is not over yet.');
    keep(asker(c), place.room.code, scored);
    return c.json({});
  });

  app.get(couplesSessionsPath.pattern, (c) => {
    // Up to 400 lines are read for the streak, though only the newest 50 are sent.
    const sessions = db.all<{ game: string; pct: number; mode: string; day: string }>(
      sql`select game, pct, mode, day from couples_scores where person = ${asker(c)} order by day desc, played desc limit 400`,
    );
    const today = istDay(Date.parse(now()));
    const days = sessions.map(({ day }) => day);
    return c.json({ streak: tgStreak(days, today), playedToday: days.includes(today), sessions: sessions.slice(0, 50) });
  });

  // Seats and state come from before the change, so they don't depend on what an expired room
  // still holds; a score that was already saved is left as it is.
  return ({ game, code, status }, { seats, state }) => {
    const scored = game === 'couples' && status === 'expired' && state ? scoredOf(state as CoupleState) : null;
    // Whoever leaves the scorecard at once takes nobody's score along.
    if (scored) for (const { id } of seats) keep(id, code, scored);
  };
}
