/*
 * Shows one's own reaction to a post with the total, and lets it be changed by tap, hold or screen
 * reader. What it shows is read from the live post, so a tap merely calls `setReaction` and the
 * new look follows from the store. The sparks and the little jump hang on `onReact` instead, so
 * they also play when the reaction to this post was set elsewhere. The hold gesture and the tray
 * belong to `useReactionTray`, which also has a say in whether a tap counts.
 */
import { type ComponentRef, memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, type TapGestureConfig, useExclusiveGestures, useTapGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { likeButtonWant } from '@/core/posts/likeButtonRules';
import { useLivePost } from '@/core/posts/livePosts';
import { whosePost } from '@/core/posts/postCardRules';
import { myPostReaction, REACTION_META, reactionTotal } from '@/core/posts/reactionRules';
import type { Post } from '@/core/records/post';
import { useCalm } from '@/ui/calm';
import { InlinePortal } from '@/ui/layers/overlay';
import { useColors } from '@/ui/theme';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { C, F, spring } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { CountFlip } from '../CountFlip';
import { ReactionIcon } from '../ReactionIcon';
import { IdleFlame } from './IdleFlame';
import { MiniFlames } from './MiniFlames';
import { myReactionNow, onReact, setReaction } from './reactionActions';
import { ReactionTray } from './ReactionTray';
import { useAssistedPress } from './useAssistedPress';
import { useReactionTray } from './useReactionTray';

type LikeButtonVariant = 'card' | 'rail' | 'bar';

interface LikeButtonProps {
  postId: string;
  /** The caller's copy, until the post store has one. */
  fallback?: Post | null;
  /**
   * A card has the theme's colours behind it; the rail and the bar lie over media and get a white
   * count with a shadow.
   */
  variant?: LikeButtonVariant;
}

const ICON = { card: 22, rail: 32, bar: 26 };
/**
 * A press that lasts longer is no tap any more.
 */
const TAP_MS = 260;

/** A tap loves or takes it back; a hold opens the tray with the other reactions. */
export const LikeButton = memo(function LikeButton({ postId, fallback, variant = 'card' }: LikeButtonProps) {
  const { accent, accentSoft, textMuted } = useColors();
  const calm = useCalm();
  const post = useLivePost(postId, fallback);
  const mine = myPostReaction(post?.mine);
  const total = reactionTotal(post?.reactions);
  const to = post ? ` to ${whosePost(post)}` : '';
  const overMedia = variant !== 'card';

  // `tray` is null while it is closed. A sticky one also makes the portal modal.
  const { tray, gesture: hold, onLayout, openSticky, pick, dismiss, mayTap } = useReactionTray(postId);
  const button = useRef<ComponentRef<typeof View>>(null);
  // When a tap last added a reaction. Taking one back doesn't change it.
  const lastAddAt = useRef(0);

  const press = useSharedValue(0);
  const pop = useSharedValue(1);
  // Counts the bursts. At 0 `MiniFlames` draws nothing, so a button that comes into view with a
  // reaction doesn't sparkle.
  const [sparks, setSparks] = useKeyedState(postId, 0);
  useEffect(
    () =>
      onReact((id, kind) => {
        // The listener hears of other posts too, and of reactions taken back, which come without a
        // kind; neither plays anything.
        if (id !== postId || !kind) return;
        setSparks((count) => count + 1);
        if (!calm) pop.set(withSequence(withTiming(1.25, { duration: 90 }), withSpring(1, spring.bouncy)));
      }),
    [postId, calm, pop, setSparks],
  );

  // Asks for the reaction of this moment rather than the rendered `mine`, which may lag behind
  // quick taps. `likeButtonWant` answers undefined to leave things alone, something empty to take
  // the reaction back, or the kind to set. A tap some 200 ms after a love gives undefined, one
  // some 400 ms after it takes the love back.
  const react = () => {
    const now = Date.now();
    const want = likeButtonWant(myReactionNow(postId), lastAddAt.current, now);
    if (want === undefined) return;
    if (want) lastAddAt.current = now;
    setReaction(postId, want, 'tap');
    // The line that tells who reacted comes above the button, or goes.
    guardDoubleTap();
  };
  // The check is for fingers alone: a screen reader's press goes straight to `react`.
  const tapped = () => {
    if (mayTap()) react();
  };

  const tapConfig: TapGestureConfig = {
    testID: 'reaction-tap',
    maxDuration: TAP_MS,
    hitSlop: 8,
    onBegin: () => {
      'worklet';
      press.set(withTiming(1, { duration: 90 }));
    },
    onActivate: () => {
      'worklet';
      // Gesture callbacks are worklets on the UI thread, while `tapped` uses refs and the store,
      // so it is sent over to the JS thread.
      scheduleOnRN(tapped);
    },
    // Runs after a tap that failed or was cancelled as well, so the button can't stay pressed in.
    onFinalize: () => {
      'worklet';
      press.set(withTiming(0, { duration: 160 }));
    },
  };
  // The hold comes first, so the tap has to wait until the hold has failed.
  const gesture = useExclusiveGestures(hold, useTapGesture(tapConfig));
  // Both effects share one scale: pressed in gives 0.9, the top of the jump 1.25, and both
  // together 1.125.
  const giving = useAnimatedStyle(() => ({ transform: [{ scale: pop.get() * (1 - 0.1 * press.get()) }] }));

  const iconSize = ICON[variant];
  const color = overMedia ? C.white : mine ? accent : textMuted;
  const assisted = useAssistedPress({
    press: react,
    // A screen reader brings no finger position, so the button is measured in the window, and the
    // tray opens to stay until something is picked or it is closed.
    hold: () => button.current?.measureInWindow((x, y, w, h) => openSticky({ x, y, w, h })),
    holdLabel: 'Choose a reaction',
  });
  return (
    <>
      <GestureDetector gesture={gesture}>
        <Animated.View
          ref={button}
          role="button"
          aria-label={mine ? `${REACTION_META[mine].label}, your reaction${to}. ${total} in all` : `React${to}. ${total} so far`}
          aria-selected={mine !== null}
          aria-pressed={mine !== null}
          onLayout={onLayout}
          style={[styles.button, styles[variant]]}
          {...assisted}
        >
          <Animated.View style={[overMedia ? null : [styles.disc, mine && { backgroundColor: accentSoft }], giving]}>
            {mine ? (
              <View>
                <ReactionIcon r={mine} size={iconSize} />
                <MiniFlames trigger={sparks} size={2.4 * iconSize} iconSize={iconSize} r={mine} />
              </View>
            ) : (
              <IdleFlame size={iconSize} dark={overMedia} />
            )}
          </Animated.View>
          <CountFlip n={total} color={color} style={countStyles[variant]} zeroBlank resetKey={postId} />
        </Animated.View>
      </GestureDetector>
      <InlinePortal visible={tray !== null} modal={tray?.sticky} onBack={dismiss}>
        {tray && <ReactionTray state={tray} hover={tray.hover} current={mine} onPick={pick} onClose={dismiss} dark={overMedia} />}
      </InlinePortal>
    </>
  );
});

const shadow = { textShadowColor: 'rgba(0,0,0,0.55)', textShadowRadius: 4, textShadowOffset: { width: 0, height: 1 } };
const countStyles = StyleSheet.create({
  card: {},
  rail: { fontFamily: F.heavy, ...shadow },
  bar: { fontFamily: F.heavy, fontSize: 14, ...shadow },
});

/**
 * `card`, `rail` and `bar` are looked up by variant here, in `countStyles` and in `ICON`; a new
 * variant needs an entry in all three.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  card: { minWidth: 40, minHeight: 44, paddingHorizontal: 6, flexDirection: 'row', gap: 6 },
  rail: { minWidth: 52, minHeight: 52, gap: 3 },
  bar: { minWidth: 56, minHeight: 44, flexDirection: 'row', gap: 6 },
  disc: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});
