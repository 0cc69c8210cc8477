/*
 * Checks that the message which reveals both people is shown once and cheered once, in whichever
 * of two orders the answers arrive. Loading and sending are replaced by promises that the test
 * settles by hand, one named step at a time. The cache and the toast list outlive a render, so
 * they are emptied after each case.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache, putCache } from '@/core/cache/responseCache';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { RoastApi } from '../RoastApi';
import { parseThread, type ThreadDetail } from '../threadRecords';
import { RoastThreadScreen } from './RoastThreadScreen';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ id: 't' }) }));

const theirs = { id: '1', body: 'Bold words.' };
const before = parseThread({ id: 't', peer: { alias: 'Spicy Samosa' }, total: 1, messages: [theirs] });
const after = parseThread({ id: 't', revealed: true, peer: { revealed: true, username: 'asha' }, total: 2, messages: [theirs, { id: '2', mine: true, body: 'Bolder card.' }] });

afterEach(() => {
  clearCache();
  useToasts.setState({ list: [] });
});

test.each([
  ['an older look at the thread arrives after it', ['sent', 'old', 'anew']],
  ['the thread has it first', ['known', 'sent', 'anew']],
] as const)('the message that reveals both stands there once and is cheered once: %s', async (_, order) => {
  // The cached thread puts the message box on screen while the first load is still pending.
  putCache('roast:thread:t', before);
  // Holds one resolver per load, in the order of the requests: the first is the look begun before
  // sending, the second a later one.
  const looks: ((thread: ThreadDetail) => void)[] = [];
  jest.spyOn(RoastApi, 'thread').mockImplementation(() => new Promise((resolve) => looks.push(resolve)));
  let send: (answer: Record<string, unknown>) => void = () => {};
  jest.spyOn(RoastApi, 'send').mockImplementation(() => new Promise((resolve) => (send = resolve)));
  await onPhone(<RoastThreadScreen />);
  await fireEvent.changeText(screen.getByLabelText('Message'), 'Bolder card.');
  await fireEvent.press(screen.getByLabelText('Send'));
  const arrive = {
    sent: () => send({ id: '2', revealed: true, newly_revealed: true }),
    old: () => looks[0]!(before),
    known: () => looks[0]!(after),
    anew: () => looks[1]!(after),
  };
  for (const answer of order) {
    await act(async () => arrive[answer]());
    // Checked after every step, since a doubled message could vanish again by the end.
    expect(screen.queryAllByText('Bolder card.').length).toBeLessThan(2);
  }
  // One of the two is the title in the header.
  expect(screen.getAllByText('@asha')).toHaveLength(2);
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(['Revealed! You roasted each other.']);
});
