/*
 * Renders the Adda pieces through onPhone and checks what a reader sees, hears and sets off.
 * Elements are found by text or spoken label, so the expectations pin the exact wording along with
 * the behaviour. The tests run on fake timers, and pass moves them on wherever a piece waits
 * before it acts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { toPost } from '@/core/records/post';
import { onPhone } from '@/ui/onPhone';
import { BUZZ_ADDA_LABELS as labels } from './addaLabels';
import { shapePoll } from './addaPoll';
import { AddaStrip } from './AddaStrip';
import { MemesGrid } from './MemesGrid';
import { PollCard } from './PollCard';
import { TakeVoteStrip } from './TakeVoteStrip';
import { TextSheet } from './TextSheet';

/**
 * Runs inside act so that state changes made by timers are applied before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
// Installed before each render, so that timers started by the pieces land on the fake clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const streak = (days: number, top_fan = false) => ({ streak: days, best: days, last_day: null, top_fan });
const mine = { department: 'CSE', batch_year: 2027, label: "CSE '27" };

// Each row overrides the props of a plain strip through the spread at its end. The last column
// tells whether the invitation to start a tribe shows: a tribe record with null text brings it,
// while the null tribe of the first row does not.
test.each([
  [{ streak: streak(5, true) }, 'Top Fan. 5 evening streak', 'Join tribe', false],
  [{ streak: streak(2), tribe: { text: null, total: 0, mine: null } }, '2 evening streak', 'Join tribe', true],
  [{ live: true, tribe: { text: "3 CSE '27", total: 3, mine } }, 'Live now', "Your tribe: CSE '27. Tap to change", false],
])('a campus strip with %j says "%s"', async (state, top, button, invites) => {
  await onPhone(<AddaStrip slug="" name="Poha" live={false} tribe={null} streak={null} labels={labels} onJoin={jest.fn()} {...state} />);
  expect([screen.getByLabelText(top), screen.getByLabelText(button)]).toBeTruthy();
  expect(screen.queryByText('No tribe yet. Be the first to start one.') !== null).toBe(invites);
});

/**
 * Read once as the module loads and handed to shapePoll as its now, so the distance to closes_at
 * is exact and does not depend on the fake clock.
 */
const NOW = Date.now();
const later = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();
const prediction = { id: 'p', kind: 'prediction', question: 'Paneer?', options: ['Yes', 'No'], closes_at: later(5) };

// A row gives the raw poll, the counts, the reader's choice, the foot line and the spoken label of
// one option. Counts of [1, 1] make 50 percent each, and [3, 0] makes 100 and 0. The closed poll
// ends by its past closing time alone; the right and wrong ones still have five hours to go and
// end by settled_at.
test.each([
  ['open', prediction, [0, 1], null, '1 vote  ·  Free to play. Call it right for XP', 'Vote Yes'],
  ['voted', prediction, [1, 1], 0, '2 votes  ·  Free to play. Call it right for XP', 'Yes, 50 percent, your pick'],
  ['closed', { ...prediction, closes_at: later(-1) }, [0, 0], null, '0 votes', 'Yes, 0 percent'],
  ['right', { ...prediction, settled_at: later(0), correct_index: 0 }, [3, 0], 0, '3 votes  ·  You called it +XP', 'Yes, 100 percent, your pick, correct'],
  ['wrong', { ...prediction, settled_at: later(0), correct_index: 1 }, [3, 0], 0, '3 votes  ·  Not this time', 'No, 0 percent, correct'],
])('a prediction that is %s', async (_, raw, counts, vote, foot, option) => {
  const onVote = jest.fn();
  const p = shapePoll(raw, counts, vote, NOW);
  await onPhone(<PollCard p={p} labels={labels} onVote={onVote} />);
  expect(screen.getByText(foot)).toBeTruthy();
  await fireEvent.press(screen.getByLabelText(option));
  // Only the open poll has a label starting with "Vote", so only there the press must report the
  // poll and option 0. For the other rows the same press has to leave onVote uncalled.
  expect(onVote.mock.calls).toEqual(option.startsWith('Vote') ? [[p, 0]] : []);
});

test('a take below zero has its sign behind the number', async () => {
  await onPhone(<TakeVoteStrip id="t" vote={{ up: 3, down: 15, my_vote: -1 }} labels={labels} onVote={jest.fn()} />);
  expect(screen.getByText('12-')).toBeTruthy();
  // The label of the down arrow carries the down count alone, 15, and not the net of -12. A
  // my_vote of -1 must mark this arrow as selected.
  expect(screen.getByLabelText('No way. 15 down')).toBeSelected();
});

test('one tap opens a meme, two like it, a moved finger does neither', async () => {
  const done: string[] = [];
  const actions = { onOpen: () => done.push('open'), onDoubleTap: () => done.push('like'), onLongPress: () => done.push('send') };
  await onPhone(<MemesGrid items={[{ id: 'm', text: 'Dal, day 3', media_url: null, post: toPost({ id: 'm' }) }]} {...actions} />);
  // Sends a press as two events with positions, the second one lower by moved, because the
  // distance between them decides whether the touch counts as a tap.
  const tap = async (moved = 0) => {
    const meme = screen.getByLabelText('Meme: Dal, day 3');
    const at = (pageY: number) => ({ nativeEvent: { pageX: 9, pageY, locationX: 9, locationY: pageY } });
    await fireEvent(meme, 'pressIn', at(50));
    await fireEvent(meme, 'press', at(50 + moved));
  };
  // A finger that moved by 20 must not open the meme, not even after 300 ms, which is longer than
  // a still tap needs.
  await tap(20);
  await pass(300);
  expect(done).toEqual([]);
  // A single tap waits for a possible second one: nothing has happened at 279 ms, and the next
  // millisecond opens the meme.
  await tap();
  await pass(279);
  expect(done).toEqual([]);
  await pass(1);
  // Two taps 200 ms apart fall within that wait and make one like. The 500 ms afterwards show that
  // no late open follows.
  await tap();
  await pass(200);
  await tap();
  await pass(500);
  expect(done).toEqual(['open', 'like']);
});

test('a text that could not be sent stays, and blanks are not sent', async () => {
  const onClose = jest.fn();
  // The first answer is a no and the second a yes, so one text goes through both outcomes of a
  // send.
  const onSubmit = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await onPhone(<TextSheet title="Live now" placeholder="Say it" max={20} cta="Send" onClose={onClose} onSubmit={onSubmit} />);
  const send = async () => {
    await fireEvent.press(screen.getByLabelText('Send'));
    await pass(500);
  };
  const field = screen.getByLabelText('Say it');
  // Blanks must not reach onSubmit, so the queued no is still there for the real text.
  await fireEvent.changeText(field, '   ');
  await send();
  expect(onSubmit).not.toHaveBeenCalled();
  await fireEvent.changeText(field, ' Louder ');
  await send();
  expect(onClose).not.toHaveBeenCalled();
  // The field keeps the blanks around the word, although only "Louder" was handed over.
  expect(field.props.value).toBe(' Louder ');
  await send();
  expect(onSubmit.mock.calls).toEqual([['Louder'], ['Louder']]);
  expect(onClose).toHaveBeenCalledTimes(1);
});
