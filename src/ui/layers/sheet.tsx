/*
 * Puts the first request of the queue on screen and carries the user's answer back to whoever
 * asked. SheetHost mounts one Question per request, and a single progress value moves both the
 * dimming and the dialog. Buttons, backdrop and back button all end in close, which plays progress
 * back to 0 and only then removes the request and settles it. The removal lets the next request
 * in.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ActionSheet } from './ActionSheet';
import { LayerFocus } from './LayerFocus';
import { ChoiceDialog, ConfirmDialog } from './Dialog';
import { knowsCalm } from '../ease';
import { useInFront, useOverlayActive, useSheetBack } from './overlay';
import { type SheetRequest, finishSheet, useSheetQueue } from './sheetQueue';
import { useColors } from '../theme';
import { DOUBLE_TAP_MS, useArrivalTouch } from '../touch/useArrivalTouch';

export { sheet } from './sheetQueue';

/** Shows the questions of `sheet` one by one. Mounted once, above everything else. */
export function SheetHost() {
  const request = useSheetQueue(({ requests }) => requests[0]);
  // Stays true from one question to the next, so the overlay count doesn't drop in between.
  useOverlayActive(request !== undefined);
  // useInFront stands first because a hook has to run on each render, with or without a request.
  // The key gives every request a fresh Question, with its own progress and answered flag.
  return useInFront() && request ? <Question key={request.id} request={request} /> : null;
}

const arriving = { duration: 240, easing: Easing.out(Easing.cubic), ...knowsCalm };
const leaving = { duration: 170, easing: Easing.in(Easing.quad), ...knowsCalm };

/**
 * An action sheet has no promise to settle, so closing it without a choice does nothing more.
 */
const nothing = () => {};

function Question({ request }: { request: SheetRequest }) {
  const { overlay } = useColors();
  const progress = useSharedValue(0);
  // A ref, not state: a second tap may come before the next render and must see it already set.
  const answered = useRef(false);
  const layer = useRef<ComponentRef<typeof View>>(null);
  // The second half of a double tap mustn't answer what nobody has read. Nor does it reach the screen below.
  const arrived = useArrivalTouch(true, DOUBLE_TAP_MS) === 'auto';

  useEffect(() => {
    Keyboard.dismiss();
    progress.set(withTiming(1, arriving));
  }, [progress]);

  /** The answer takes effect when the question has gone, so that whatever it opens doesn't meet it. */
  const close = (settle: () => unknown) => {
    if (answered.current) return;
    answered.current = true;
    const finish = () => {
      // A sign-out meanwhile has answered it already.
      if (useSheetQueue.getState().requests[0] !== request) return;
      // Removed before it is settled, since settling may empty the queue or ask anew; finishSheet
      // cuts whatever is first at that moment.
      finishSheet();
      settle();
    };
    // The animation's callback runs on the UI thread, while the queue lives on the JavaScript
    // thread, so finish is sent over.
    progress.set(withTiming(0, leaving, () => scheduleOnRN(finish)));
  };
  // Closing without an answer gives false for a confirm and null for a choice, the same values
  // that dropping the question gives.
  const cancel = () => {
    if (request.kind === 'confirm') close(() => request.resolve(false));
    else if (request.kind === 'choice') close(() => request.resolve(null));
    else close(nothing);
  };
  useSheetBack(true, cancel);

  const dimming = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // Until the guard has run out, box-only lets this view take the touches itself, so neither the
  // buttons nor the backdrop get them. The backdrop is hidden from screen readers and the tab
  // order, as it would be a button without a name.
  return (
    <View ref={layer} role="dialog" aria-modal pointerEvents={arrived ? 'auto' : 'box-only'} style={[styles.screen, styles.question]}>
      <LayerFocus layer={layer} />
      <Animated.View style={[styles.screen, { backgroundColor: overlay }, dimming]}>
        <Pressable accessible={false} tabIndex={-1} onPress={cancel} style={styles.screen} />
      </Animated.View>
      {request.kind === 'actions' && (
        <ActionSheet data={request.data} progress={progress} onPick={(option) => close(option.onPress)} onCancel={cancel} />
      )}
      {request.kind === 'confirm' && (
        <ConfirmDialog
          data={request.data}
          progress={progress}
          onAnswer={(confirmed) => close(() => request.resolve(confirmed))}
        />
      )}
      {request.kind === 'choice' && (
        <ChoiceDialog data={request.data} progress={progress} onChoose={(id) => close(() => request.resolve(id))} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  question: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 28 },
});
