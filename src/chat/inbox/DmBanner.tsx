import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { minimiseCall } from '@/calls/screen/callRoute';
import { type InboxBanner, useDmInbox } from '@/core/chat/dmInbox';
import { announce } from '@/platform/announce';
import { Avatar } from '@/ui/Avatar';
import { BANNER_EASE_IN, BANNER_EASE_OUT, BANNER_IN_MS, BANNER_OUT_MS, BANNER_SLIDE } from '@/ui/layers/bannerMotion';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { pressTapGuard } from '@/ui/touch/tapGuard';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { withTouchAction } from '@/ui/touch/touchAction';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { dismissBanner } from './inboxStore';
import { openThread } from '../openThread';

const SHOWN_MS = 4000;
const AWAY_DRAG = 24;
const AWAY_SPEED = 500;
const FADE_OVER = 160;

const arriving = { duration: BANNER_IN_MS, easing: BANNER_EASE_IN, ...knowsCalm };
const leaving = { duration: BANNER_OUT_MS, easing: BANNER_EASE_OUT, ...knowsCalm };

/** A message that arrives while its chat isn't open, at the top of whatever is on screen. */
export function DmBannerHost() {
  const banner = useDmInbox((inbox) => inbox.banner);
  return banner && <Bubble banner={banner} />;
}

/** The next message takes the same card over. */
export function Bubble({ banner: { key, peer, preview } }: { banner: InboxBanner }) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const slide = useCalm() ? 0 : BANNER_SLIDE;
  /** Where the card stands above its resting place, and how much of it shows. */
  const y = useSharedValue(-slide);
  const shown = useSharedValue(0);
  const [tap] = useState(pressTapGuard);
  const pointerEvents = useArrivalTouch();
  const words = `New message from ${peer.username}: ${preview}`;

  // A fade that a newer message interrupts dismisses nothing.
  const leave = () => {
    'worklet';
    y.set(withTiming(y.get() - slide, leaving));
    shown.set(
      withTiming(0, leaving, (finished) => {
        if (finished) scheduleOnRN(dismissBanner, key);
      }),
    );
  };
  const arrive = useEffectEvent(() => {
    y.set(-slide);
    shown.set(0);
    y.set(withTiming(0, arriving));
    shown.set(withTiming(1, arriving));
    announce(words);
  });
  const timeOut = useEffectEvent(() => scheduleOnUI(leave));
  useEffect(() => {
    arrive();
    const timer = setTimeout(() => timeOut(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [key]);

  const drag = usePanGesture(
    withTouchAction('pan-x', {
      testID: 'message-banner',
      activeOffsetY: [-8, 8] as [number, number],
      onUpdate: ({ translationY }: { translationY: number }) => {
        'worklet';
        y.set(Math.min(0, translationY));
      },
      onDeactivate: ({ translationY, velocityY }: { translationY: number; velocityY: number }) => {
        'worklet';
        if (translationY < -AWAY_DRAG || velocityY < -AWAY_SPEED) leave();
        else y.set(withTiming(0, leaving));
      },
    }),
  );
  const moving = useAnimatedStyle(() => ({
    opacity: shown.get() * Math.max(0, 1 + y.get() / FADE_OVER),
    transform: [{ translateY: y.get() }],
  }));

  const open = () => {
    haptic.tick();
    dismissBanner(key);
    minimiseCall();
    openThread(peer);
  };

  return (
    <View style={[styles.screen, { paddingTop: top + 6 }]}>
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.place, { pointerEvents }, moving]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={words}
            accessibilityHint="Opens the conversation. Swipe up to dismiss."
            onPressIn={tap.onPressIn}
            onPress={tap.guard(open)}
            style={styles.card}
          >
            <Avatar seed={peer.username} url={peer.avatarUrl} size={38} />
            <View style={styles.words}>
              <View style={styles.who}>
                <Text numberOfLines={1} style={styles.name}>
                  @{peer.username}
                </Text>
                {peer.verified && <VerifiedBadge size={13} />}
              </View>
              <Text numberOfLines={1} style={styles.preview}>
                {preview}
              </Text>
            </View>
            <View style={styles.dot} />
          </Pressable>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  screen: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, paddingHorizontal: 12, pointerEvents: 'box-none' },
  place: { width: '100%', maxWidth: 520, alignSelf: 'center' },
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderWidth: 1,
    borderRadius: 22,
    ...(scheme === 'light'
      ? { backgroundColor: c.surface, borderColor: c.border, boxShadow: '0 6px 18px rgba(14,26,31,0.14)' }
      : { backgroundColor: c.elevated, borderColor: c.borderStrong }),
  },
  words: { flex: 1, minWidth: 0 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: F.black, fontSize: 14.5, lineHeight: 19, color: c.text },
  preview: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  dot: { width: 9, height: 9, borderRadius: 4.5, backgroundColor: c.primary },
}));
