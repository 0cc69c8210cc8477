import { type ComponentProps, type ReactNode, type Ref, useCallback, useState } from 'react';
import { type LayoutChangeEvent, type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardChatScrollView,
  KeyboardController,
  KeyboardStickyView,
  useKeyboardState,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DISMISS_ON_DRAG } from './dismissOnDrag';
import { roomKeyboardLayout } from './roomKeyboardLayout';

export { KeyboardProvider, useKeyboardState } from 'react-native-keyboard-controller';
export { clampCanvas, roomKeyboardLayout } from './roomKeyboardLayout';

export const dismissKeyboard = (): void => void KeyboardController.dismiss();

/** A bar's height, whole pixels; a change of a pixel counts as none, or the layout would chase itself. */
function useBarHeight() {
  const [height, setHeight] = useState(0);
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    const measured = Math.ceil(nativeEvent.layout.height);
    setHeight((known) => (Math.abs(measured - known) > 1 ? measured : known));
  }, []);
  return { height, onLayout };
}

interface KeyboardDockProps extends ViewProps {
  /** How far above the screen's bottom edge the content rests while the keyboard is closed. */
  restInset?: number;
  /** What stays between the content and the open keyboard. */
  gap?: number;
  enabled?: boolean;
}

/** A bar that rides on the keyboard. */
export function KeyboardDock({ restInset, gap = 0, enabled = true, ...view }: KeyboardDockProps) {
  const { bottom } = useSafeAreaInsets();
  return <KeyboardStickyView {...view} enabled={enabled} offset={{ closed: 0, opened: (restInset ?? bottom) - gap }} />;
}

interface KeyboardScreenProps extends Omit<ComponentProps<typeof KeyboardAwareScrollView>, 'ref'> {
  /** Stays docked on the keyboard. Null while there is none yet: what is on the form stays as it is when one comes. */
  footer?: ReactNode;
  footerRestInset?: number;
  ref?: Ref<KeyboardAwareScrollViewRef>;
}

/** A scrolling form that keeps the focused input in sight. */
export function KeyboardScreen({ footer, footerRestInset, bottomOffset = 24, style, ...scroller }: KeyboardScreenProps) {
  const { height, onLayout } = useBarHeight();
  const hasFooter = footer !== undefined;
  const form = (
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={DISMISS_ON_DRAG}
      {...scroller}
      bottomOffset={bottomOffset + (hasFooter ? height : 0)}
      style={hasFooter ? [styles.fill, style] : style}
    />
  );
  if (!hasFooter) return form;
  return (
    <View style={styles.fill}>
      {form}
      <KeyboardDock restInset={footerRestInset}>
        <View onLayout={onLayout}>{footer}</View>
      </KeyboardDock>
    </View>
  );
}

/** For lists that take a scroll component. */
export const renderKeyboardScroll = (props: ScrollViewProps) => <KeyboardScreen {...props} />;

interface KeyboardAvoidProps {
  style?: StyleProp<ViewStyle>;
  offset?: number;
  enabled?: boolean;
  accessibilityViewIsModal?: boolean;
  children?: ReactNode;
}

export function KeyboardAvoid({ offset = 0, enabled = true, ...view }: KeyboardAvoidProps) {
  return <KeyboardAvoidingView {...view} behavior="padding" keyboardVerticalOffset={offset} enabled={enabled} />;
}

export function KeyboardSheet({ style, ...view }: KeyboardAvoidProps) {
  return <KeyboardAvoid {...view} style={[styles.fill, style]} />;
}

/** Room for what scrolls under a docked bar: `fallback` until the bar has been measured. */
export function useDockSpace(fallback: number, gap = 16) {
  const { height, onLayout } = useBarHeight();
  return { onLayout, space: height > 0 ? height + gap : fallback };
}

/** A conversation that lifts with the keyboard, and where its composer rests. */
export function useChatKeyboard(gap = 10) {
  const { bottom } = useSafeAreaInsets();
  const restInset = Math.max(bottom, gap);
  const lift = restInset - gap;
  const renderScrollComponent = useCallback(
    (props: ScrollViewProps) => <KeyboardChatScrollView {...props} inverted keyboardLiftBehavior="always" offset={lift} />,
    [lift],
  );
  return { renderScrollComponent, dock: { restInset, gap }, composerPadding: restInset };
}

interface KeyboardRoomProps {
  style?: StyleProp<ViewStyle>;
  enabled?: boolean;
  restInset: number;
  gap?: number;
  children?: ReactNode;
}

/** Lifts a game room's content above the keyboard. */
export function KeyboardRoom({ style, enabled = true, restInset, gap = 6, children }: KeyboardRoomProps) {
  const keyboardHeight = useKeyboardState((keyboard) => (keyboard.isVisible ? keyboard.height : 0));
  const { padBottom } = roomKeyboardLayout({ keyboardHeight, restInset, gap, areaWidth: 0, areaHeight: 0 });
  return (
    <View style={[styles.room, style, enabled && padBottom > 0 && { paddingBottom: padBottom }]}>{children}</View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  room: { flex: 1, minHeight: 0 },
});
