/*
 * Plays out a race between reloading and sending in useLiveChat, with answers released by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LiveChat, LiveMessage } from '../adda/addaRecords';
import { ZereZaz } from '../ZereZaz';
import { useLiveChat } from './useLiveChat';

test('a message that was just sent outlives an answer that was asked for before', async () => {
  // Holds the resolvers in the order of asking; `answer` releases the oldest.
  const answers: ((chat: LiveChat) => void)[] = [];
  jest.spyOn(ZereZaz, 'live').mockImplementation(() => new Promise((answer) => answers.push(answer)));
  const mine: LiveMessage = { id: 'm', username: 'zoya', avatar_url: null, text: 'Louder' };
  jest.spyOn(ZereZaz, 'sendLive').mockResolvedValue(mine);
  const answer = (messages: LiveMessage[]) => act(async () => answers.shift()!({ is_live: true, messages }));

  const { result } = await renderHook(() => useLiveChat('scp'));
  await answer([]);
  // Starts a request before the send, and `void` keeps act from waiting for its answer.
  await act(async () => void result.current.silent());
  await act(() => result.current.send('Louder'));
  // This answer was asked for before the send, so its empty list must not remove the message.
  await answer([]);
  expect(result.current.data?.messages).toEqual([mine]);
  await answer([mine]);
  expect(result.current.data?.messages).toEqual([mine]);
});
