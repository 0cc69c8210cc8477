/*
 * Checks that the header asks for the profile again when its screen regains focus, and not when it
 * loses it. A small host component drives the focus context by hand.
 */
import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { HomeHeader } from './HomeHeader';

const mockRefresh = jest.fn(async () => {});
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ refreshMe: mockRefresh }) }));
// Without shelves or `Points`, only the header itself is rendered.
jest.mock('./shelves/homeParts', () => ({ HOME_PARTS: { shelves: [] } }));

test('whoever comes back from a game finds their level and streak as they are now', async () => {
  // Assigned during the first render, so `onPhone` has to finish before it is called.
  let show!: (focused: boolean) => void;
  function Home() {
    const [focused, setFocused] = useState(true);
    show = setFocused;
    return (
      <IsFocusedContext value={focused}>
        <HomeHeader me={null} headStyle={null} />
      </IsFocusedContext>
    );
  }
  await onPhone(<Home />);
  await act(() => show(false));
  expect(mockRefresh).not.toHaveBeenCalled();
  await act(() => show(true));
  expect(mockRefresh).toHaveBeenCalledTimes(1);
});
