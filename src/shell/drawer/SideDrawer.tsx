/*
 * Slides the menu over the tabs and decides when it opens and closes. One shared value,
 * drawerProgress, runs from 0 (shut) to 1 (fully open): the drags write it, and the panel's
 * position, the scrim's opacity and the reach of both layers are derived from it. While a finger
 * moves, progress follows it directly; on release a rule from drawerRelease picks the side and
 * settleDrawer takes it there. React state changes just when progress crosses a threshold, so a
 * drag doesn't render on each frame.
 */
import { type ComponentRef, type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '@/core/clamp';
import { useCrossed } from '@/ui/useCrossed';
import { closeDrawer, drawerProgress, drawerWidth, settleDrawer } from '@/nav/drawer';
import { closesOnRelease, opensOnRelease } from '@/nav/drawerRelease';
import { SCREEN_EDGE_STRIP } from '@/nav/pagerMaths';
import { tabIdx, tabPagerShown } from '@/nav/tabSwipe';
import { haptic } from '@/ui/touch/haptic';
import { LayerFocus } from '@/ui/layers/LayerFocus';
import { outOfReach } from '@/ui/layers/outOfReach';
import { sfx } from '@/ui/sound/sfx';
import { useTheme } from '@/ui/theme';
import { useBackKey } from '@/ui/useBackKey';
import { Deferred } from '../Deferred';
import { drawerPalette } from './drawerModel';
import { DrawerPanel } from './DrawerPanel';

/**
 * Runs on the JS thread; the gesture callbacks are worklets on the UI thread and have to reach it
 * through scheduleOnRN.
 */
function markOpened() {
  haptic.tick();
  sfx.play('tap', 0.35);
}
const markClosed = () => haptic.tick();

/** What the open menu covers. A drag that opens it still belongs to what lies below, until it is there. */
export function UnderDrawer({ children }: { children: ReactNode }) {
  const covered = useCrossed(() => {
    'worklet';
    // Waits for the full 1, whereas SideDrawer counts as open from just above 0.001. In between,
    // both layers are in reach, so the drag that began on the lower one isn't cut off.
    return drawerProgress.get() >= 1;
  });
  return (
    <View {...outOfReach(covered)} style={styles.under}>
      {children}
    </View>
  );
}

/** The menu that slides in from the left over the tabs. */
export function SideDrawer() {
  const { scheme } = useTheme();
  const palette = drawerPalette(scheme);
  const insets = useSafeAreaInsets();
  const width = drawerWidth(useWindowDimensions().width);
  const open = useCrossed(() => {
    'worklet';
    // Compares with a small margin instead of 0, so a tiny remainder near the end of closing
    // already counts as shut.
    return drawerProgress.get() > 0.001;
  });
  // Handed to LayerFocus, which is mounted inside the panel just while open holds.
  const menu = useRef<ComponentRef<typeof View>>(null);

  useBackKey(open, closeDrawer);

  // Needs 12 points of travel to the right before it starts; 12 to the left or 14 up or down make
  // it fail, which leaves scrolling to the content beneath.
  const opening = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX(12)
    .failOffsetX(-12)
    .failOffsetY([-14, 14])
    .onTouchesDown((_, manager) => {
      // Decided on touch down, before any movement: away from the first tab, or with the pager not
      // shown, the edge strip gives the touch up.
      if (tabIdx.get() !== 0 || !tabPagerShown.get()) manager.fail();
    })
    .onUpdate(({ translationX }) => drawerProgress.set(clamp(translationX / width)))
    .onEnd(({ velocityX }) => {
      // The decision reads progress before settleDrawer starts to change it. The tick and sound
      // are sent only if the drawer will open, not when a short drag falls back.
      const opens = opensOnRelease(drawerProgress.get(), velocityX);
      if (opens) scheduleOnRN(markOpened);
      settleDrawer(opens);
    });

  // A function, because the scrim and the panel each have their own GestureDetector and one
  // gesture object must not be shared between two detectors.
  const closingDrag = () =>
    Gesture.Pan()
      .maxPointers(1)
      .activeOffsetX(-12)
      .failOffsetX(12)
      .failOffsetY([-14, 14])
      .onUpdate(({ translationX }) => drawerProgress.set(clamp(1 + translationX / width)))
      .onEnd(({ velocityX }) => {
        const closes = closesOnRelease(drawerProgress.get(), velocityX);
        if (closes) scheduleOnRN(markClosed);
        settleDrawer(!closes);
      });
  // Touches on the scrim close the menu through this tap; the Pressable inside has no onPress and
  // serves screen readers with its label and activate action. Gesture.Exclusive puts the drag
  // first, so the tap counts only once the drag has failed.
  const scrimTap = Gesture.Tap().onEnd(() => settleDrawer(false));

  // The palette's scrim is the opacity at full progress: in a dark scheme, half open gives 0.5 *
  // 0.6 = 0.3.
  const scrim = useAnimatedStyle(() => ({ opacity: drawerProgress.get() * palette.scrim }));
  // A closed panel's shadow would still fall on the screen.
  const panel = useAnimatedStyle(() => ({
    opacity: drawerProgress.get() > 0 ? 1 : 0,
    transform: [{ translateX: (drawerProgress.get() - 1) * width }],
  }));

  return (
    <>
      {/* The open menu covers the edge, which stays: without it the drag that began there would end. */}
      <GestureDetector gesture={opening}>
        <View style={[styles.edge, { top: insets.top + 90 }]} />
      </GestureDetector>
      <View
        style={StyleSheet.absoluteFill}
        pointerEvents={open ? 'auto' : 'none'}
        {...outOfReach(!open)}
      >
        <GestureDetector gesture={Gesture.Exclusive(closingDrag(), scrimTap)}>
          <Animated.View style={[styles.scrim, scrim]}>
            <Pressable
              style={StyleSheet.absoluteFill}
              role="button"
              aria-label="Close menu"
              accessibilityActions={[{ name: 'activate' }]}
              onAccessibilityAction={closeDrawer}
            />
          </Animated.View>
        </GestureDetector>
        <GestureDetector gesture={closingDrag()}>
          <Animated.View
            ref={menu}
            style={[
              styles.panel,
              { width, paddingTop: insets.top, paddingLeft: insets.left, backgroundColor: palette.panel },
              scheme === 'light' ? styles.shadow : { borderRightWidth: 1, borderRightColor: palette.border },
              panel,
            ]}
            role="dialog"
            aria-modal
            aria-label="Menu"
          >
            {open && <LayerFocus layer={menu} />}
            <Deferred wake={open}>
              <DrawerPanel open={open} />
            </Deferred>
          </Animated.View>
        </GestureDetector>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  under: { flex: 1 },
  edge: { position: 'absolute', left: 0, bottom: 140, width: SCREEN_EDGE_STRIP },
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  panel: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  shadow: { boxShadow: '4px 0 20px rgba(0,0,0,0.2)' },
});
