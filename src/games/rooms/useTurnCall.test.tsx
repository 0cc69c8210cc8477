import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { setSfxImpl } from '@/ui/sound/sfx';
import { roomChatStore } from './roomChatStore';
import { useTurnCall } from './useTurnCall';

const PATH = '/live/ludo/ABCDEF';

test.each([
  ['at the table nobody is called', true, false, [], 0],
  ['whoever chats in the room reads that it is their turn', true, true, ['Your turn in Ludo'], 0],
  ['whoever looks at another screen hears it, too', false, false, ['Your turn in Ludo'], 1],
])('%s', async (_, shown, chats, words, sounds) => {
  const play = jest.fn();
  setSfxImpl({ play });
  useToasts.setState({ list: [] });
  roomChatStore(PATH).setOpen(chats);
  let begin!: () => void;
  function Table() {
    const [mine, setMine] = useState(false);
    begin = () => setMine(true);
    useTurnCall(PATH, mine);
    return null;
  }
  await onPhone(<IsFocusedContext value={shown}><Table /></IsFocusedContext>);
  expect(useToasts.getState().list).toEqual([]);
  await act(async () => begin());
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(words);
  expect(roomChatStore(PATH).getSnapshot().call).toBe('Your turn in Ludo');
  expect(play).toHaveBeenCalledTimes(sounds);
});
