/*
 * Renders the lobby's colour board with one seated player and no picks yet, then checks the words
 * on its four tiles and how many picks a press on red reports.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { toPlayers } from '@/games/rooms/tabletopView';
import { onPhone } from '@/ui/onPhone';
import { LobbyBoard } from './LobbyBoard';

test.each([
  ['ana', 'Tap to pick', 1],
  ['eva', 'Free', 0],
])('only whoever has a seat is offered a colour: %s reads "%s"', async (me, words, picks) => {
  const onPick = jest.fn();
  await onPhone(<LobbyBoard players={toPlayers([{ id: 'ana', name: 'Ana' }])} pick={{}} me={me} onPick={onPick} />);
  expect(screen.getAllByText(words)).toHaveLength(4);
  await fireEvent.press(screen.getByLabelText('Red, free'));
  expect(onPick).toHaveBeenCalledTimes(picks);
});
