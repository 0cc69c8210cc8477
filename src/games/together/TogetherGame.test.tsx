/*
 * Renders the team games' screens and checks what a player would see or hear at the start, after a
 * turn and at the end. The router mock supplies the id `together-charades`, which `TogetherGame`
 * looks up in its catalogue, while the two cards are rendered directly with hand-made props.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { onPhone } from '@/ui/onPhone';
import { sfx } from '@/ui/sound/sfx';
import { TOGETHER_GAMES } from '../catalogue/togetherGames';
import { applyTurn } from './deal';
import { createTeamMatch } from './teamMatch';
import { TeamWinnerCard } from './TeamWinnerCard';
import { TurnSummary } from './TurnCards';
import { TogetherGame } from './TogetherGame';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ game: 'together-charades' }), usePreventRemove: () => {} }));
jest.mock('expo-sensors', () => ({}));
jest.mock('../results/ResultScreen', () => ({ ResultScreen: () => null }));

test('a team game opens at its teams', async () => {
  await render(<TogetherGame />, { wrapper: GestureHandlerRootView });
  expect(screen.getByDisplayValue('Team A')).toBeTruthy();
});

// The setup starts with Team A and Team B, so the first addition is Team C. Once Team A is
// removed, its name is free again and the next addition takes it, at the end of the list.
test('no team takes the name of one that is there', async () => {
  await onPhone(<TogetherGame />);
  const add = () => fireEvent.press(screen.getByText('+ One more team'));
  await add();
  await fireEvent.press(screen.getByLabelText('Remove Team A'));
  await add();
  expect([1, 2, 3].map((i) => screen.getByLabelText(`Name of team ${i}`).props.value)).toEqual(['Team B', 'Team C', 'Team A']);
});

test.each([
  [false, 'Next team'],
  [true, 'Show the scores'],
])('a turn without a point, the last one: %s, leads to “%s”', async (last, label) => {
  await onPhone(<TurnSummary marks={[]} team="Team B" yes="Got it" last={last} onFlip={() => {}} onDone={() => {}} />);
  screen.getByText(label);
});

test.each([
  ['correct', 'win'],
  ['pass', 'reveal'],
] as const)('a night of “%s” ends with the sound “%s”', async (result, sound) => {
  // One correct card gives the first team a point, so there is a winner to cheer; a lone pass
  // leaves nobody with one.
  const play = jest.spyOn(sfx, 'play');
  const match = applyTurn(createTeamMatch(), [{ card: 'Sholay', result }]);
  await render(<TeamWinnerCard game={TOGETHER_GAMES[0]!} match={match} onPlayAgain={() => {}} onNewGame={() => {}} />);
  expect(play).toHaveBeenLastCalledWith(sound);
});
