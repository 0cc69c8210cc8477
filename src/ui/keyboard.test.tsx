/*
 * Guards two promises of the keyboard helpers: a form keeps its state when its footer appears, and
 * the room for a docked bar ignores tiny changes in height.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { type LayoutChangeEvent, Text } from 'react-native';
import { KeyboardScreen, useDockSpace } from './keyboard';
import { onPhone } from './onPhone';

/**
 * Its state is local, so a remount would show as a return to "sealed".
 */
function Envelope({ onOpen }: { onOpen: () => void }) {
  const [open, setOpen] = useState(false);
  const tear = () => {
    setOpen(true);
    onOpen();
  };
  return <Text onPress={tear}>{open ? 'open' : 'sealed'}</Text>;
}

/**
 * Before the press the footer is false, not undefined, so KeyboardScreen builds the wrapped tree
 * from the start and the form never changes place.
 */
function Form() {
  const [read, setRead] = useState(false);
  return (
    <KeyboardScreen footer={read && <Text>Answer it</Text>}>
      <Envelope onOpen={() => setRead(true)} />
    </KeyboardScreen>
  );
}

test('what a form holds stays as it is when a footer comes', async () => {
  await onPhone(<Form />);
  await fireEvent.press(screen.getByText('sealed'));
  expect(screen.getByText('Answer it')).toBeTruthy();
  expect(screen.getByText('open')).toBeTruthy();
});

test('room for a docked bar follows its height, but not by a single point', async () => {
  const { result } = await renderHook(() => useDockSpace(78));
  const measure = (height: number) =>
    act(() => result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent));
  expect(result.current.space).toBe(78);
  const seen: number[] = [];
  // With the gap of 16: 0 leaves the fallback, 55.2 rounds up to 56 and gives 72, 57 is only one
  // more and is ignored, 58 is two more and gives 74.
  for (const height of [0, 55.2, 57, 58]) {
    await measure(height);
    seen.push(result.current.space);
  }
  expect(seen).toEqual([78, 72, 72, 74]);
});
