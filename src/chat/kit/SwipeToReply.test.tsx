/*
 * Checks that a swipe to reply, once activated, is not failed by later downward movement. It calls
 * the gesture's touch handlers directly from its config, so no real gesture runs.
 */
import { render } from '@testing-library/react-native';
import { GestureHandlerRootView, GestureStateManager, type PanGestureConfig } from 'react-native-gesture-handler';
import { getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { SwipeToReply } from './SwipeToReply';

type Touch = Parameters<NonNullable<PanGestureConfig['onTouchesMove']>>[0];

test('a swipe that has begun goes on, however much the finger sinks', async () => {
  // Both calls are mocked so that only the decision is recorded and no gesture state is changed.
  const activate = jest.spyOn(GestureStateManager, 'activate').mockReturnValue();
  const fail = jest.spyOn(GestureStateManager, 'fail').mockReturnValue();
  await render(
    <GestureHandlerRootView>
      <SwipeToReply onReply={() => {}}>{null}</SwipeToReply>
    </GestureHandlerRootView>,
  );
  const { onTouchesDown, onTouchesMove } = getByGestureTestId('swipe-to-reply').config as PanGestureConfig;
  const at = (absoluteX: number, absoluteY: number) => ({ handlerTag: 1, allTouches: [{ absoluteX, absoluteY }] }) as Touch;
  onTouchesDown?.(at(100, 300));
  onTouchesMove?.(at(120, 303));
  // From the start the finger has now moved 70 across and 20 down, after 20 and 3 the move before.
  // A second decision here would break one of the two expectations.
  onTouchesMove?.(at(170, 320));
  expect(activate).toHaveBeenCalledTimes(1);
  expect(fail).not.toHaveBeenCalled();
});
