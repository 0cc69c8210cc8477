/*
 * Plays whole gestures on the button and compares the order of the recorder calls with what is
 * expected. The cases cover release, a slide to the left, a slide upwards, and a slide to the left
 * after locking.
 */
import { act, render } from '@testing-library/react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { MicButton } from './MicButton';

const moved = (translationX: number, translationY: number) => ({ state: State.ACTIVE, translationX, translationY });

test.each([
  { slides: [moved(-40, -20)], does: ['start', 'send'] },
  { slides: [moved(-120, -100)], does: ['start', 'drop'] },
  { slides: [moved(0, -95)], does: ['start', 'lock'] },
  { slides: [moved(0, -95), moved(-120, -95)], does: ['start', 'lock', 'drop'] },
])('a held recording ends as the finger went: $does', async ({ slides, does }) => {
  const done: string[] = [];
  const rec = {
    state: 'recording',
    elapsed: 0,
    level: 0,
    start: async () => void done.push('start'),
    finish: async (send: boolean) => void done.push(send ? 'send' : 'drop'),
    // push returns the new length, so this is true and the lock counts as taken; the release must
    // then not send.
    lock: () => done.push('lock') > 0,
  } as const;
  await render(
    <GestureHandlerRootView>
      <MicButton rec={rec} />
    </GestureHandlerRootView>,
  );
  await act(async () => {
    fireGestureHandler(getByGestureTestId('hold-to-record'), [{ state: State.BEGAN }, moved(0, 0), ...slides, { state: State.END }]);
    // Lets the calls that the gesture scheduled run before they are compared.
    await new Promise((settled) => setTimeout(settled));
  });
  expect(done).toEqual(does);
});
