/*
 * Draws a video's place in a list: a poster at the bottom, a player over it while the id has a
 * slot, and a button to start it whenever that slot is not the active one. A start can come from
 * `autoplay`, to which the row offers a way of measuring itself, or from a press, which goes to
 * `videoBus`. The row keeps no playing state of its own; what it shows follows from
 * `useInlineSlot`.
 */
import { type ComponentRef, memo, useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle, useWindowDimensions } from 'react-native';
import { useActive } from '@/ui/activity';
import { pressHaptic } from '@/ui/touch/haptic';
import { radius as radii } from '@/ui/tokens';
import { fmtTime } from '../mediaLabels';
import { vc } from '../videoStyles';
import { autoplay } from './autoplay';
import { DurationChip } from './DurationChip';
import { InlinePlayer } from './InlinePlayer';
import { PlayBadge } from './PlayBadge';
import { PlayerBoundary } from './PlayerBoundary';
import { useAutoplayOn } from './useAutoplayOn';
import { useInlineSlot } from './useInlineSlot';
import { videoBus } from './videoBus';
import { VideoPoster } from './VideoPoster';
import { VideoShade } from './VideoShade';

export interface InlineVideoProps {
  /** Its name on the video bus: one for each place in which the video stands. */
  id: string;
  uri: string;
  /** Of the part that is played. */
  durationMs?: number;
  poster?: string | null;
  style?: StyleProp<ViewStyle>;
  radius?: number;
  /** Seconds; an end of 0 plays the whole video. */
  clipStart?: number;
  clipEnd?: number;
  /** The playing video was tapped, at that second. */
  onOpen?: (seconds: number) => void;
}

/** A video in a list: a poster, and a player only while it plays or is about to. */
export const InlineVideo = memo(function InlineVideo({
  id,
  uri,
  durationMs,
  poster,
  style,
  radius = radii.md,
  clipStart = 0,
  clipEnd = 0,
  onOpen,
}: InlineVideoProps) {
  // Measured for `autoplay` here and handed to the player, so both judge the row by the same view.
  const frame = useRef<ComponentRef<typeof View>>(null);
  const { width, height } = useWindowDimensions();
  const slot = useInlineSlot(id);
  const autoplayOn = useAutoplayOn();
  // `useActive()` has to stand first: behind `autoplayOn &&` it would not run on every render, and
  // React needs the same hooks each time.
  const mayStart = useActive() && autoplayOn;

  // The window's size is handed over at registration, so a turned phone must register again. What
  // `register` returns is the clean-up, which takes the row out when it may no longer start.
  useEffect(() => {
    if (!mayStart) return;
    return autoplay.register(
      id,
      (answer) => {
        if (frame.current) frame.current.measureInWindow((x, y, w, h) => answer({ x, y, w, h }));
        else answer(null);
      },
      width,
      height,
    );
  }, [id, mayStart, width, height]);

  // The clean-up holds the id it was made with, so a recycled row that gets a new id stops the old
  // one, just as unmounting does.
  useEffect(() => () => videoBus.stop(id), [id]);

  // Without a duration this is 0, which leaves the time out of the label and hides the chip.
  const seconds = (durationMs ?? 0) / 1000;
  return (
    <View ref={frame} style={[styles.frame, { borderRadius: radius }, style]}>
      <VideoPoster url={uri} thumb={poster} />
      {slot && (
        <PlayerBoundary>
          <InlinePlayer
            key={uri}
            id={id}
            uri={uri}
            durationMs={durationMs}
            poster={poster}
            clipStart={clipStart}
            clipEnd={clipEnd}
            active={slot === 'active'}
            frame={frame}
            onOpen={onOpen}
          />
        </PlayerBoundary>
      )}
      {slot !== 'active' && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Video${seconds > 0 ? `, ${fmtTime(seconds)}` : ''}. Double tap to play`}
          onPress={() => pressHaptic(() => videoBus.play(id))}
          style={vc.cover}
        >
          <VideoShade />
          {!autoplayOn && <PlayBadge />}
          <DurationChip seconds={seconds} />
        </Pressable>
      )}
    </View>
  );
});

export { InlineVideo as VideoPlayer };

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
