/*
 * Plays one roast through the whole screen with the network calls replaced: pick the match on the
 * radar, roast an answer, send, and see the remaining count drop. The sheets, the actions and the
 * parsing of the suggestion are the real ones.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { toMatchSuggestion } from '@/core/records/matchSuggestion';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { RoastApi } from './RoastApi';
import { RoastMatchScreen } from './RoastMatchScreen';

// Jest lifts this call above the imports, so the screen already gets the stub. Without focus
// effects, the deck comes from the screen's ordinary load alone.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: () => {} }));

/**
 * The key `late` is what has to return as `target_ref` in the request.
 */
const card = { prompts: [{ key: 'late', prompt: 'I was late because', answer: 'The lift and I had a talk.' }] };
const hidden = toMatchSuggestion({ id: 'm', alias: 'Spicy Samosa', score: 81, overlap_count: 3, to_reveal: 2, card });

test('a roast goes from the radar to a hidden card, and counts', async () => {
  jest.spyOn(Api, 'discover').mockResolvedValue({ people: [] });
  jest.spyOn(Api, 'suggestions').mockResolvedValue({
    suggestions: [hidden],
    resetsAt: null,
    total: 1,
    handled: 0,
    revealAt: 5,
    consent: 'on',
    visible: true,
    roasts: { cap: 5, used: 0, left: 5, unanswered: 0, nudge: false },
  });
  // The 4 in this answer is what the last expectation finds on screen.
  const react = jest.spyOn(RoastApi, 'react').mockResolvedValue({ left: 4, thread: null });
  await onPhone(<RoastMatchScreen />);
  await fireEvent.press(await screen.findByLabelText(/^Number 1\. Mystery match, 81% match/));
  // A match that is still hidden must not offer a greeting.
  expect(screen.queryByText('SAY HI')).toBeNull();
  await fireEvent.press(screen.getByLabelText('Roast this: The lift and I had a talk.'));
  await fireEvent.changeText(screen.getByLabelText('Comment'), ' Stairs exist. ');
  await act(() => fireEvent.press(screen.getByLabelText('Send roast')));
  // The comment was typed with spaces around it and must be sent without them.
  expect(react).toHaveBeenCalledWith('m', { target_kind: 'prompt', target_ref: 'late', kind: 'roast', comment: 'Stairs exist.' });
  expect(await screen.findByText('You reacted today')).toBeTruthy();
  expect(screen.getByText('4 roasts left today')).toBeTruthy();
});
