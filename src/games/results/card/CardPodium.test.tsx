import { render, screen } from '@testing-library/react-native';
import { CardPodium } from './CardPodium';

test('two who share the second place stand on the same step', async () => {
  const podium = [
    { name: 'Asha', rank: 1 },
    { name: 'Bir', rank: 2 },
    { name: 'Cem', rank: 2 },
  ];
  await render(<CardPodium podium={podium} height={90} accent="#FFC229" k={1} />);
  expect(screen.getAllByText('2')).toHaveLength(2);
});
