/*
 * Renders the podium and checks what a reader sees for shared places and for the sharer's name.
 */
import { render, screen } from '@testing-library/react-native';
import { CardPodium } from './CardPodium';

// The third entry has index 2 but rank 2, so its step must say 2 as well, not 3.
test('two who share the second place stand on the same step', async () => {
  const podium = [
    { name: 'Asha', rank: 1 },
    { name: 'Bir', rank: 2 },
    { name: 'Cem', rank: 2 },
  ];
  await render(<CardPodium podium={podium} height={90} accent="#FFC229" k={1} />);
  expect(screen.getAllByText('2')).toHaveLength(2);
});

test('friends who are sent the card read its sender’s name, not “You”', async () => {
  await render(<CardPodium podium={[{ name: 'You', me: true }, { name: 'Bir' }]} sender="asha" height={90} accent="#FFC229" k={1} />);
  expect(screen.getByText('asha')).toBeOnTheScreen();
  expect(screen.queryByText('You')).toBeNull();
});
