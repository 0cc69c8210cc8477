/*
 * Plays one word on a rendered board through accessibility actions alone, the way a screen reader
 * would.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { HuntBoard } from './HuntBoard';
import { makeHuntBoard } from './huntRules';

// Cells are drawn only for a size above zero, so a fixed one stands in for the layout.
jest.mock('../frame/useBoardSize', () => ({ useBoardSize: () => ({ onLayout: () => {}, cell: 40 }) }));

test('a word can be spelled letter by letter, without a swipe', async () => {
  const { theme, letters, paths } = makeHuntBoard(7);
  const saved = {};
  await onPhone(<HuntBoard seed={7} level="normal" day={null} accent="#123456" calm elapsed={() => 9} persist={{ saved, save: () => {} }} onDone={() => {}} />);
  const path = paths[0]!;
  const last = path.at(-1)!;
  // The last cell comes twice, as picking it again ends the word.
  for (const cell of [...path, last]) {
    // Equal letters share a label. Counting those before this cell gives its place among the
    // matches.
    const place = letters.slice(0, cell).filter((letter) => letter === letters[cell]).length;
    await fireEvent(screen.getAllByLabelText(letters[cell]!)[place]!, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  }
  screen.getByText(`${theme.words[0]} ✨`);
});
