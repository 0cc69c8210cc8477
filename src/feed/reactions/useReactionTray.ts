/*
 * Runs the reaction tray of a like button from the long press to the choice. The gesture callbacks
 * are worklets: they keep the press point, the layout and the hovered index in shared values, and
 * use scheduleOnRN to reach the functions that set state, play haptics or pick. During a hold
 * `open` comes first, then `hoverOver` as the finger moves, then `release` or `cancel`. The `hold`
 * ref remembers whether a finger is holding and when it left, which `dismiss` and `mayTap` go by.
 */
import { useRef } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { tapAllowed } from '@/core/posts/likeButtonRules';
import { POST_REACTIONS } from '@/core/posts/reactionRules';
import { trayIndexAt, type TrayLayout, trayLayout, trayRelease } from '@/core/posts/reactionTray';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { pickPostReaction } from './reactionActions';

export interface TrayState {
  layout: TrayLayout;
  /** The finger has gone and the tray takes taps. */
  sticky: boolean;
  /** The reaction under the finger; -1 for none. */
  hover: number;
}

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

const HOLD_MS = 300;
/** A browser clicks once more where the finger left, which is now beside the tray. */
const LATE_CLICK_MS = 350;

/** The tray of a like button: holding the button opens it, sliding hovers, letting go picks. */
export function useReactionTray(postId: string) {
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [tray, setTray] = useKeyedState<TrayState | null>(postId, null);
  const size = useRef({ width: 0, height: 0 });
  const hold = useRef({ underWay: false, endedAt: 0 });

  const pressX = useSharedValue(0);
  const pressY = useSharedValue(0);
  // The worklets' own copy of the layout. It is null outside a hold, which keeps onUpdate from
  // hovering.
  const layout = useSharedValue<TrayLayout | null>(null);
  const hover = useSharedValue(-1);

  const openAt = ({ x, y, w, h }: Box, sticky: boolean) => {
    haptic.thud();
    const opened = trayLayout({ btnX: x, btnY: y, btnW: w, btnH: h, winW: window.width, winH: window.height, topInset: top });
    setTray({ layout: opened, sticky, hover: -1 });
    return opened;
  };
  const close = () => setTray(null);
  const dismiss = () => {
    // A click 40 ms after the finger left is ignored, so a tray that has just become sticky stays;
    // one after 400 ms closes it.
    if (Date.now() - hold.current.endedAt > LATE_CLICK_MS) close();
  };
  const pick = (index: number) => {
    const kind = POST_REACTIONS[index];
    if (kind) pickPostReaction(postId, kind);
    close();
  };

  const open = (absoluteX: number, absoluteY: number, x: number, y: number) => {
    hold.current.underWay = true;
    const { width: w, height: h } = size.current;
    // The finger's place in the window less its place in the button gives the button's corner: 200
    // - 30 = 170.
    layout.set(openAt({ x: absoluteX - x, y: absoluteY - y, w, h }, false));
  };
  const hoverOver = (index: number) => {
    if (index >= 0) haptic.tick();
    // A closed tray stays closed: when `shown` is null, a hover that arrives late gives null
    // again.
    setTray((shown) => shown && { ...shown, hover: index });
  };
  const end = () => {
    layout.set(null);
    hold.current = { underWay: false, endedAt: Date.now() };
  };
  const release = (index: number, dx: number, dy: number) => {
    end();
    const meaning = trayRelease(index, dx, dy);
    if (meaning === 'pick') pick(index);
    else if (meaning === 'close') close();
    else setTray((shown) => shown && { ...shown, sticky: true, hover: -1 });
  };
  const cancel = () => {
    // A touch cancelled before the hold began has opened nothing, and must not close a sticky
    // tray.
    if (!hold.current.underWay) return;
    end();
    close();
  };

  const config: PanGestureConfig = {
    testID: 'reaction-hold',
    activateAfterLongPress: HOLD_MS,
    onBegin: ({ absoluteX, absoluteY }) => {
      'worklet';
      pressX.set(absoluteX);
      pressY.set(absoluteY);
    },
    onActivate: ({ absoluteX, absoluteY, x, y }) => {
      'worklet';
      // Forgets the index of the last hold; otherwise a finger landing on the same reaction would
      // look unchanged and go unreported.
      hover.set(-1);
      scheduleOnRN(open, absoluteX, absoluteY, x, y);
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      'worklet';
      const shown = layout.get();
      // `open` is only scheduled by onActivate, so moves can come in before the layout is set.
      if (!shown) return;
      const index = trayIndexAt(shown, absoluteX, absoluteY, pressX.get(), pressY.get());
      // Crosses over only when the index changes, so there is one tick for a reaction entered and
      // not one for every move.
      if (index === hover.get()) return;
      hover.set(index);
      scheduleOnRN(hoverOver, index);
    },
    onDeactivate: ({ canceled, absoluteX, absoluteY }) => {
      'worklet';
      if (!canceled) scheduleOnRN(release, hover.get(), absoluteX - pressX.get(), absoluteY - pressY.get());
    },
    onFinalize: ({ canceled }) => {
      'worklet';
      if (canceled) scheduleOnRN(cancel);
    },
  };

  return {
    tray,
    gesture: usePanGesture(config),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      size.current = nativeEvent.layout;
    },
    /** Without a finger to slide. */
    openSticky: (button: Box) => void openAt(button, true),
    pick,
    dismiss,
    /** Letting go of the tray is no tap on the button. */
    mayTap: () => tapAllowed(hold.current.underWay, hold.current.endedAt, Date.now()),
  };
}
