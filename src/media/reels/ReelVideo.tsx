/*
 * Plays one video over the whole page and layers its poster, play badge, skip ripple, speed or
 * time capsule and track on top. The player hook owns playback; this component turns taps, holds
 * and scrubs into calls on it and keeps only what the overlays need. Shared values drive the fades
 * and the ripple, while React state holds the held flag, the last skip and the scrubbed second.
 */
import { memo, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import type { PostReaction } from '@/core/records/reactionKinds';
import { useReactionBurst } from '@/feed/reactions/ReactionBurst';
import { useAssistedPress } from '@/feed/reactions/useAssistedPress';
import { VideoView } from '@/platform/video';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic, pressHaptic } from '@/ui/touch/haptic';
import { C } from '@/ui/tokens';
import { SkipRipple } from '../video/SkipRipple';
import { VideoError } from '../video/VideoError';
import { VideoPoster } from '../video/VideoPoster';
import { fmtTime } from '../mediaLabels';
import { shouldLoop } from '../video/playbackRules';
import { vc } from '../videoStyles';
import { ReelTrack } from './ReelTrack';
import { mediaTapBlocked } from './chromeClaim';
import { useReelGestures } from './useReelGestures';
import { useReelPlayer } from './useReelPlayer';

interface ReelVideoProps {
  uri: string;
  poster?: string;
  /** Width to height. */
  ratio: number;
  width: number;
  height: number;
  active: boolean;
  /** Seconds; an end of 0 plays the whole video. */
  startAt: number;
  clipStart: number;
  clipEnd: number;
  rate: number;
  onEnded?: () => void;
  /** Where the page's own controls stand. */
  bottom: number;
  top: number;
  /** Returns the reaction to celebrate. */
  onLike: () => PostReaction | null | undefined | void;
  onHold?: (held: boolean) => void;
  label: string;
}

/**
 * Replaces the chosen rate during a hold and doesn't multiply it: a video at 1.5 plays at 2 while
 * held.
 */
const HELD_RATE = 2;
const SKIP_SECONDS = 10;
/** Of the page's width, on either side: there a double tap moves through a long video. */
const SKIP_EDGE = 0.2;
/** A video that nearly has the page's shape fills it. */
const MAX_CROP = 0.22;
const FLASH = { duration: 140, ...knowsCalm };
const RIPPLE = { duration: 300, ...knowsCalm };

/** A post's video over the whole page: tap to stop, tap twice to like, hold to hurry, drag the track to seek. */
export const ReelVideo = memo(function ReelVideo({
  uri,
  poster,
  ratio,
  width,
  height,
  active,
  startAt,
  clipStart,
  clipEnd,
  rate,
  onEnded,
  bottom,
  top,
  onLike,
  onHold,
  label,
}: ReelVideoProps) {
  const calm = useCalm();
  const [held, setHeld] = useState(false);
  const player = useReelPlayer({ uri, active, startAt, clipStart, clipEnd, rate: held ? HELD_RATE : rate, onEnded });
  const { health, stopped, length, fade } = player;
  // Compares the video's width at full page height with the page's width. On a 400 by 800 page a
  // ratio of 0.5625 gives 450 / 400, off by 0.125, so it fills and is cropped; a ratio of 1.78 is
  // off by about 2.56 and is shown whole.
  const fit = Math.abs(1 - (ratio * height) / width) < MAX_CROP ? 'cover' : 'contain';
  const burst = useReactionBurst();

  const flash = useSharedValue(0);
  // The badge stands while the video is stopped and fades out when it goes on.
  useEffect(() => {
    flash.set(withTiming(stopped ? 1 : 0, FLASH));
  }, [flash, stopped]);

  const rip = useSharedValue(0);
  const [skipped, setSkipped] = useState(SKIP_SECONDS);
  // The ripple's progress runs from 0 to 1 and on to 2, where it stays. Setting it to 0 first lets
  // a second skip start the ripple anew, even in the middle of the last one.
  const skip = (by: number) => {
    haptic.tick();
    setSkipped(by);
    player.skip(by);
    rip.set(0);
    rip.set(withSequence(withTiming(1, RIPPLE), withTiming(2, RIPPLE)));
  };

  // Ticks only at the start. The flag changes the rate given to the player, and onHold lets the
  // page clear its words away.
  const hold = (on: boolean) => {
    if (on) haptic.tick();
    setHeld(on);
    onHold?.(on);
  };
  const onDouble = (x: number, y: number) => {
    if (mediaTapBlocked()) return;
    // On a page 400 wide the edges are 80 each: a double tap at x = 350 is 50 from the right and
    // skips 10 forward, one at x = 200 likes.
    const atEdge = Math.min(x, width - x) < SKIP_EDGE * width;
    // The length is in seconds and shouldLoop takes milliseconds. While the length is still 0, or
    // for a video that loops, a double tap at the edge likes as it does in the middle.
    if (atEdge && length > 0 && !shouldLoop(length * 1000)) skip(x < width / 2 ? -SKIP_SECONDS : SKIP_SECONDS);
    else burst.fire(x, y, onLike() ?? undefined);
  };
  const tapToggle = () => {
    if (!mediaTapBlocked()) player.toggle();
  };

  const gesture = useReelGestures({ hold, onDouble, tapToggle });
  // Assisted presses go straight to the toggle, without the check that touches pass through.
  const assisted = useAssistedPress({ press: player.toggle });

  // Whole seconds under the finger, or null when nobody scrubs. Rounding down means moves within
  // one second leave the state as it is.
  const [scrubbedTo, setScrubbedTo] = useState<number | null>(null);
  // The finger can leave the page's width, so the share is held between 0 and 1. At x = 100 of 400
  // in a video of 60 seconds the share is 0.25 and the capsule shows second 15. The final call
  // clears the capsule and gives the player the last place.
  const seek = (x: number, final: boolean) => {
    const share = Math.max(0, Math.min(1, x / width));
    setScrubbedTo(final ? null : Math.floor(share * length));
    player.scrub(share, final);
  };
  const endScrub = () => {
    setScrubbedTo(null);
    player.endScrub();
  };
  // A hold outranks a scrub. The test is against null because second 0 is a real place.
  const capsule = held ? `${HELD_RATE}× speed` : scrubbedTo === null ? null : `${fmtTime(scrubbedTo)} / ${fmtTime(length)}`;

  const posterStyle = useAnimatedStyle(() => ({ opacity: fade.get() }));
  // The badge shrinks from 1.3 to its own size as it appears; with calm on it only fades.
  const badgeStyle = useAnimatedStyle(() => ({
    opacity: flash.get(),
    transform: [{ scale: calm ? 1 : interpolate(flash.get(), [0, 1], [1.3, 1]) }],
  }));
  // The gesture covers just the video and poster, so touches on the track or the error's retry
  // don't also count as taps on the video. After a failure the error takes the track's place, as
  // there is nothing to seek in.
  return (
    <View style={[styles.page, { width, height }]}>
      <GestureDetector gesture={gesture}>
        <View role="button" aria-label={label} {...assisted} style={vc.cover}>
          <VideoView video={player.video} fit={fit} style={vc.cover} onFirstFrame={health.reveal} />
          <Animated.View style={[vc.cover, vc.untouched, posterStyle]}>
            <VideoPoster url={uri} thumb={poster} fit={fit} />
          </Animated.View>
        </View>
      </GestureDetector>
      {health.buffering && active && <ActivityIndicator size="large" color={C.white} style={[vc.cover, vc.untouched]} />}
      <View aria-hidden style={[vc.cover, vc.center, vc.untouched]}>
        <Animated.View style={[styles.badge, vc.center, badgeStyle]}>
          <Icon name="play" weight="fill" size={36} color={C.white} style={styles.play} />
        </Animated.View>
      </View>
      <SkipRipple progress={rip} seconds={skipped} calm={calm} fill="rgba(255,255,255,0.14)" />
      {capsule !== null && (
        <View style={[styles.capsulePlace, { top: top + 66 }]}>
          <View style={styles.capsule}>
            {held && <Icon name="play-forward" weight="fill" size={14} color={C.white} />}
            <Text style={[vc.text, vc.digits]}>{capsule}</Text>
          </View>
        </View>
      )}
      {health.failed ? (
        <VideoError onRetry={() => pressHaptic(health.retry)} />
      ) : (
        <ReelTrack
          prog={player.prog}
          width={width}
          bottom={bottom}
          value={fmtTime(length)}
          onSkip={(way) => player.skip(way * SKIP_SECONDS)}
          onSeek={seek}
          onEndScrub={endScrub}
        />
      )}
      {burst.node}
    </View>
  );
});

/**
 * The badge is a circle, its radius of 39 being half of 78. The capsule's row ignores touches, so
 * a finger there still reaches the video.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: 'black' },
  badge: {
    width: 78,
    height: 78,
    borderRadius: 39,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.55)',
    backgroundColor: 'rgba(20,20,24,0.42)',
  },
  /** A triangle's weight lies left of its middle. */
  play: { marginLeft: 5 },
  capsulePlace: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255,255,255,0.25)',
    backgroundColor: 'rgba(12,12,16,0.6)',
  },
});
