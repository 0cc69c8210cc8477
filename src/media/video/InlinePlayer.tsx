/*
 * Plays one video inside a list row: it starts or pauses the player as `active` changes and draws
 * the poster, the bar and the controls over it. Times from the player go through `onTime`, which
 * seeks back to the clip's start, finishes, or moves the bar and the remaining seconds. The last
 * second heard stays in a ref and is handed to `videoBus` under the address when the player goes
 * away, so that the next player for that address can go on from there. Finishing is reported by
 * the row's id, to `autoplay` and then to `videoBus`.
 */
import { type ComponentRef, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { VideoView, useVideo } from '@/platform/video';
import { audioOwners } from '@/ui/sound/audioFocus';
import { pressHaptic } from '@/ui/touch/haptic';
import { usePrefs } from '@/ui/prefs';
import { pressTapGuard } from '@/ui/touch/tapGuard';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';
import { autoplay } from './autoplay';
import { windowStep } from './clipRules';
import { DurationChip } from './DurationChip';
import { MuteButton } from './MuteButton';
import { shouldLoopInline } from './playbackRules';
import { usePlayerHealth } from './usePlayerHealth';
import { useStopOutOfSight } from './useStopOutOfSight';
import { videoBus } from './videoBus';
import { VideoError } from './VideoError';
import { VideoPoster } from './VideoPoster';
import { VideoShade } from './VideoShade';

interface InlinePlayerProps {
  id: string;
  uri: string;
  durationMs?: number;
  poster?: string | null;
  clipStart: number;
  clipEnd: number;
  /** Otherwise it is only made ready. */
  active: boolean;
  /** The view around it, to see how much of it is on the screen. */
  frame: RefObject<ComponentRef<typeof View> | null>;
  onOpen?: (seconds: number) => void;
}

const BAR_STEP = { duration: 250, easing: Easing.linear };

export function InlinePlayer({ id, uri, durationMs, poster, clipStart, clipEnd, active, frame, onOpen }: InlinePlayerProps) {
  const muted = usePrefs((prefs) => prefs.videoMuted);
  const loops = shouldLoopInline(durationMs);
  // Remembered by address: a recycled row gives the same video another id.
  const [startAt] = useState(() => Math.max(clipStart, videoBus.timeOf(uri)));
  // The start was chosen once, at mounting: for a clip from 5, a saved 3 gives 5 and a saved 12
  // gives 12.
  const video = useVideo(uri, { muted, loop: loops, startAt, autoplay: active });
  const posterOpacity = useSharedValue(1);
  const health = usePlayerHealth(video, active, posterOpacity);

  const lastTime = useRef(0);
  // Decides what is saved as the player goes: once set, 0 is saved, so a video seen to its end
  // begins anew next time.
  const finished = useRef(false);
  const progress = useSharedValue(0);
  // The share the bar was last sent to. `progress` itself may still be sliding there, so it can't
  // tell how far the last step went.
  const shownShare = useRef(0);
  // Shows the given duration until the first time arrives from the player.
  const [remaining, setRemaining] = useState(Math.round((durationMs ?? 0) / 1000));

  useEffect(() => {
    video.setMuted(muted);
    // What `acquire` gives back serves as the clean-up, so the claim on the sound ends on muting
    // and on unmounting.
    if (!muted) return audioOwners.acquire('video');
  }, [video, muted]);

  useEffect(() => {
    if (active) video.play();
    else video.pause();
  }, [video, active]);

  // The flag goes first: stopping on the bus can take this player off the screen, and the clean-up
  // that saves the time reads the flag.
  const finish = () => {
    finished.current = true;
    autoplay.finished(id);
    videoBus.stop(id);
  };

  // For a clip from 5 to 25 the total is 20, so second 14 gives 9 elapsed, a share of 0.45 and 11
  // remaining. Without a clip the player's own duration counts, and `durationMs` stands in while
  // that is still 0.
  const showTime = (seconds: number) => {
    const total = clipEnd > 0 ? clipEnd - clipStart : video.duration || (durationMs ?? 0) / 1000;
    // With no known length there is no share to work out, so the bar and the chip stay as they
    // are.
    if (!(total > 0)) return;
    // A time just before the clip's start counts as 0, or the bar would get a negative width.
    const elapsed = Math.max(0, clipEnd > 0 ? seconds - clipStart : seconds);
    const share = Math.min(1, elapsed / total);
    // Back at the start it jumps instead of sliding back.
    progress.set(share < shownShare.current - 0.05 ? share : withTiming(share, BAR_STEP));
    shownShare.current = share;
    setRemaining(Math.max(0, Math.round(total - elapsed)));
  };

  // An effect event reads the newest props at each call, so the subscription below need not be
  // renewed when the clip or `loops` changes.
  const onTime = useEffectEvent((seconds: number) => {
    lastTime.current = seconds;
    health.onTime(seconds);
    if (clipEnd > 0) {
      const step = windowStep(seconds, { start: clipStart, end: clipEnd }, loops);
      // A looping player may wrap to the start of the whole file, which lies before the clip: with
      // a clip from 5, second 0.1 is sent back to 5. A seek that lands up to 0.3 early is left
      // alone, so it doesn't set off another.
      if (step === 'loop' || (loops && seconds < clipStart - 0.3)) {
        video.seekTo(clipStart);
        return;
      }
      if (step === 'stop') {
        finish();
        return;
      }
    }
    showTime(seconds);
  });
  // A looping video also reaches its end, but that must not give up its place on the bus.
  const onEnd = useEffectEvent(() => {
    if (!loops) finish();
  });
  useEffect(() => {
    const stops = [video.on('time', (seconds) => onTime(seconds)), video.on('end', () => onEnd())];
    return () => stops.forEach((stop) => stop());
  }, [video]);

  useStopOutOfSight(id, video, active, frame);

  useEffect(
    () => () => {
      // A player that was only made ready has heard no time; without this check it would overwrite
      // the saved second with 0.
      if (finished.current || lastTime.current > 0) videoBus.saveTime(uri, finished.current ? 0 : lastTime.current);
    },
    [uri],
  );

  const [tap] = useState(pressTapGuard);
  const open = () => {
    // Read straight from the player, as the last time event may be a little old. Kept in the ref
    // too, so that the second given to `onOpen` is also the one saved later.
    lastTime.current = video.currentTime;
    video.pause();
    onOpen?.(lastTime.current);
  };

  const posterStyle = useAnimatedStyle(() => ({ opacity: posterOpacity.get() }));
  const barStyle = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));
  return (
    <View style={[vc.cover, !active && vc.untouched]}>
      <VideoView video={video} style={vc.cover} onFirstFrame={health.reveal} />
      <Animated.View style={[vc.cover, vc.untouched, posterStyle]}>
        <VideoPoster url={uri} thumb={poster} />
      </Animated.View>
      {active && (
        <>
          <VideoShade />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Playing video. Opens full screen"
            onPressIn={tap.onPressIn}
            onPress={(event) => tap.guard(() => pressHaptic(open))(event)}
            style={vc.cover}
          />
          {health.buffering && <ActivityIndicator color={C.white} style={[vc.cover, vc.untouched]} />}
          {health.failed && <VideoError onRetry={() => pressHaptic(health.retry)} />}
          <DurationChip seconds={remaining} />
          <MuteButton
            muted={muted}
            onPress={() => pressHaptic(() => usePrefs.getState().setVideoMuted(!muted), 'tick')}
            style={styles.mute}
          />
          <View style={[styles.track, vc.untouched]}>
            <Animated.View style={[styles.played, barStyle]} />
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  mute: { position: 'absolute', right: 10, bottom: 10 },
  track: {
    position: 'absolute',
    right: 10,
    bottom: 4,
    left: 10,
    height: 3,
    overflow: 'hidden',
    borderRadius: 2,
    backgroundColor: 'rgba(255,255,255,0.35)',
  },
  played: { height: '100%', backgroundColor: C.white },
});
