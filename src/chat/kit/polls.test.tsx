/*
 * Drives the poll bubble and the poll composer through their labels, as a screen reader user would
 * meet them. The bubble tests spy on `ChatApi.vote`, while the composer reports to plain mock
 * callbacks, so no test here needs a server.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { PollTally } from '@/core/records/post';
import { ChatApi } from '../ChatApi';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { ChatPollBubble } from './ChatPollBubble';
import { PollComposer } from './PollComposer';

const meta = { question: 'Chai?', options: ['Tapri', 'Machine'], endsAt: null };

/**
 * Plays the parent that owns the tally: the bubble hands each new one to `onPoll` and gets it back
 * as a prop. It starts with none, which is also what a failed first vote must return to.
 */
function Bubble({ pending = false, canVote = true, archived = false }) {
  const [poll, setPoll] = useState<PollTally>();
  return (
    <ChatPollBubble channelId="c" messageId="m" meta={meta} poll={poll} canVote={canVote} archived={archived} mine={false} pending={pending} onPoll={(_, tally) => setPoll(tally)} />
  );
}

test('a vote shows at once, and is taken back when it fails', async () => {
  let fail: (error: Error) => void = () => {};
  // The promise stays open until the test calls `fail`, which leaves time to look at the bubble
  // while the vote is still on its way.
  const vote = jest.spyOn(ChatApi, 'vote').mockReturnValue(new Promise((_, reject) => (fail = reject)));
  await onPhone(<Bubble />);
  await fireEvent.press(screen.getByLabelText('Vote Machine'));
  expect(screen.getByLabelText('Machine, 100 percent, 1 vote, your vote')).toBeTruthy();
  await act(async () => fail(new Error('')));
  // The error has an empty message, so the toast falls back to its own words.
  expect(useToasts.getState().list.at(-1)?.text).toBe('Vote failed');
  expect(screen.getByLabelText('Vote Machine')).toBeTruthy();
  expect(vote.mock.calls).toEqual([['c', 'm', 1, 2]]);
});

test.each([{ pending: true }, { canVote: false }, { archived: true }])('nobody votes too early, too late or from outside: %j', async (props) => {
  // Spying again on a method that is still spied on returns the same spy, so calls from the test
  // above could count here without the clearing.
  const vote = jest.spyOn(ChatApi, 'vote').mockClear();
  await onPhone(<Bubble {...props} />);
  await fireEvent.press(screen.getByLabelText('Vote Machine'));
  expect(vote).not.toHaveBeenCalled();
});

test('a poll is sent once it is sound, without its empty options, and stays when it was refused', async () => {
  const onSend = jest.fn(async () => false);
  const onClose = jest.fn();
  await onPhone(<PollComposer visible onClose={onClose} onSend={onSend} />);
  const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'SEND POLL' }));
  // The hint and the current problem share one text, with the problem after the dot.
  const problem = () => screen.getByText(/^One vote per member/).props.children;

  expect(problem()).toMatch(/ · Ask something$/);
  await write('Poll question', ' Best  chai? ');
  await fireEvent.press(screen.getByText('Add option'));
  await write('Option 1', 'Tapri');
  await write('Option 3', 'tapri');
  // Options are compared without regard to case, so 'Tapri' and 'tapri' clash. Option 2 is still
  // empty and is no problem by itself.
  expect(problem()).toMatch(/ · Poll options must be different$/);
  // This press must send nothing: the check below expects a single call, the one from the second
  // press.
  await send();
  await write('Option 3', 'Machine');
  await fireEvent.press(screen.getByText('No end'));
  await send();
  // The question is trimmed and its double space folded, the empty option 2 is dropped, and "No
  // end" becomes a null duration.
  expect(onSend.mock.calls).toEqual([[{ question: 'Best chai?', options: ['Tapri', 'Machine'], duration: null }]]);
  expect(onClose).not.toHaveBeenCalled();

  // Removing the empty option moves the third up, so 'Machine' is now found as option 2.
  await fireEvent.press(screen.getByLabelText('Remove option 2'));
  expect(screen.getByLabelText('Option 2').props.value).toBe('Machine');
});
