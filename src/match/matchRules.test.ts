/*
 * Covers the rules around a match from end to end: tiers and radar texts, opening lines, contact
 * details, the card draft and the anonymous thread. Every test feeds plain values to the functions
 * and compares whole results, so a changed wording or limit shows up here. Where time matters, it
 * is passed in as a number.
 */
import { toMatchSuggestion } from '@/core/records/matchSuggestion';
import { cardTiles, checkDraft, PROMPT_BANK, quotaChip, toggleCapped } from './cardRules';
import { hasPii, withoutPii } from './contactDetails';
import { blipRadius, countdown, dailyState, icebreakers, matchIcebreakers, matchTierFor, newlyRevealed, revealLine, roastOpeners } from './matchRules';
import { seededRank } from './seededRank';
import { parseThread, peerName, revealHint, THREAD_LIMITS, threadMode, threadSendCheck } from './threadRecords';

// A tier begins exactly at its minimum. Numbers sent as text count, what can't be read counts as
// 0, and a negative value falls back to the lowest tier.
test.each([[89.9, 'on_fire'], [90, 'twin_flame'], ['75', 'on_fire'], [null, 'warming_up'], ['x', 'warming_up'], [-3, 'warming_up']])('%s %% is %s', (pct, tier) =>
  expect(matchTierFor(pct)).toBe(tier),
);

// Out-of-range percentages stop at the edges of the radar. The 0.4 still missing is raised to 1
// post, and 2.5 rounds up to 3.
test('what the radar says about distance, progress and time', () => {
  expect([blipRadius(150), blipRadius(-20)]).toEqual([0.52, 0.88]);
  expect([0.4, 2.5].map(revealLine)).toEqual(['React to 1 more of the same post to reveal', 'React to 3 more of the same posts to reveal']);
  // With now at 0, the minutes given are exactly the time left.
  const at = (minutes: number) => countdown(new Date(minutes * 60_000).toISOString(), 0);
  expect([0, 0.9, 45, 61, 120].map(at)).toEqual([null, 'under a minute', '45m', '1h 1m', '2h 0m']);
  const deck = (consent: string, ...statuses: string[]) => dailyState({ consent, total: statuses.length, suggestions: statuses.map((status) => ({ status })) });
  expect([deck('off', 'new'), deck('on', 'hi', 'new'), deck('on', 'hi'), deck('on')]).toEqual(['consent_off', 'active', 'seen_all', 'empty']);
  // Only the match known as hidden before counts as newly revealed; "fresh" has no earlier entry
  // and is left out.
  const [seen, fresh] = ['seen', 'fresh'].map((id) => toMatchSuggestion({ id, revealed: true }));
  expect(newlyRevealed(new Map([['seen', false]]), [seen!, fresh!])).toEqual([seen]);
});

// "abc" is too short to quote, so two topic lines come first and a stock line fills the third
// place.
test('opening lines come from what both like, then from stock, three different ones', () => {
  expect(icebreakers({ proof: ['abc'], topics: ['Office life', 'Food'] })).toEqual([
    "Fellow office life roaster! Best office life roast you've got?",
    'Food or Office life: which one deserves the bigger roast?',
    'Okay, which meme today made you laugh the hardest?',
  ]);
  // Each emoji takes two UTF-16 units. The cut drops both emoji here and leaves no broken half
  // before the ellipsis.
  expect(icebreakers({ proof: [`${'x'.repeat(58)}🎉🎉`] })[0]).toContain(`"${'x'.repeat(58)}…"`);
  expect(new Set(matchIcebreakers(toMatchSuggestion({ id: 'm' }), ['nowhere'])).size).toBe(3);
  expect(roastOpeners({ prompt: { key: 'k', prompt: 'p', answer: 'Maggi' } }, 'seed')[0]).toBe('Okay but "Maggi"? Explain yourself');
  // The case of the key makes no difference to the rank, that of the seed does.
  expect([seededRank('s', 'KEY') === seededRank('s', 'key'), seededRank('S', 'key') === seededRank('s', 'key')]).toEqual([true, false]);
});

// A number needs ten digits to count, so years and scores stay. "@ home" has a space after the
// sign, and "am.In" has no slash behind it as a short link would.
test('contact details are found and taken out; prices, years and scores stay', () => {
  for (const text of ['insta @zoya.k', 'call 98765 43210', '+91-9876543210 pls', 'see wa.me/91987', 'me@mail.in', 'www.x.com']) expect([text, hasPii(text)]).toEqual([text, true]);
  for (const text of ['₹1,200 for 2 samosas', 'since 2019.', 'Won 3-2 @ home', 'Maggi at 2 am.In my room']) expect([text, hasPii(text)]).toEqual([text, false]);
  // Taking the number out leaves two spaces side by side, which must shrink to one.
  expect(withoutPii('Nice one, 98765 43210 call me')).toBe('Nice one, call me');
});

// Four blank answers are reported as too many prompts, not as blank, so the count is checked
// first. An answer of spaces alone is blank, and 120 characters still pass.
test('a card is checked before it is saved', () => {
  const answer = (text: string, n = 0) => ({ key: PROMPT_BANK[n]!.key, answer: text });
  const fault = (...answers: { key: string; answer: string }[]) => checkDraft({ answers, buzz: [], meme: null, chips: [] }).error;
  expect(fault(...[0, 1, 2, 3].map((n) => answer('', n)))).toBe('Pick up to 3 prompts');
  expect(fault(answer('a'), answer('b'))).toBe('Pick each prompt once');
  expect(fault(answer('  '))).toBe('Answer every prompt you picked');
  expect([fault(answer('a'.repeat(120))), fault(answer('a'.repeat(121)))]).toEqual([null, 'Keep answers under 120 characters']);
  // Toggling takes out what is already picked; a new pick over the cap leaves the list as it was.
  expect([toggleCapped(['a', 'b'], 'a', 2), toggleCapped(['a', 'b'], 'c', 2)]).toEqual([['b'], ['a', 'b']]);
  const meme = { id: 'm', type: 'text', content: null, media_url: null };
  // The second argument holds the keys already roasted. A meme without text gets a stock line.
  const tiles = cardTiles({ prompts: [{ key: 'k', prompt: 'p', answer: 'a' }], topics: [], topicIds: [], meme, chips: [] }, ['k']);
  expect(tiles.map(({ body, roasted }) => [body, roasted])).toEqual([['a', true], ['A meme they laughed at', false]]);
  expect(quotaChip({ cap: 5, used: 4, left: 1, unanswered: 0, nudge: false })).toBe('1 roast left today');
});

// The raw peer has a name, but the parsed thread must not hold it anywhere, not only hide it on
// screen.
test('a thread hides its people until each has written, and keeps its limits', () => {
  const thread = (more: object) => parseThread({ id: 't', peer: { username: 'zoya', other_id: 'z', avatar_url: 'a' }, ...more });
  expect([peerName(thread({}).peer), JSON.stringify(thread({})).includes('zoya')]).toEqual(['Mystery Roaster', false]);
  // Six messages fill a hidden thread and five don't. Being revealed friends outranks being
  // closed.
  expect([thread({ total: 6 }), thread({ total: 5 }), thread({ closed: true }), thread({ closed: true, revealed: true, friends: true })].map(threadMode)).toEqual(['full', 'compose', 'closed', 'dm']);
  expect(revealHint(thread({ messages: [{ mine: false }] }))).toBe('Send one roast back and you are both revealed.');
  // Starts from a thread that may be written to, so each case below changes just what it tests.
  const check = (more: object) => threadSendCheck({ closed: false, revealed: false, total: 0, mineLastHour: 0, lastMineAt: null, now: 5000, ...more });
  // 409 means that the thread takes no more, 429 that the sender is too fast. Revealing lifts the
  // limit of six, and a message sent exactly the minimum gap ago no longer blocks.
  expect([{ closed: true, total: 9 }, { total: 6 }, { total: 6, revealed: true }, { mineLastHour: 30 }, { lastMineAt: 5000 - THREAD_LIMITS.minGapMs }, { lastMineAt: 4999 }].map((state) => {
    const answer = check(state);
    return answer.ok ? 'ok' : answer.code;
  })).toEqual([409, 409, 'ok', 429, 'ok', 429]);
});
