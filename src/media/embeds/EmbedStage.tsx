/*
 * Shows one web video over the whole screen, fading in on mount, between a header and a link to
 * the video's own site. useEmbed supplies the frame's ref, the failure flag and the callbacks that
 * take in what the player says; once it has failed, a fallback of the same size replaces the
 * frame. Two shared values, the fade and the pull distance, feed one animated style, so dragging
 * moves and dims the stage without a React render. The close button and a long or fast pull share
 * one way out, which ends in onClose.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { openLink } from '@/feed/openLink';
import { pressHaptic } from '@/ui/touch/haptic';
import { C, typo } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { EmbedFallback } from './EmbedFallback';
import { EmbedFrame } from './EmbedFrame';
import { EMBED_SITES, isTall, linkStart, watchUrl } from './embedLinks';
import { fullscreenEmbedSize } from './embedSize';
import type { FullscreenEmbedProps } from './FullscreenEmbed';
import { useEmbed } from './useEmbed';

const FADE = { duration: 180 };
const BACK = { damping: 30, stiffness: 300, mass: 1 };
/**
 * Points below where the drag began; exactly 120 is not yet enough.
 */
const CLOSING_DRAG = 120;
/**
 * Points per second, downwards.
 */
const CLOSING_SPEED = 900;

/**
 * The stage is mounted only while the player is open, so the null that means closed is ruled out
 * of the type here.
 */
type EmbedStageProps = Omit<FullscreenEmbedProps, 'start'> & { start: number };

/** A web player over the whole screen; pulling its header down closes it. */
export function EmbedStage({ id, video, title, thumb, start, onClose }: EmbedStageProps) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const site = EMBED_SITES[video.kind];
  // Both insets come off the height because the stage pads itself by the same two amounts.
  const size = fullscreenEmbedSize(isTall(video), window, top + bottom);
  const { frame, failed, follow, fail } = useEmbed(id);

  const fade = useSharedValue(0);
  const pulled = useSharedValue(0);
  useEffect(() => {
    fade.set(withTiming(1, FADE));
  }, [fade]);

  const close = () => pressHaptic(onClose, 'tick');
  // The drag begins only after 12 points of vertical movement, so a tap on the close button inside
  // the same header still counts as a tap.
  const pull = usePanGesture({
    activeOffsetY: [-12, 12],
    onUpdate: ({ translationY }) => {
      'worklet';
      // Upward movement counts as 0, so the stage can't be dragged above its resting place.
      pulled.set(Math.max(0, translationY));
    },
    onDeactivate: ({ translationY, velocityY }) => {
      'worklet';
      // Either test is enough: a slow pull of 130 closes, and so does a 40-point flick at 1000,
      // while 80 points at 500 spring back. This runs on the UI thread and close is an ordinary
      // function, so it has to be scheduled on the React Native thread.
      if (translationY > CLOSING_DRAG || velocityY > CLOSING_SPEED) scheduleOnRN(close);
      else pulled.set(withSpring(0, BACK));
    },
  });
  // A pull of 200 gives 1 - 200/500 = 0.6 of the fade; from 350 on it stays at 0.3, so dragging
  // alone never hides the stage.
  const sinking = useAnimatedStyle(() => ({
    opacity: fade.get() * Math.max(0.3, 1 - pulled.get() / 500),
    transform: [{ translateY: pulled.get() }],
  }));

  // A start of 0 counts as no wish of the viewer's: a YouTube link that asks for second 42 then
  // begins at 42, while a start of 15 wins over it.
  return (
    <Animated.View style={[vc.cover, styles.stage, { paddingTop: top, paddingBottom: bottom }, sinking]}>
      <GestureDetector gesture={pull}>
        <View style={styles.header}>
          <View style={styles.grabber} />
          <View style={styles.bar}>
            <Icon name={site.icon} size={22} color={site.color} />
            <Text numberOfLines={1} style={styles.title}>
              {title || site.name}
            </Text>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="Close full screen"
              hitSlop={12}
              onPress={close}
              style={[styles.close, vc.center]}
            >
              <Icon name="close" size={20} color={C.white} />
            </Pressable>
          </View>
        </View>
      </GestureDetector>
      <View style={[styles.middle, vc.center]}>
        {failed ? (
          <EmbedFallback video={video} {...size} thumb={thumb} />
        ) : (
          <EmbedFrame
            ref={frame}
            video={video}
            start={start > 0 ? start : linkStart(video)}
            autoplay
            title={title || site.name}
            onMessage={follow}
            onFail={fail}
            style={size}
          />
        )}
      </View>
      <Pressable
        accessibilityRole="link"
        onPress={() => pressHaptic(() => void openLink(watchUrl(video)))}
        style={[styles.open, vc.center]}
      >
        <Icon name="external" size={18} color={C.white} />
        <Text style={styles.label}>Open in {site.name}</Text>
      </Pressable>
    </Animated.View>
  );
}

/**
 * The header's 64 and the link's 56 make the 120 that fullscreenEmbedSize holds back as BARS, so
 * these heights and that constant must change together.
 */
const styles = StyleSheet.create({
  stage: { backgroundColor: 'black' },
  header: { height: 64, paddingHorizontal: 16 },
  grabber: { alignSelf: 'center', width: 40, height: 5, marginTop: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.4)' },
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...typo.headline, flex: 1, color: C.white },
  close: { width: 40, height: 40 },
  middle: { flex: 1 },
  open: { height: 56, flexDirection: 'row', gap: 8 },
  label: { ...typo.captionStrong, fontSize: 15, color: C.white },
});
