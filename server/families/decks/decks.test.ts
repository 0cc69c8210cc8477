/*
 * Checks deck making at two levels: the composer called directly with fixed chance seeds, and the
 * whole path over HTTP against a started town. The first group holds composed decks to expected
 * titles, languages, validation and quality scores. The second follows decks through writing,
 * publishing, blocking, saving and deleting. Its tests share one town, so quotas, blocks and kept
 * decks carry over between them, and what one person has already written matters to the counts
 * expected later.
 */
import { createChance } from '@/core/chance';
import { assessDeckQuality, type JudgedDeck } from '@/games/catalogue/spec/deckQuality';
import { buildCommunityDeck } from '@/games/community-deck/buildCommunityDeck';
import { deckToSpec } from '@/games/decks/deckToSpec';
import type { DeckKind } from '@/games/decks/deckKinds';
import { toDeck } from '@/games/decks/AiDeck';
import { toLiveCards } from '@/games/decks/live/liveCard';
import { validateAiGameSpec } from '@/games/decks/writing/aiGameSpec';
import type { DeckRequest } from '@/games/decks/writing/deckRequest';
import { SseParser } from '@/games/decks/writing/eventStream';
import { startTown, type TestServer } from '../../testing';
import { composeDeck } from './composeDeck';
import TOWN_DECKS from './content/community.json';
import { WRITING } from './writeDeck';

/**
 * What a test passes in `more` is spread last and wins, so each case names just what differs from
 * an English quiz for four.
 */
const order = (prompt: string, more: Partial<DeckRequest> = {}): DeckRequest => ({ prompt, kind: 'quiz', language: 'en', players: 4, rounds: 10, count: 14, ...more });

describe('the town’s own writer', () => {
  // The seed is fixed, so the same idea gives the same title on each run. An idea without a deck
  // becomes null, which lets refusals stand in the same table as titles.
  const titleOf = (prompt: string, more?: Partial<DeckRequest>) => composeDeck(order(prompt, more), createChance(1))?.spec.title ?? null;

  // Each row is an idea, what differs from the usual order, and the title expected, or null for no
  // deck. The same idea can fall either way: "quantum physics" gets a deck as an English quiz but
  // none as charades. The script of an idea doesn't choose the language of its deck: the Telugu
  // words for hostel life, ordered in English, get the same title as the English words do.
  test.each([
    ['chai', {}, 'Kadak or Nothing'],
    ['IPL', {}, 'One Tip, One Hand'],
    ['hostel life', { kind: 'charades' }, 'Room 214 Remembers'],
    ['Hyderabad food trivia', { kind: 'trivia' }, 'Ek Plate Mein Do Log Nahi'],
    ['Long-distance date night', { kind: 'couples', players: 2 }, 'Can You Hear Me Now?'],
    ['Gully cricket ke niyam', { language: 'hinglish' }, 'Pehli Ball Trial Hai'],
    ['quantum physics', { language: 'hinglish' }, 'Google Mat Karna'],
    ['chai', { language: 'te' }, 'వన్ బై టూ చెప్పు'],
    ['ఐపీఎల్ మ్యాచ్', { language: 'te' }, 'గల్లీ ప్రీమియర్ లీగ్'],
    ['கல்லூரியில் கலாட்டா', { language: 'ta', kind: 'charades' }, 'நாளைல இருந்து படிக்கிறேன்'],
    ['फिल्मी डायलॉग', { language: 'hi' }, 'फ़िल्मी है बॉस'],
    ['హాస్టల్ జీవితం', {}, 'Room 214 Remembers'],
    ['மழை', { kind: 'couples', players: 2, language: 'ta' }, 'ரெண்டு பேருக்கு ஒரு குடை'],
    ['quantum physics', { language: 'te' }, null],
    ['quantum physics', {}, 'Ask Me Something Easier'],
    ['quantum physics', { kind: 'charades' }, null],
    ['asdf qwer', {}, null],
    ['new year', {}, null],
    ['house parties', {}, 'Kis Kis Ko Treat Chahiye'],
    ['Bikes', {}, 'Side Se Nikal Lenge'],
    ['GK quiz', {}, 'Ask Me Something Easier'],
    ['pani puri', {}, 'Bhaiya, Thoda Teekha'],
  ] satisfies [string, Partial<DeckRequest>, string | null][])('%s %j', (prompt, more, title) => expect(titleOf(prompt, more)).toBe(title));

  // Couples are left out here and added by the language test below. Five kinds in five languages
  // make 25 cases.
  const kinds: DeckKind[] = ['quiz', 'trivia', 'guess', 'charades', 'would-you-rather'];
  test.each(kinds.flatMap((kind) => (['en', 'hinglish', 'hi', 'te', 'ta'] as const).map((language) => [kind, language] as const)))('a %s in %s passes every rule', (kind, language) => {
    const { spec } = composeDeck(order('exams', { kind, language, count: 30, style: 'tricky' }), createChance(2))!;
    expect(validateAiGameSpec(spec)).toMatchObject({ ok: true });
    expect(spec.cards.length).toBe(30);
    // Passing validation says nothing of how good a deck is, so its score is held to a floor as
    // well.
    expect(assessDeckQuality(spec as JudgedDeck).score).toBeGreaterThan(60);
  });

  /** What gives another language away; some Hindi films speak English. */
  const FOREIGN = { hinglish: /^(?!.*🎬).*\b(?:you|your|it|it’s|and|of|with|was|for)\b/i, hi: /[a-z]{2}/i, te: /[a-z]{2}/i, ta: /[a-z]{2}/i };
  test.each(['hinglish', 'hi', 'te', 'ta'] as const)('a deck in %s speaks it from the first rule to the last card', (language) => {
    const ideas = ['Hostel mess aur 2 baje ki Maggi', 'cricket', 'office', 'wedding', 'movies'];
    // Six kinds times five ideas make 30 decks for each language.
    const decks = [...kinds, 'couples' as const].flatMap((kind) => ideas.map((idea) => composeDeck(order(idea, { kind, language, style: 'tricky' }), createChance(3))!.spec));
    const said = decks.flatMap(({ title, howToPlay, cards }) => [title, ...howToPlay, ...cards.flatMap(({ prompt, options = [] }) => [prompt, ...options])]);
    // Comparing the offending texts with an empty list makes a failure print them. The patterns
    // have no `g` flag, so `test` keeps no position from one text to the next.
    expect(said.filter((text) => FOREIGN[language].test(text))).toEqual([]);
  });

  test('two who ask for dares get every dare first', () => {
    const { spec } = composeDeck(order('our anniversary', { kind: 'couples', formats: ['dare'] }), createChance(1))!;
    const formats = spec.cards.map(({ format }) => format);
    // If the dares form one block at the front, the last of them sits at their number less one:
    // five dares end at index 4. A deck without dares would give -1 on both sides and pass, which
    // is why the next check is needed.
    expect(formats.lastIndexOf('dare')).toBe(formats.filter((format) => format === 'dare').length - 1);
    expect(formats[4]).toBe('dare');
  });

  test('what neighbours have made passes them too', () => {
    const problems = TOWN_DECKS.flatMap(({ maker, kind, ...deck }) => {
      // The town's file already uses the name that phones read, while the validator is given the
      // writer's name, so this kind is mapped back first.
      const checked = validateAiGameSpec({ ...deck, kind: kind === 'would-you-rather' ? 'wouldyou' : kind });
      return checked.ok ? [] : checked.errors.map((error) => `${maker}: ${error}`);
    });
    expect(problems).toEqual([]);
  });
});

describe('decks on the server', () => {
  let town: TestServer;
  // A copy, taken before the pace is changed. `WRITING` is one object shared with the writer, so
  // it has to be changed in place and put back afterwards.
  const pace = { ...WRITING };
  beforeAll(async () => {
    // At the usual 260 ms a card, one deck of 14 would take 3640 ms.
    WRITING.card = 0;
    town = await startTown();
  });
  afterAll(async () => {
    Object.assign(WRITING, pace);
    await town.close();
  });

  /** Everything that a phone hears while its deck is written. */
  async function write(who: string, body: DeckRequest) {
    const headers = { authorization: `Bearer ${await town.tokenOf(who)}` };
    // A refusal made before the stream opens shows in `status`. One made later comes as the last
    // event, because the response has already begun.
    const answer = await fetch(`${town.url}/v1/games/generate/stream`, { method: 'POST', headers, body: JSON.stringify(body) });
    const parser = new SseParser();
    const events = [...parser.push(await answer.text()), ...parser.end()].map(({ data }) => JSON.parse(data));
    return { status: answer.status, events, last: events.at(-1) };
  }

  test('a deck appears card by card, is its maker’s alone, and then everybody’s', async () => {
    const { events, last } = await write('zoya', order('chai'));
    const shown = events.filter(({ preview }) => preview);
    expect(shown).toHaveLength(14);
    // Lists each percentage that is lower than the one before it; the first is compared with 0.
    // Progress may fall just once, to 80.
    expect(events.map(({ pct }) => pct).filter((pct, i, all) => pct < (all[i - 1] ?? 0))).toEqual([80]);
    const deck = toDeck(last.deck);
    expect(deck).toMatchObject({ title: 'Kadak or Nothing', visibility: 'private', owner_username: 'zoya', kind: 'quiz' });

    const path = `/v1/games/deck/${deck.id}`;
    // While the deck is private, others get 404 even for publishing and deleting, since `ownDeck`
    // reads the deck before it compares owners.
    for (const [method, at] of [['GET', path], ['POST', `${path}/publish`], ['POST', `${path}/play`], ['DELETE', path]] as const) {
      expect(await town.ask('kabir', method, at)).toMatchObject({ status: 404 });
    }
    expect(await town.ask('kabir', 'POST', '/v1/deck-rooms/rooms', { deckId: deck.id })).toMatchObject({ status: 404 });
    expect(await town.ask('zoya', 'POST', `${path}/publish`)).toMatchObject({ deck: { visibility: 'public' } });
    // Now that the deck is public, Kabir can read it, so the owner check is reached and the answer
    // turns from 404 to 403.
    expect(await town.ask('kabir', 'DELETE', path)).toMatchObject({ status: 403 });
    const { decks } = await town.ask('kabir', 'GET', '/v1/games/community');
    expect(decks).toHaveLength(TOWN_DECKS.length + 1);
    const { me } = await town.ask('zoya', 'GET', '/v1/me');
    // A block hides public decks from the list and from their own path alike.
    await town.ask('kabir', 'POST', `/v1/users/${me.id}/block`);
    expect((await town.ask('kabir', 'GET', '/v1/games/community')).decks.filter(({ owner_username: maker }: any) => maker === 'zoya')).toEqual([]);
    expect(await town.ask('kabir', 'GET', path)).toMatchObject({ status: 404 });
    expect(await town.ask('zoya', 'DELETE', path)).toMatchObject({ status: 200 });
    expect((await town.ask('zoya', 'GET', '/v1/games/mine')).decks.map(({ title }: any) => title)).toEqual(['Tapri Entrance Exam']);
  });

  test('the cards of a room are kept for whoever saves them, twenty times a day', async () => {
    const built = (...cards: string[]) => buildCommunityDeck({ kind: 'party', gameType: 'act_it_out', cards });
    const save = (spec: unknown) => town.ask('ishaan', 'POST', '/v1/games/drafts', { spec, source: 'party', emoji: '🎨' });
    const { spec } = built('Kite', 'Train', 'Moon') as { spec: object };
    const { deck } = await save(spec);
    // The draft is stored as charades and has to come back as the game type that it was saved
    // with.
    expect(deckToSpec(toDeck(deck))).toMatchObject({ title: 'Our Party Deck', gameType: 'act_it_out', cards: [{ answer: 'Kite' }, {}, {}] });
    expect((await town.ask('ishaan', 'GET', '/v1/games/mine')).decks[0]).toMatchObject({ id: deck.id, visibility: 'private' });
    expect(await save({ ...spec, cards: [] })).toMatchObject({ status: 400 });
    expect(await save({ ...spec, title: 'porn night' })).toMatchObject({ status: 422 });
    // One draft is saved already and the two refused ones left no row, so 19 more make 20 and the
    // next is over the limit.
    for (let n = 1; n < 20; n += 1) await save(spec);
    expect(await save(spec)).toMatchObject({ status: 429 });
  });

  test('what is refused, and how', async () => {
    expect(await write('kabir', order('porn quiz'))).toMatchObject({ status: 422 });
    expect((await write('kabir', order('asdf qwer'))).last).toMatchObject({ stage: 'error', status: 400 });
    await town.ask('meher', 'PATCH', '/v1/me', { birthDate: '2012-05-05' });
    expect(await write('meher', order('our trip', { kind: 'couples' }))).toMatchObject({ status: 403 });
    const { last } = await write('kabir', order('our anniversary', { kind: 'couples', style: 'sweet' }));
    expect(last.deck).toMatchObject({ kind: 'couples', maxPlayers: 2 });
    expect(await town.ask('kabir', 'POST', `/v1/games/deck/${last.deck.id}/publish`)).toMatchObject({ status: 409 });
    const atOnce = await Promise.all(Array.from({ length: 6 }, () => write('kabir', order('cricket'))));
    // The couples deck above was Kabir's first of five for the day, and the idea without cards
    // counted for nothing. All six orders may start, but the second quota check lets just four be
    // kept.
    expect(atOnce.filter((written) => written.last.deck)).toHaveLength(4);
    expect(await write('kabir', order('cricket'))).toMatchObject({ status: 429 });
  });

  test('every community deck can be played live, but for those that are acted', async () => {
    const { decks } = await town.ask('kabir', 'GET', '/v1/games/community');
    // Ten cards is a stricter floor than the three that `roomDeckOf` asks for.
    const tooFew = decks.map(toDeck).filter(({ cards, kind }: any) => toLiveCards(cards, kind).length < 10);
    expect(tooFew.map(({ title }: any) => title)).toEqual([]);
  });
});
