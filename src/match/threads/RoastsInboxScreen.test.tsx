import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache, putCache } from '@/core/cache/responseCache';
import { sheet } from '@/ui/layers/sheet';
import { onPhone } from '@/ui/onPhone';
import { RoastApi } from '../RoastApi';
import { parseInbox, parseThreads } from '../threadRecords';
import { RoastsInboxScreen } from './RoastsInboxScreen';

afterEach(clearCache);

test('a roast that was dismissed stays away, also when an older look at the inbox still names it', async () => {
  const full = parseInbox({ items: [{ id: 'r', comment: 'Your chai is water.', from: { alias: 'Spicy Samosa' } }] });
  putCache('roast:inbox', full);
  let look: (inbox: typeof full) => void = () => {};
  jest.spyOn(RoastApi, 'inbox').mockImplementation(() => new Promise((resolve) => (look = resolve)));
  jest.spyOn(RoastApi, 'threads').mockResolvedValue(parseThreads({}));
  jest.spyOn(RoastApi, 'seen').mockResolvedValue({});
  jest.spyOn(RoastApi, 'reactionAction').mockResolvedValue({});
  const menu = jest.spyOn(sheet, 'actions').mockImplementation(() => {});
  await onPhone(<RoastsInboxScreen />);
  await fireEvent.press(screen.getByLabelText('More: report, block or dismiss'));
  await act(async () => menu.mock.calls[0]![0].options[0]!.onPress());
  await act(async () => look(full));
  expect(screen.queryByText('Your chai is water.')).toBeNull();
});
