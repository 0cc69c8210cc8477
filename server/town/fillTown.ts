/*
 * Fills the database with residents, friendships, posts, chats, groups, events and memes. The
 * closures in fillTown share one seeded random, one fixed present moment and the circles map of
 * accepted friends. Residents and friendships come first, because posts and messages take names
 * from the circles; chatter and dress then look up groups that talk has created. Each draw from
 * the shared random shifts the ones after it, so parts that should leave the rest alone get a
 * generator with a seed of their own.
 */
import { hashPassword } from '../auth/secrets';
import { sql } from '../database';
import { indiaDay } from '../indiaDays';
import { publishAppearance } from '../families/appearance';
import { shelveTownDecks } from '../families/decks/deckStore';
import { keepPreview } from '../families/posts/links';
import { chatOf } from '../families/chat/directMessages';
import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { hashtagsIn } from '../families/posts/newPosts';
import type { Services } from '../services';
import { keepCard, type StoredCard } from '../families/match/roastCards';
import { fillBuzz } from './buzzPages';
import { type Draft, draftPosts } from './drafts';
import { FOLK, type Folk, stateOf, TOWN_MAIL } from './folk';
import { createRandom } from './random';
import { fillShop } from './shop';
import { TAPRI_TALK } from './tapri';
import MEMES from './memes.json';
import ROAST_CARDS from './roastCards.json';
import { readTownMedia } from './townMedia';
import { fillPlays } from './townPlays';
import { fillRooms } from './townRooms';
import { CHATS, EVENTS, GROUPS, REPLIES } from './words';

const TOWN_PASSWORD = 'roastme123';
/** Messages of the busiest group, for somebody to catch up on. */
const MISSED = 48;
/**
 * Also bounds quoting in publish, which counts on draftPosts returning this many. Post n quotes
 * number n + 5 to n + 29, so the last quoting post, n = 469, reaches at most 498.
 */
const POSTS = 500;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * Keyed by topic. publish adds the tag on a line of its own; a topic without an entry gets none.
 */
const HASHTAGS: Record<string, string> = {
  traffic: '#bas5minute',
  food: '#lastmomo',
  hostel: '#room214',
  college: '#attendance',
  cricket: '#gullycricket',
  travel: '#goaplan',
  exams: '#kuchnahipadha',
  office: '#quickcall',
};

type Resident = Folk & { id: string };

/** Moves sixty people into an empty database: who knows whom, what they posted, and what the others said. */
export async function fillTown({ db, accounts, media }: Services, seed: string): Promise<void> {
  const random = createRandom(seed);
  // Hashed once for everybody, and before db.together, whose callback is synchronous and can't
  // await.
  const password = await hashPassword(TOWN_PASSWORD);
  const pictures = readTownMedia(media);
  const today = Date.now();
  // Takes an age in milliseconds and rounds it, as many ages are random fractions. Everything
  // counts back from the same today, so ages compare exactly.
  const ago = (ms: number) => new Date(today - Math.round(ms)).toISOString();
  const chance = (share: number) => random.next() < share;

  const residents: Resident[] = FOLK.map((folk) => ({ ...folk, id: random.id() }));
  // Expects a username from FOLK. The assertion hides a miss, so a misspelt name in the word
  // tables fails only where the result is used.
  const named = (username: string) => residents.find((person) => person.username === username)!;
  // Accepted friends by resident id, kept in both directions. befriend fills it; fill and publish
  // read it.
  const circles = new Map(residents.map(({ id }) => [id, [] as Resident[]]));

  function moveIn(person: Resident, n: number): void {
    accounts.add(`${person.username}${TOWN_MAIL}`, 'email', { id: person.id, password });
    const known = n < 8;
    // Every second resident has a portrait, counted through in order: n = 1 takes 0, n = 3 takes
    // 1, and the count wraps when portraits run out. The others keep null.
    const avatar = n % 2 ? pictures.portrait(person.id, (n >> 1) % pictures.portraits) : null;
    db.run(sql`update people set username = ${person.username}, display_name = ${person.name}, avatar_url = ${avatar}, bio = ${person.bio},
      city = ${person.city}, show_city = 1, state = ${stateOf(person.city)}, college = ${person.college}, birth_date = ${`${1999 + random.below(7)}-0${1 + random.below(9)}-1${random.below(9)}`},
      languages = ${JSON.stringify(['en', 'hi'])}, roast_tags = ${JSON.stringify(person.topics)}, meme_vibe = ${JSON.stringify(['0.6', '0.4', '0.8'])},
      verified = ${['meher', 'riya', 'vivek', 'pooja', 'meera'].includes(person.username)}, joined = ${ago((40 + random.below(400)) * DAY)} where id = ${person.id}`);

    // Those whom one signs in as haven't played today: their streak waits for them.
    const lastDay = indiaDay(today) - (known ? 1 : 0);
    // Walks back over two weeks. The first eight play on about 95 of 100 days, the others on half
    // of them, with one to six games on a day that counts.
    for (let day = 0; day < 14; day += 1) {
      if (!chance(known ? 0.95 : 0.5)) continue;
      const games = 1 + random.below(6);
      for (let i = 0; i < games; i += 1) {
        db.run(sql`insert into plays (person, game, rounds, score, day, at)
          values (${person.id}, ${random.pick(['ludo', 'xox-classic', 'tambola', 'bingo'])}, ${1 + random.below(4)}, ${random.below(900)}, ${lastDay - day}, ${ago(day * DAY)})`);
      }
    }
    // The first eight get 6000 to 7999 and the others 0 to 1999, so the two ranges never overlap.
    db.run(sql`update people set xp = ${random.below(2000) + (known ? 6000 : 0)} where id = ${person.id}`);
  }

  // The first person is the one who asks. An unaccepted request has a null accepted_at and stays
  // out of circles, so the two don't turn up in each other's posts as friends.
  function befriend(one: Resident, other: Resident, accepted = true): void {
    const at = ago((2 + random.next() * 200) * DAY);
    db.run(sql`insert into friendships (asker, asked, at, accepted_at) values (${one.id}, ${other.id}, ${at}, ${accepted ? at : null})`);
    if (!accepted) return;
    circles.get(one.id)!.push(other);
    circles.get(other.id)!.push(one);
  }

  function introduce(): void {
    // Each pair reads asker first, asked second: three people wait for zoya, and she waits for
    // pooja.
    const waiting = new Set(['sneha zoya', 'omkar zoya', 'vivek zoya', 'zoya pooja', 'rohan kabir', 'kabir ananya']);
    for (const pair of waiting) befriend(...(pair.split(' ').map(named) as [Resident, Resident]), false);
    residents.forEach((one, i) => {
      for (const other of residents.slice(i + 1)) {
        // Looks in both orders, because the loops meet a pair in the order of FOLK, whoever asked.
        // Without this a waiting pair could get a second, accepted friendship.
        const asked = waiting.has(`${one.username} ${other.username}`) || waiting.has(`${other.username} ${one.username}`);
        const close = one.city === other.city;
        const shared = one.topics.filter((topic) => other.topics.includes(topic)).length;
        // The first eight all know each other. Other pairs have a 70% chance within one city;
        // elsewhere shared topics help: arjun and vivek share cricket and food, so 0.07 + 2 × 0.06
        // = 0.19.
        if (!asked && ((i < 8 && residents.indexOf(other) < 8) || chance(close ? 0.7 : 0.07 + shared * 0.06))) befriend(one, other);
      }
    });
  }

  const firstName = (person: Resident) => person.name.split(' ')[0]!;

  /** Puts friends of the speaker where the words wait for them. */
  function fill(words: string, speaker: Resident, about?: string, author = speaker): string {
    // Leaves the author out, so a reply that names the author through {a} doesn't pick the same
    // person as a friend. With too few friends left, the speaker's own name fills the gap.
    const [one, other] = random.shuffled(circles.get(speaker.id)!.filter(({ id }) => id !== author.id));
    const names = { f: about ? firstName(named(about)) : firstName(one ?? speaker), g: firstName(other ?? speaker), a: firstName(author) };
    return words.replace(/\{([fga])\}/g, (_, key: 'f' | 'g' | 'a') => names[key]);
  }

  function publish(draft: Draft, n: number, age: number): void {
    // Built from the position instead of drawn, so a post can name an older one that is inserted
    // later. The first post ends in 000000000001.
    const id = `00000000-0000-4000-8000-${String(n + 1).padStart(12, '0')}`;
    // Anybody with the topic can be drawn, and each of the others joins the candidates with a
    // chance of 8%.
    const author = draft.by ? named(draft.by) : random.pick(residents.filter(({ topics }) => topics.includes(draft.topic) || chance(0.08)));
    const tagged = !draft.by && !draft.link && !draft.options && HASHTAGS[draft.topic] && chance(0.2) ? `\n${HASHTAGS[draft.topic]}` : '';
    const about = draft.about ?? firstName(random.pick(circles.get(author.id)!)).toLowerCase();
    // A first name counts only if it is also a username. Siddharth's username is sid, so he gives
    // undefined here and fill picks a friend itself. Otherwise the subject is fixed once, and the
    // text and the poll options name the same person in {f}.
    const subject = residents.some(({ username }) => username === about) ? about : undefined;
    const content = fill(draft.words, author, subject) + tagged;
    const options = draft.options?.map((option) => fill(option, author, subject)) ?? null;
    // A scene takes precedence over a clip; a draft with neither stores an empty list.
    const shown = draft.scene ? [pictures.picture(author.id, draft.scene, draft.variant!)] : draft.clip ? [pictures.clip(author.id, draft.clip)] : [];
    const at = ago(age);
    const preview = draft.link && { url: draft.link.url, title: fill(draft.link.title, author), description: fill(draft.link.description, author), siteName: draft.link.siteName };
    if (preview) keepPreview(db, preview.url, preview);
    // Only what is older can be quoted; older posts have higher numbers.
    const quoted = draft.quotes && n < POSTS - 30 ? `00000000-0000-4000-8000-${String(n + 5 + random.below(25)).padStart(12, '0')}` : null;
    // A poll ends three days after its post was made, so polls older than that are already over.
    // Other posts keep null in both options and ends_at.
    db.run(sql`insert into posts (id, author, type, content, media, tags, options, ends_at, link_preview, quoted, created_at)
      values (${id}, ${author.id}, ${draft.type}, ${content}, ${JSON.stringify(shown)}, ${JSON.stringify([draft.topic])}, ${options && JSON.stringify(options)},
        ${options && new Date(today - age + 3 * DAY).toISOString()}, ${preview ? JSON.stringify(preview) : null}, ${quoted}, ${at})`);
    // Reads the finished content, so tags written in the words count as well as the one added
    // above.
    for (const tag of hashtagsIn(content)) db.run(sql`insert into hashtags values (${tag}, ${id})`);

    // A few posts are the talk of the town, most get a handful of laughs.
    const fame = draft.by ? 0.55 + random.next() * 0.4 : random.next() ** 2.2 * 0.8;
    // Gives a moment between the post and now, so no reaction comes before its post.
    const later = () => ago(age * random.next());
    // Shuffled once and then cut from the front, so nobody reacts twice. For a draft without by, a
    // draw of 0.5 gives a fame of about 0.17, which is 10 of the 59 others.
    const audience = random.shuffled(residents.filter((person) => person !== author));
    for (const person of audience.slice(0, Math.round(fame * audience.length))) {
      // The second chance applies to what the first leaves: 55% laugh, 18% love, and 27% any kind
      // from the list.
      const kind = chance(0.55) ? 'laugh' : chance(0.4) ? 'love' : random.pick(POST_REACTIONS);
      db.run(sql`insert into reactions values (${id}, ${person.id}, ${kind}, ${later()})`);
      // Whom one signs in as still has all votes.
      if (options && !residents.slice(0, 4).includes(person)) db.run(sql`insert into votes values (${id}, ${person.id}, ${chance(0.5) ? 0 : random.below(options.length)})`);
      // Only people who reacted pass a post on, and they do so within the first 40% of its age.
      if (chance(0.06)) db.run(sql`insert into reroasts values (${id}, ${person.id}, ${ago(age * (0.6 + 0.4 * random.next()))})`);
    }
    // Fame sets the ceiling: at most 7 replies for a drawn author, and from 4 to 13 for a post
    // with by, as far as REPLIES reaches.
    const replies = random.shuffled(REPLIES).slice(0, Math.round(fame * 9 * random.next() + (draft.by ? 4 : 0)));
    type Said = { id: string; age: number };
    let above: Said | null = null;
    for (const words of replies) {
      const speaker = random.pick(audience);
      const reply = random.id();
      const parent: Said | null = above && chance(0.3) ? above : null;
      // Takes a share of the parent's age, so an answer is younger than what it answers: under a
      // comment six hours old, a draw of 0.5 gives three hours.
      const said: number = (parent?.age ?? age) * random.next();
      db.run(sql`insert into comments (id, post, parent, author, content, created_at)
        values (${reply}, ${id}, ${parent?.id}, ${speaker.id}, ${fill(words, speaker, undefined, author)}, ${ago(said)})`);
      for (const person of audience.slice(0, random.below(12))) db.run(sql`insert into comment_likes values (${reply}, ${person.id})`);
      // Keeps the top comment, not the answer, so threads stay one level deep.
      above = parent ?? { id: reply, age: said };
    }
  }

  function talk(): void {
    // Returns the id, which reactions and polls need. Without a scene the url is undefined, and
    // the media type and meta follow it.
    function say(chat: string, person: Resident, words: string, age: number, scene?: string): string {
      const id = random.id();
      const { url, width, height } = scene ? pictures.picture(person.id, scene, 0) : {};
      db.run(sql`insert into messages (id, chat, sender, content, media_url, media_type, media_meta, created_at, delivered_at)
        values (${id}, ${chat}, ${person.id}, ${words}, ${url}, ${url && 'image'}, ${url && JSON.stringify({ width, height })}, ${ago(age)}, ${ago(age)})`);
      return id;
    }

    for (const { between, ago: minutes, lines } of CHATS) {
      const pair = between.map(named) as [Resident, Resident];
      const chat = chatOf(pair[0].id, pair[1].id);
      // Lines are two minutes apart and the last is the given minutes old: three lines at 10 are
      // 14, 12 and 10 minutes old. A reaction comes from the other person.
      lines.forEach(([from, words, { scene, reaction } = {}], i) => {
        const id = say(chat, pair[from], words, (minutes + (lines.length - 1 - i) * 2) * MINUTE, scene);
        if (reaction) db.run(sql`insert into message_reactions values (${id}, ${pair[1 - from]!.id}, ${reaction})`);
      });
      const last = lines.at(-1)![0];
      // Whoever spoke last has read everything. The other's mark is three minutes older: 13 in
      // that example, so the lines at 12 and 10 are still new.
      for (const [i, { id }] of pair.entries()) db.run(sql`insert into reads values (${chat}, ${id}, ${ago((minutes + (i === last ? 0 : 3)) * MINUTE)})`);
    }

    GROUPS.forEach((group, n) => {
      const id = random.id();
      const [owner, helper] = [named(group.runs), group.helps];
      // A private group takes only the first eight; others add about a third of the town. Whoever
      // is left out or still waiting is removed last, even from the first eight.
      const members = [...residents.slice(0, 8), ...residents.slice(8).filter(() => !group.isPrivate && chance(0.35))].filter(
        ({ username }) => username !== group.without && !group.waiting?.includes(username),
      );
      const photo = group.scene ? pictures.picture(owner.id, group.scene, 1).url : null;
      db.run(sql`insert into channels (id, name, type, description, icon, photo, approval, is_private, created_at)
        values (${id}, ${group.name}, ${group.type}, ${fill(group.description, owner, group.without)}, ${group.icon}, ${photo},
          ${group.approval ?? false}, ${group.isPrivate ?? false}, ${ago(90 * DAY)})`);
      members.forEach((person, i) => {
        const role = person === owner ? 'owner' : person.username === helper ? 'mod' : 'member';
        // Joining times follow the list, an hour apart. chatter sorts by them to find its
        // speakers.
        db.run(sql`insert into members values (${id}, ${person.id}, ${role}, ${ago(80 * DAY - i * HOUR)})`);
      });
      for (const name of group.waiting ?? []) {
        const asker = named(name).id;
        db.run(sql`insert into join_requests values (${random.id()}, ${id}, ${asker}, null, ${ago(3 * HOUR)})`);
        db.run(sql`insert into channel_notices (id, person, kind, channel, actor, created_at)
          values (${random.id()}, ${owner.id}, 'request', ${id}, ${asker}, ${ago(3 * HOUR)})`);
      }
      // Speakers start at the third member and go on in steps of three. The last line comes a
      // minute before the poll.
      group.lines.forEach((words, i) => say(id, members[(i * 3 + 2) % members.length]!, words, (n + 1) * 2 * HOUR + (group.lines.length - i) * MINUTE));
      if (group.poll) {
        const poll = say(id, members[1]!, group.poll.question, (n + 1) * 2 * HOUR);
        db.run(sql`update messages set media_meta = ${JSON.stringify({ poll: { ...group.poll, endsAt: null } })} where id = ${poll}`);
        // The first four members don't vote, so their votes are still open.
        for (const person of members.slice(4)) db.run(sql`insert into message_votes values (${poll}, ${person.id}, ${random.below(group.poll.options.length)})`);
      }
      // In groups with an odd n everybody has read up to an hour ago, which covers all the talk.
      // In the others the mark falls 2.5 minutes before the poll's time, leaving the last two
      // lines and any poll unread.
      for (const person of members) db.run(sql`insert into reads values (${id}, ${person.id}, ${ago(n % 2 ? HOUR : (n + 1) * 2 * HOUR + 2.5 * MINUTE)})`);
    });
  }

  /** The town's busiest group has weeks of talk, and whom one signs in as has missed some of it. */
  function chatter(): void {
    // Numbers of its own, so that the rest of the town stays as it is.
    const own = createRandom(`${seed} tapri`);
    const { id } = db.get<{ id: string }>(sql`select id from channels where name = 'tapri parliament'`)!;
    // Skips whoever joined first and takes up to eight after that.
    const speakers = db.all<{ person: string }>(sql`select person from members where channel = ${id} order by at`).slice(1, 9);
    const ageOf = (place: number) => 4 * HOUR + (TAPRI_TALK.length - place) * 25 * MINUTE;
    // With eight speakers, steps of three visit them as 0, 3, 6, 1, 4, 7, 2, 5, so each has a turn
    // and nobody speaks twice running.
    TAPRI_TALK.forEach((words, place) =>
      db.run(sql`insert into messages (id, chat, sender, content, created_at, delivered_at)
        values (${own.id()}, ${id}, ${speakers[(place * 3) % speakers.length]!.person}, ${words}, ${ago(ageOf(place))}, ${ago(ageOf(place))})`),
    );
    // Moves a mark that talk has already inserted. 48 × 25 minutes and the four hours of ageOf put
    // it exactly 24 hours back.
    db.run(sql`update reads set at = ${ago(ageOf(TAPRI_TALK.length - MISSED))} where chat = ${id} and person = ${named('zoya').id}`);
  }

  function invite(): void {
    for (const event of EVENTS) {
      const id = random.id();
      const host = random.pick(residents.filter(({ city }) => city === event.city));
      const start = new Date(today + event.days * DAY);
      start.setUTCHours(12, 30, 0, 0); // Six in the evening in India.
      db.run(sql`insert into events (id, host, title, description, category, city, venue, cover, starts_at, capacity, price, featured) values (${id}, ${host.id}, ${event.title}, ${event.description}, ${event.category}, ${event.city}, ${event.venue},
        ${pictures.picture(host.id, event.scene, 1).url}, ${start.toISOString()}, ${event.capacity}, ${event.category === 'fest' ? 199 : 0}, ${event.category === 'open_mic'})`);
      // A capacity of zero counts as no limit: the draw gives 4 to 23 guests, so 30 never cuts it.
      const guests = random.shuffled(residents).slice(0, Math.min(event.capacity || 30, 4 + random.below(20)));
      for (const guest of guests) db.run(sql`insert into guests (event, person) values (${id}, ${guest.id})`);
    }
  }

  /** Zoya met somebody on the leaderboard. */
  function askMysteryPlayer(): void {
    const zoya = named('zoya');
    // Takes the first resident from another city without a friendship row in either direction,
    // waiting ones included, so introduce has to be done.
    const stranger = residents.find(({ id, city }) => city !== zoya.city && !db.get(sql`select 1 from friendships where asked = ${id} and asker = ${zoya.id}
      or asker = ${id} and asked = ${zoya.id}`))!;
    befriend(zoya, stranger, false);
    db.run(sql`update friendships set masked = 1 where asker = ${zoya.id} and asked = ${stranger.id}`);
    db.run(sql`insert into masked_requests values (${random.id()}, ${zoya.id}, ${stranger.id}, 'Mystery Momo')`);
  }

  /** The team gives some groups a face of their own. */
  function dress(): void {
    const idOf = (name: string) => db.get<{ id: string }>(sql`select id from channels where name = ${name}`)!.id;
    const crate = random.id();
    db.run(sql`insert into appearance_images values (${crate}, ${pictures.picture(named('meher').id, 'lastMomo', 0).url})`);
    publishAppearance(db, {
      channels: { [idOf('memes ka godown')]: { imageId: crate }, [idOf('attendance rescue')]: { gradient: ['#FFC21A', '#F54C9B'] } },
      channelTypes: { chat: { color: '#2493F2' } },
      updatedAt: new Date(today).toISOString(),
    });
  }

  /** Memes for weeks of days. Whom one signs in as hasn't seen any yet. */
  function hangMemes(): void {
    const own = createRandom(`${seed} memes`);
    for (const { id, scene, caption, styles, pools } of MEMES) {
      // The number after the hyphen in the meme's id selects the variant of its scene.
      const { url } = pictures.picture(residents[0]!.id, scene, Number(id.split('-')[1]));
      db.run(sql`insert into memes values (${id}, ${url}, ${caption}, ${JSON.stringify(styles)}, ${JSON.stringify(pools)})`);
    }
    for (const { id, username } of residents.slice(8)) {
      const { chips } = (ROAST_CARDS as Record<string, StoredCard>)[username]!;
      for (const meme of own.shuffled(MEMES).slice(0, 25)) {
        // A style on the person's card gives 2; otherwise 40% get 1 and the rest -1.
        const value = meme.styles.some((style) => chips.includes(style)) ? 2 : own.next() < 0.4 ? 1 : -1;
        db.run(sql`insert into meme_swipes values (${id}, ${meme.id}, ${indiaDay(today) - 1 - own.below(5)}, ${value})`);
      }
    }
  }

  db.together(() => {
    residents.forEach(moveIn);
    introduce();
    let age = 12 * MINUTE;
    // Ages only grow, so the list runs from newest to oldest. The first twelve gaps are shorter,
    // which makes the top of the list livelier.
    draftPosts(random, POSTS).forEach((draft, n) => {
      publish(draft, n, age);
      age += (n < 12 ? 6 + random.below(30) : 10 + random.below(90)) * MINUTE + random.below(MINUTE);
    });
    talk();
    chatter();
    invite();
    fillBuzz(db, random, residents, pictures);
    askMysteryPlayer();
    dress();
    fillShop(db, random, residents, media);
    for (const [username, card] of Object.entries<StoredCard>(ROAST_CARDS)) keepCard(db, named(username).id, card);
    hangMemes();
    fillPlays(db, createRandom(`${seed} plays`), residents);
    shelveTownDecks(db, ago(0));
    fillRooms(db, createRandom(`${seed} rooms`), named);
  });
}
