import { render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { toRoastItems } from '../buzzEntityPage';
import { FriendsRoastedRail } from './FriendsRoastedRail';
import { heatOf } from './RoastOfDayCard';

test('heat adds up what the server counts, also as texts', () => {
  expect([heatOf({}), heatOf({ haha: 900, fire: '400' }), heatOf({ haha: 2, fire: 'many' })]).toEqual([0, 1300, 2]);
});

test('friends are announced with what they roasted', async () => {
  const dosa = { id: 'd', slug: 'dosa', name: 'Masala Dosa', type: 'food' };
  const photo = [{ type: 'image', url: 'https://quipzy.test/a.webp' }];
  const items = toRoastItems([
    { id: '1', username: 'asha', media: photo, buzz: dosa },
    { id: '2', username: 'noel', content: 'Crisp\n\noutside', buzz: dosa },
    { id: '3', username: 'ravi' },
  ]);
  await render(
    <GestureHandlerRootView>
      <FriendsRoastedRail items={items} />
    </GestureHandlerRootView>,
  );
  for (const label of ['asha roasted Masala Dosa: Photo roast', 'noel roasted Masala Dosa: Crisp outside', 'ravi roasted something: Roast']) {
    expect(screen.getByLabelText(label)).toBeTruthy();
  }
});
