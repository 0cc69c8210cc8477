import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { RematchDock } from '../lobby/RematchDock';
import { rematchAsks } from '../rematchAsks';
import { AskHostRematch } from './AskHostRematch';
import { HostRematchCue } from './HostRematchCue';

const PATH = '/live/ludo/AB2CDE';
const ask = (userId: string, count = 0) => rematchAsks.ingest(PATH, { type: 'rematch_ask', key: 'a', userId, name: userId, count });

beforeEach(() => rematchAsks.reset(PATH));

test('the host reads who asked, and hears only of new ones', async () => {
  ask('zoya');
  ask('kabir');
  ask('me');
  await onPhone(
    <HostRematchCue path={PATH} me="me">
      <Text>Again</Text>
    </HostRematchCue>,
  );
  expect(screen.getByText(/@kabir \+ 1 want a rematch/)).toBeTruthy();
  expect(useToasts.getState().list).toEqual([]);
  await act(async () => void ask('meher'));
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(['@meher + 2 want a rematch']);
});

test('whoever asked and then left wants nothing any more', async () => {
  ask('zoya');
  ask('kabir');
  const cue = (...here: string[]) => (
    <HostRematchCue path={PATH} me="me" here={here}>
      <Text>Again</Text>
    </HostRematchCue>
  );
  const { rerender } = await onPhone(cue('me', 'zoya'));
  expect(screen.getByText('@zoya wants a rematch')).toBeTruthy();
  await rerender(cue('me'));
  expect(screen.queryByText(/rematch/)).toBeNull();
});

test('a guest asks once, and only when it went out', async () => {
  const send = jest.fn().mockReturnValueOnce(false);
  await onPhone(<AskHostRematch path={PATH} me="me" send={send} hostName="zoya" />);
  await fireEvent.press(screen.getByLabelText('Ask the host to play again'));
  await fireEvent.press(screen.getByLabelText('Ask the host to play again'));
  expect(send).toHaveBeenCalledTimes(2);
  await act(async () => void ask('me', 1));
  expect(screen.getByText('Asked @zoya ✓')).toBeTruthy();
  expect(screen.queryByText(/rematch too/)).toBeNull();
  await act(async () => void ask('zoya', 2));
  expect(screen.getByText('1 other want a rematch too')).toBeTruthy();
  await act(async () => void ask('kabir', 3));
  expect(screen.getByText('2 others want a rematch too')).toBeTruthy();
});

test.each([
  [true, ['kabir'], 'kabir wants one', false],
  [true, ['me'], 'Waiting for kabir', true],
  [false, ['kabir'], 'Everybody else is away', true],
])('with kabir here (%s) and %j asking, the result says "%s"', async (online, rematch, words, disabled) => {
  const seat = (id: string) => ({ id, name: id, ready: false });
  const players = [seat('me'), { ...seat('kabir'), online }];
  await onPhone(<RematchDock players={players} rematch={rematch} me="me" onRematch={() => {}} onLeave={() => {}} />);
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.getByRole('button', { name: /rematch/i }).props.accessibilityState?.disabled ?? false).toBe(disabled);
});

test.each([
  ['me', 'Somebody is here for the next match', false],
  ['you', 'This match is over', true],
])('where only %s has a seat, and one has watched, the result says "%s"', async (seated, words, disabled) => {
  const players = [{ id: seated, name: seated, ready: false, online: seated === 'me' }];
  await onPhone(<RematchDock players={players} rematch={[]} watchers={1} me="me" onRematch={() => {}} onLeave={() => {}} />);
  expect(screen.getByText(words)).toBeTruthy();
  expect(screen.getByRole('button', { name: /rematch/i }).props.accessibilityState?.disabled ?? false).toBe(disabled);
});

test.each([
  [[], 'This match is over'],
  [['kabir'], 'kabir has gone ahead to the next game'],
])('who opens an old result after %j went on reads "%s"', async (movedOn, words) => {
  const players = [{ id: 'kabir', name: 'kabir', ready: false, online: false }];
  await onPhone(<RematchDock players={players} rematch={[]} movedOn={movedOn} me="me" onRematch={() => {}} onLeave={() => {}} />);
  expect(screen.getByText(words)).toBeTruthy();
});
