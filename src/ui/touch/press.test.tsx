/*
 * Renders the pressables and the typing field and checks what a press or a keystroke sets off. The
 * haptics engine and the sound player are replaced by mocks, so their calls show what would be
 * felt and heard. Each test starts with empty call lists.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { haptics } from '@/platform/haptics';
import { Button3D } from '../Button3D';
import { PressScale } from './PressScale';
import { TypingInput } from '../TypingInput';
import { setSfxImpl } from '../sound/sfx';

const feel = jest.spyOn(haptics, 'play').mockImplementation(() => {});
const play = jest.fn();
setSfxImpl({ play });
// Clears the calls but keeps the implementations, so the haptics spy stays silent.
beforeEach(() => jest.clearAllMocks());

/**
 * A `GestureDetector` has to have this root view above it.
 */
const show = (element: ReactElement) => render(<GestureHandlerRootView>{element}</GestureHandlerRootView>);

test('a press sounds, is felt and acts; feedback "none" leaves out only the feel', async () => {
  const onPress = jest.fn();
  await show(<PressScale accessibilityLabel="Card" sound="pop" feedback="none" onPress={onPress} />);
  await fireEvent.press(screen.getByLabelText('Card'));
  // Whole argument lists are compared, so the second argument has to be named even though it is
  // undefined.
  expect(play.mock.calls).toEqual([['pop', undefined]]);
  expect(onPress).toHaveBeenCalledWith(expect.objectContaining({ nativeEvent: expect.anything() }));
  expect(feel).not.toHaveBeenCalled();

  await show(<Button3D label="Roast me" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Roast me' }));
  // No arguments at all: unlike `PressScale`, this button keeps the event to itself.
  expect(onPress).toHaveBeenLastCalledWith();
  // The sound list still holds `pop` from the first half, hence the last entry; the haptics list
  // was empty until now.
  expect([play.mock.calls.at(-1), feel.mock.calls]).toEqual([['tap', undefined], [['light']]]);
});

test('a button at work says so and takes no press', async () => {
  const onPress = jest.fn();
  await show(<Button3D label="Send" loading onPress={onPress} />);
  // The query is a check in itself: it throws unless the button is both busy and disabled.
  const button = screen.getByRole('button', { name: 'Send', busy: true, disabled: true });
  await fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('…')).toBeTruthy();
});

test('typing ticks, with or without a listener', async () => {
  await show(<TypingInput accessibilityLabel="Roast" />);
  // The field has no `onChangeText`, so the tick must come from the field itself.
  await fireEvent.changeText(screen.getByLabelText('Roast'), 'a');
  expect(feel).toHaveBeenCalledTimes(1);
});
