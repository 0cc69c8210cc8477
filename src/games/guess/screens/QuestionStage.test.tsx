import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toGuessState } from '../guessState';
import { QuestionStage } from './QuestionStage';

test.each([
  ['choice', 'question', 1],
  ['estimate', 'question', 1],
  ['emoji', 'question', 0],
  ['choice', 'reveal', 0],
])('%s, %s: buttons that read the clue aloud: %s', async (kind, phase, buttons) => {
  const question = { kind, clue: 'Which city has the Charminar?', hint: '', options: ['Hyderabad', 'Pune', 'Delhi', 'Goa'], unit: '', letters: '____' };
  const state = toGuessState({ phase, round: 1, total: 5, question, reveal: { answer: 'Hyderabad', results: [] } });
  await onPhone(<QuestionStage room={{ ...state, seats: [], former: [], watchers: 0, rematch: [], placed: [], games: 1, turnSeq: 1 }} offset={0} myId="u1" answer={null} answered={[]} onAnswer={() => {}} />);
  expect(screen.queryAllByLabelText('Read aloud')).toHaveLength(buttons);
  // Also one of the host's own, which is typed as emoji clues are.
  expect(screen.queryByText('EMOJI CLUE')).toBeNull();
});
