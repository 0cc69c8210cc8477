/*
 * Pins the rules for what a chat shows and allows: deleting, delivery signs, reply quotes, search,
 * days, runs, call lines, polls, reactions and previews. The functions are called directly, with
 * fixed times passed in nearly everywhere, so the edges can be tested to the millisecond. Times
 * are built in the local zone, since the labels are written in it too. Most tables hold an input
 * beside the exact result expected of it.
 */
import { callDurationLabel, callOfPreview, callSubtitle, callTitle, parseCallLine } from './callLines';
import { parseChatPoll } from './chatPolls';
import { applyReaction, reactionChips } from './chatReactions';
import { highlightParts, normalizeSearch, searchSnippet } from './chatSearch';
import { dayLabel, presenceLabel } from './chatTimes';
import { dmPreview } from './dmPreview';
import { deleteForEveryoneDenied, dmStatus } from './dmRules';
import { groupMessages } from './messageRuns';
import { parseReplyQuote } from './replyQuote';

const HOUR = 3_600_000;
/**
 * Months count from 0, so this is a day in March 2025, in the zone of the machine that runs the
 * tests.
 */
const at = (day: number, hours: number, minutes = 0, ms = 0) => new Date(2025, 2, day, hours, minutes, 0, ms);
const iso = (...time: Parameters<typeof at>) => at(...time).toISOString();

// The order of refusals matters: a message of someone else's answers "not_yours" even when it is
// deleted, and a deleted one answers "already_deleted" though it is also nine hours old. Exactly
// one hour is still in time, and one millisecond more is not. "ME" and "me" are the same person.
test.each([
  ['mine, an hour old', 'ME', HOUR, null, null],
  ['a moment older', 'me', HOUR + 1, null, 'too_old'],
  ['deleted long ago', 'me', 9 * HOUR, 'then', 'already_deleted'],
  ['theirs, and deleted', 'you', 0, 'then', 'not_yours'],
])('deleting for everyone: %s', (_, sender_id, age, deleted_at, denied) => {
  expect(deleteForEveryoneDenied({ sender_id, created_at: new Date(9e11).toISOString(), deleted_at }, 'me', 9e11 + age)).toBe(denied);
});

test('a message is as far as the furthest sign of it says', () => {
  const message = { created_at: iso(5, 10) };
  // A failed delivery outweighs a later read mark. A mark counts from the very moment the message
  // was created, while one from an hour before says nothing about it, so the third is "delivered"
  // in spite of its read mark and the last stays "sent".
  expect([
    dmStatus({ ...message, delivery: 'failed' }, iso(6, 0)),
    dmStatus({ ...message, delivered_at: iso(5, 10) }, iso(5, 10)),
    dmStatus(message, iso(5, 9), iso(5, 10)),
    dmStatus(message, null, iso(5, 9)),
  ]).toEqual(['failed', 'seen', 'delivered', 'sent']);
});

// The quote ends at the last quotation mark of its line, so marks inside it survive. A name of 41
// letters makes it no quote at all, and the whole text stays as the body.
test.each([
  ['↪ @asha: "hi"\nyo', { username: 'asha', text: 'hi' }, 'yo'],
  ['↪ @asha: "say "hi""\nyo "you"', { username: 'asha', text: 'say "hi"' }, 'yo "you"'],
  ['↪ @asha: "hi"', { username: 'asha', text: 'hi' }, ''],
  [`↪ @${'a'.repeat(41)}: "hi"\nyo`, null, `↪ @${'a'.repeat(41)}: "hi"\nyo`],
])('what %j answers', (text, quote, body) => expect(parseReplyQuote(text)).toEqual({ quote, body }));

test('searching a chat', () => {
  // The length is taken after folding to one line: " a " has one character left, which is too few.
  // 100 characters pass and 101 don't.
  expect([' a ', ' ab\n c ', 'x'.repeat(100), 'x'.repeat(101)].map(normalizeSearch)).toEqual([null, 'ab c', 'x'.repeat(100), null]);
  // The line has 197 characters, so the window of 80 can start no later than 117. That leaves 73
  // of the 190 x's before " needle", and nothing is cut off behind it.
  expect(searchSnippet(`${'x'.repeat(190)} needle`, 'NEEDLE')).toBe(`…${'x'.repeat(73)} needle`);
  expect(searchSnippet(`${'x'.repeat(60)} needle ${'y'.repeat(60)}`, 'needle')).toMatch(/^…x+ needle y+…$/);
  // Each emoji takes two code units and the window would start at 63, in the middle of one. Half
  // an emoji would not match the pattern under the u flag.
  expect(searchSnippet(`${'😂'.repeat(50)}needle${'😂'.repeat(50)}`, 'needle')).toMatch(/^…😂+needle😂+…$/u);
  expect(highlightParts('Haha ha', 'HA').map(({ text, hit }) => (hit ? `[${text}]` : text)).join('')).toBe('[Ha][ha] [ha]');
  // Its small letter is longer, and must not move the marks.
  expect(highlightParts('İİ ha', 'ha')).toEqual([{ text: 'İİ ', hit: false }, { text: 'ha', hit: true }]);
});

test('days and presence in words', () => {
  const now = at(20, 12).getTime();
  // Now is noon on Thursday 20 March. A time ahead of it still reads "Today", six days back gives
  // the weekday, and seven gives the date, because the weekday would be today's own. The year
  // appears once it differs.
  expect([at(21, 9), at(20, 0), at(19, 23, 59), at(14, 9), at(13, 9), new Date(2024, 2, 5), 'soon'].map((time) => dayLabel(time as Date, now))).toEqual([
    'Today', 'Today', 'Yesterday', 'Friday', '13 Mar', '5 Mar 2024', '',
  ]);
  const seen = (ms: number) => presenceLabel({ online: false, lastSeenAt: new Date(now - ms).toISOString() }, now);
  // Counted back from noon, 3 hours stay within the day, 13 hours reach 23:00 on the day before,
  // and 96 hours reach Sunday the 16th.
  expect([seen(59_000), seen(60_000), seen(3 * HOUR), seen(13 * HOUR), seen(96 * HOUR)]).toEqual([
    'last seen just now', 'last seen 1m ago', 'last seen today at 09:00', 'last seen yesterday at 23:00', 'last seen Sunday',
  ]);
});

test('messages join into runs, and each day has its row', () => {
  // The first two are three minutes apart but on different days, which parts them. The next gap is
  // exactly five minutes and still joins; the last is one millisecond longer and doesn't. The
  // senders alternate in case only, so they count as one.
  const times = [iso(5, 23, 58), iso(6, 0, 1), iso(6, 0, 6), iso(6, 0, 11, 1)];
  const rows = groupMessages(times.map((created_at, i) => ({ id: `${i}`, sender_id: i % 2 ? 'Me' : 'me', created_at })), at(6, 9).getTime());
  // A bracket opens where a run begins and closes where it ends, so "(1" and "2)" are one run of
  // two.
  expect(rows.map((row) => (row.kind === 'day' ? row.label : `${row.top ? '(' : ''}${row.key}${row.bottom ? ')' : ''}`))).toEqual([
    'Yesterday', '(0)', 'Today', '(1', '2)', '(3)',
  ]);
});

test('what happened in a chat parts the run of whoever did it', () => {
  const said = (id: string, media_meta: object | null = null) => ({ id, sender_id: 'me', created_at: iso(5, 9), media_meta });
  const rows = groupMessages([said('0'), said('1', { system: { event: 'disappearing' } }), said('2')]);
  // The day row comes first and gives false. All three messages close a run although they share
  // sender and time, because the event in the middle joins neither neighbour.
  expect(rows.map((row) => row.kind === 'msg' && row.bottom)).toEqual([false, true, true, true]);
});

// Picture and words must agree on voice or video, and seconds need two digits. 1:02:33 is 3,753
// seconds. Spaces around a line are forgiven, but they count towards its length, so the line
// padded to 41 is refused.
test.each([
  ['📞 Missed voice call', { video: false, outcome: 'missed', durationMs: 0 }],
  ['🎥 Video call · 1:02:33', { video: true, outcome: 'completed', durationMs: 3_753_000 }],
  [' 📞 Voice call · declined ', { video: false, outcome: 'declined', durationMs: 0 }],
  ['🎥 Voice call · 3:12', null],
  ['📞 Missed video call', null],
  ['📞 Voice call · 4:7', null],
  ['📞 Voice call · see you', null],
  ['📞 Missed voice call'.padEnd(41), null],
])('the call in %j', (text, call) => {
  expect(parseCallLine(text)).toEqual(call);
  // Trimming takes the padding off the 41 long line, so its preview is read as a missed call
  // again.
  expect(callOfPreview(`You: ${text.trim()}`)?.outcome).toBe(text.length > 40 ? 'missed' : call?.outcome);
});

test('calls in words', () => {
  const [missed, taken] = [parseCallLine('📞 Missed voice call')!, parseCallLine('📞 Voice call · 4:07')!];
  expect([callTitle(missed, true), callTitle(missed, false), callTitle(taken, false)]).toEqual(['Outgoing voice call · No answer', 'Missed voice call', 'Incoming voice call']);
  // Whose call it was decides how a missed one reads: "No answer" to the caller. Midnight is
  // written as 12 AM.
  expect([callSubtitle(missed, true, at(5, 21, 41)), callSubtitle(taken, false, at(5, 0, 5))]).toEqual(['No answer · 9:41 PM', '12:05 AM · 4:07']);
  // Part of a second is dropped, not rounded up, and the hour appears from exactly 3,600,000 ms.
  expect([59_999, HOUR].map(callDurationLabel)).toEqual(['0:59', '1:00:00']);
});

test.each([
  [{ question: ' Chai\n? ', options: ['Yes', ' ', 'No'], duration: '1d' }, { question: 'Chai ?', options: ['Yes', 'No'], endsAt: '1970-01-02T00:00:00.000Z' }],
  [{ question: 'Chai?', options: ['Yes', 'No'] }, { question: 'Chai?', options: ['Yes', 'No'], endsAt: null }],
  [{ question: '?', options: ['Yes', 'No'] }, 'Ask a question for your poll'],
  [{ question: 'Chai?', options: ['Yes', 'yes', 'No'] }, 'Poll options must be different'],
  [{ question: 'Chai?', options: ['1', '2', '3', '4', '5', '6', '7'] }, 'A poll needs 2–6 different options'],
  [{ question: 'Chai?', options: ['Yes', 'No'], duration: 'toString' }, 'Poll length must be 1h, 1d or 1w'],
])('the poll %j', (input, expected) => {
  // An expected string stands for a refusal. Now is 0, so a poll of one day ends on 2 January
  // 1970.
  expect(parseChatPoll(input, 0)).toEqual(typeof expected === 'string' ? { ok: false, error: expected } : { ok: true, value: expected });
});

test('one reaction a person, the most used first', () => {
  const reactions = applyReaction([{ userId: 'a', emoji: '❤️' }, { userId: 'b', emoji: '😂' }], 'A', '🔥');
  // "A" replaces the reaction of "a": ids ignore case and are kept in small letters, and the new
  // reaction goes to the end.
  expect(reactions).toEqual([{ userId: 'b', emoji: '😂' }, { userId: 'a', emoji: '🔥' }]);
  expect(reactionChips([...reactions, { userId: 'c', emoji: '🔥' }], 'C')).toEqual([{ emoji: '🔥', n: 2, mine: true }, { emoji: '😂', n: 1, mine: false }]);
});

// A deletion hides the content, a quote is left out, and an event in the chat gets no "You:". The
// last one is cut to 120 characters in all: 5 for "You: ", 114 x's and the ellipsis.
test.each([
  [{ content: 'hi' }, 'You: hi'],
  [{ content: '' }, 'You: Message'],
  [{ content: '↪ @asha: "hi"\nyo\nyo' }, 'You: yo yo'],
  [{ content: 'beach', media_type: 'image' as const }, 'You: 📷 beach'],
  [{ content: '', deleted_at: 'then' }, 'You deleted this message'],
  [{ content: '@asha took a screenshot', media_meta: { system: { event: 'screenshot' } } }, '@asha took a screenshot'],
  [{ content: '📝 Shared a post by @asha', media_meta: { post: { id: 'p', note: null } } }, 'You: 📝 Shared a post by @asha'],
  [{ content: 'x'.repeat(130) }, `You: ${'x'.repeat(114)}…`],
])('the preview of %j', (message, preview) => {
  expect(dmPreview({ media_type: null, media_meta: null, ...message }, true)).toBe(preview);
});
