/*
 * Renders one text without a cap and one with its own, after an import that is there for its side
 * effect, and checks the caps and that a ref still gets through.
 */
import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import './textScale';

test('every text has a cap on its growth, its own one first', async () => {
  const ref = createRef<never>();
  await render(
    <>
      <Text ref={ref}>plain</Text>
      <Text maxFontSizeMultiplier={1.1}>own</Text>
    </>,
  );
  const cap = (words: string) => screen.getByText(words).props.maxFontSizeMultiplier;
  expect([cap('plain'), cap('own')]).toEqual([1.35, 1.1]);
  expect(ref.current).not.toBeNull();
});
