/*
 * Checks the verdict for a game that broke off because the imposter left, as somebody else in the
 * room sees it.
 */
import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toPartyState } from '../partyState';
import { Verdict } from './Verdict';

test('an imposter who has left is named, and hasn’t got away with it', async () => {
  const result = { imposterId: 'kabir', word: 'Samosa', odd: 'Kachori', votes: {}, caught: false, gained: {} };
  const state = toPartyState({ mode: 'imposter', phase: 'result', imp: { result } });
  // With no seats at all, the name can only come from `former`; otherwise the title would begin
  // with "Somebody".
  const former = [{ id: 'kabir', name: 'kabir', ready: false, bot: false }];
  await onPhone(<Verdict room={{ ...state, seats: [], former, watchers: 0, rematch: [], placed: [], games: 0, turnSeq: 1 }} me="zoya" />);
  expect(screen.getByText('kabir was the imposter')).toBeOnTheScreen();
  expect(screen.getByText('Somebody left, so nobody scores 👋')).toBeOnTheScreen();
});
