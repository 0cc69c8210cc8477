/*
 * Takes SkillCard through two wrong answers with the request mocked, checking the words after each
 * and that the button is gone at the end.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone, unhurried } from '@/ui/onPhone';
import { GiveawayApi } from './GiveawayApi';
import { SkillCard } from './SkillCard';

const send = jest.spyOn(GiveawayApi, 'answerSkill');
const skill = { question: 'How late is Arjun?', options: ['5 minutes', 'An hour'], required: true, answered: false, correct: false, attemptsLeft: 3 };

test('a wrong answer costs a try and its choice; the last one ends it', async () => {
  await onPhone(<SkillCard giveawayId="g1" skill={skill} />);
  // The replies are used up in order, matching the two patterns in the loop.
  send.mockResolvedValueOnce({ correct: false, attemptsLeft: 1 }).mockResolvedValueOnce({ correct: false, attemptsLeft: 0 });
  // With nothing chosen, a press must send nothing.
  await fireEvent.press(screen.getByLabelText('CONFIRM ANSWER'));
  expect(send).not.toHaveBeenCalled();
  // The option is pressed again each round because a wrong answer clears it.
  for (const shown of [/^Not quite. 1 try left/, /there are no tries left/]) {
    await unhurried();
    await fireEvent.press(screen.getByText('5 minutes'));
    await fireEvent.press(screen.getByLabelText('CONFIRM ANSWER'));
    await screen.findByText(shown);
  }
  expect(screen.queryByLabelText('CONFIRM ANSWER')).toBeNull();
});
