/*
 * Gives a web list pull-to-refresh by listening to touches on a frame around its scroller. A touch
 * that starts at the top moves the shared value `pulled`, which places, fades and turns the disc;
 * letting go far enough calls `onRefresh`. From then on the `refreshing` prop decides: the disc
 * rests in view while it is true and goes back up when it turns false.
 */
import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { haptic } from './touch/haptic';
import { makeStyles, useColors } from './theme';

const SLOP = 10;
const RESISTANCE = 0.5;
/**
 * In units of `pulled`, not of the finger, which must travel 10 + 64 / 0.5 = 138 to get here.
 */
const REFRESHES_AT = 64;
const RESTS_AT = 56;
const DISC = 40;
const RETURN = { duration: 200 };

/** A browser's list has no pull to refresh: this is the phone's, as the parent of the list's scroller. */
export function RefreshControl({ refreshing, onRefresh, progressViewOffset = 0, style, children }: RefreshControlProps & { children?: ReactNode }) {
  const styles = useStyles();
  const { primary } = useColors();
  const frame = useRef<ComponentRef<typeof View>>(null);
  const pulled = useSharedValue(0);
  // The listeners are attached once and would go on seeing the props of the first render; through
  // this ref they read the newest.
  const latest = useRef({ refreshing, onRefresh });
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
    pulled.set(withTiming(refreshing ? RESTS_AT : 0, RETURN));
  }, [refreshing, onRefresh, pulled]);

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement;
    // The scroller must be the first child of the frame, which is why `children` come before the
    // disc. Some browsers report a negative place while the page bounces, hence `<=`.
    const atTop = () => (node.firstElementChild?.scrollTop ?? 0) <= 0;
    let down: { x: number; y: number } | null = null;
    let armed = false;

    const start = ({ touches }: TouchEvent) => {
      const [touch] = touches;
      // Only a single finger at the top, with no refresh under way, can begin a pull. Anything
      // else leaves `down` null, and the other two handlers then do nothing.
      down = touch && touches.length === 1 && atTop() && !latest.current.refreshing ? { x: touch.clientX, y: touch.clientY } : null;
      armed = false;
    };
    const move = ({ touches }: TouchEvent) => {
      const [touch] = touches;
      if (!down || !touch) return;
      const dy = touch.clientY - down.y - SLOP;
      // Direction is judged only until the disc moves; after that the finger may drift. At 30
      // across and 25 down, `dy` is 15, so the touch counts as sideways and is given up.
      const sideways = pulled.get() === 0 && Math.abs(touch.clientX - down.x) > Math.max(SLOP, dy);
      if (sideways || !atTop()) {
        end();
        return;
      }
      // A finger 90 down gives (90 - 10) * 0.5 = 40. Moving back above the start holds it at 0.
      pulled.set(Math.max(0, dy * RESISTANCE));
      // `armed` stays true for the rest of the touch, so the tick is felt once even if the finger
      // wavers around the threshold.
      if (!armed && pulled.get() >= REFRESHES_AT) {
        armed = true;
        haptic.tick();
      }
    };
    const end = () => {
      if (!down) return;
      // A touch that was given up still sends its touchend later; with `down` cleared, that one is
      // ignored.
      down = null;
      // The distance is checked again, so pulling back up before letting go calls the refresh off.
      const refreshes = armed && pulled.get() >= REFRESHES_AT;
      pulled.set(withTiming(0, RETURN));
      if (refreshes) void latest.current.onRefresh?.();
    };

    const listeners = { touchstart: start, touchmove: move, touchend: end, touchcancel: end };
    // Passive, as no handler holds back the browser's own scrolling.
    for (const [name, listener] of Object.entries(listeners)) node.addEventListener(name, listener as EventListener, { passive: true });
    return () => {
      for (const [name, listener] of Object.entries(listeners)) node.removeEventListener(name, listener as EventListener);
    };
  }, [pulled]);

  // At 0 the disc lies its full 40 above its place, clipped by the frame. It is opaque from 28 on,
  // rests at 56 - 40 = 16 and stops at 84 - 40 = 44, however far the finger goes.
  const shown = useAnimatedStyle(() => ({
    opacity: Math.min(1, pulled.get() / (RESTS_AT / 2)),
    transform: [{ translateY: Math.min(1.5 * RESTS_AT, pulled.get()) - DISC }, { rotate: `${4 * pulled.get()}deg` }],
  }));
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      <Animated.View aria-hidden={!refreshing} style={[styles.disc, { top: progressViewOffset }, shown]}>
        <ActivityIndicator aria-label="Refreshing" color={primary} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { overflow: 'hidden' },
  disc: {
    position: 'absolute',
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    pointerEvents: 'none',
    backgroundColor: c.elevated,
    boxShadow: '0 3px 10px rgba(0,0,0,0.2)',
  },
}));
