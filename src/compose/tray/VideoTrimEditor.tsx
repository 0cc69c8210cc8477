/*
 * Fills the screen with a preview of the video, its trim strip and a choice of covers, and reports
 * a result only on Done. During a drag the window moves in the shared values `startMs` and
 * `endMs`; `kept` is React state and takes it over at `commit`. The preview, the cover times and
 * the result build on `kept`, while the length label follows the shared values. All of this state
 * is local, so cancelling simply drops it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/art/Icon';
import { TRIM_MAX_MS } from '@/media/video/clipRules';
import { fmtTime } from '@/media/mediaLabels';
import { PlayBadge } from '@/media/video/PlayBadge';
import { coverTimes } from '@/media/video/posterRules';
import { VideoView } from '@/platform/video';
import { fitOne } from '@/ui/fitText';
import { OverlayModal } from '@/ui/layers/overlay';
import { PressScale } from '@/ui/touch/PressScale';
import { mediaTokens, minTouch, radius, typo } from '@/ui/tokens';
import type { MediaDraft } from '../uploads/mediaDraft';
import { CoverChoice } from './CoverChoice';
import type { TrimResult } from './mediaTray';
import { TrimStrip } from './TrimStrip';
import { useTrimPreview } from './useTrimPreview';
import { useVideoFrames } from './useVideoFrames';

interface VideoTrimEditorProps {
  visible: boolean;
  draft: MediaDraft | undefined;
  onCancel: () => void;
  onDone: (result: TrimResult) => void;
}

/** Full screen: which part of a video stays, and which frame stands for it. */
export function VideoTrimEditor({ visible, draft, onCancel, onDone }: VideoTrimEditorProps) {
  // The editor is mounted anew at each opening. It reads the draft into its state only once, so a
  // lasting mount would show the window of an earlier session or of another video.
  return (
    <OverlayModal native visible={visible} animationType="slide" onRequestClose={onCancel}>
      {visible && draft && <Editor draft={draft} onCancel={onCancel} onDone={onDone} />}
    </OverlayModal>
  );
}

/**
 * With 8 frames an 80000 ms video is sampled at 5, 15 and so on up to 75 seconds: reckoned in
 * milliseconds, returned in seconds.
 */
const STRIP_FRAMES = 8;
const COVERS = 5;

/** Evenly over the whole video, each from the middle of its share. */
const stripTimes = (durationMs: number) =>
  Array.from({ length: STRIP_FRAMES }, (_, i) => Math.round(((i + 0.5) * durationMs) / STRIP_FRAMES) / 1000);

/**
 * Index of the time closest to `to`. The strict comparison keeps the earlier one on a tie: 1, 3
 * and 5 with `to` at 2 give index 0. A draft without a cover time is compared with 0.
 */
const nearest = (times: readonly number[], to = 0) =>
  times.reduce((best, time, i) => (Math.abs(time - to) < Math.abs(times[best]! - to) ? i : best), 0);

function Editor({ draft, onCancel, onDone }: Omit<VideoTrimEditorProps, 'visible' | 'draft'> & { draft: MediaDraft }) {
  const { top, bottom } = useSafeAreaInsets();
  // An unknown length counts as 0, and the strip, which divides by it, is then left out.
  const { uri, durationMs: dur = 0 } = draft;
  // Without an earlier trim the window is the whole video, or its first TRIM_MAX_MS when it is
  // longer, so pressing Done at once already trims a long one.
  const [kept, setKept] = useState({ startMs: draft.trimStartMs ?? 0, endMs: draft.trimEndMs ?? Math.min(dur, TRIM_MAX_MS) });
  const startMs = useSharedValue(kept.startMs);
  const endMs = useSharedValue(kept.endMs);
  const preview = useTrimPreview(uri, kept);

  // Kept apart from `kept` so the label can change during a drag, yet in whole seconds, so the
  // editor renders when a second passes and not for each movement.
  const [seconds, setLabel] = useState(Math.round((kept.endMs - kept.startMs) / 1000));
  useAnimatedReaction(
    () => Math.round((endMs.get() - startMs.get()) / 1000),
    (now, before) => {
      // On the first run `before` is null and the state already holds this number. The reaction
      // runs on the UI thread, so the setter has to be scheduled.
      if (before !== null && now !== before) scheduleOnRN(setLabel, now);
    },
  );

  // `coverTimes` is given the clip's length and counts from the clip's start; adding `startMs`
  // turns that into time in the whole video, rounded to a millisecond. With a start at 5000, a
  // time of 1.2 becomes 6.2.
  const covers = coverTimes(kept.endMs - kept.startMs, COVERS).map((time) => Math.round(1000 * time + kept.startMs) / 1000);
  // An index, not a time: after another trim the same tile stays chosen but stands for a new
  // moment.
  const [chosen, setChosen] = useState(() => nearest(covers, draft.coverAt));
  const strip = useVideoFrames(uri, stripTimes(dur));
  const coverFrames = useVideoFrames(uri, covers);

  const done = () => {
    // A window over the whole video is reported as no trim, so an earlier trim can be taken back
    // by dragging both ends out.
    const whole = kept.startMs === 0 && kept.endMs >= dur;
    // A new window may give fewer covers than before, so the index is held to the last one: 4
    // among three covers becomes 2. This relies on at least one cover.
    onDone({ trim: whole ? undefined : kept, coverAt: covers[Math.min(chosen, covers.length - 1)]! });
  };
  // Dragging yields fractions of a millisecond; `kept` holds whole ones.
  const commit = (start: number, end: number) => setKept({ startMs: Math.round(start), endMs: Math.round(end) });

  return (
    <View accessibilityViewIsModal style={[styles.screen, { paddingTop: top + 8, paddingBottom: bottom + 12 }]}>
      <View style={styles.bar}>
        <PressScale aria-label="Cancel" onPress={onCancel} style={styles.round}>
          <Icon name="close" size={22} color={mediaTokens.fg} weight="bold" />
        </PressScale>
        <Text {...fitOne()} accessibilityRole="header" style={styles.title}>
          Trim video
        </Text>
        <PressScale onPress={done} style={styles.done}>
          <Text {...fitOne()} style={styles.doneText}>
            Done
          </Text>
        </PressScale>
      </View>
      <Pressable accessibilityRole="button" accessibilityLabel={preview.playing ? 'Pause' : 'Play'} onPress={preview.toggle} style={styles.stage}>
        <VideoView video={preview.video} fit="contain" style={StyleSheet.absoluteFill} />
        {!preview.playing && <PlayBadge />}
      </Pressable>
      <View style={styles.words}>
        <Text style={styles.length}>{fmtTime(seconds)}</Text>
        <Text style={styles.hint}>{dur > TRIM_MAX_MS ? 'Drag the ends. Up to 90 seconds stay.' : 'Drag the ends to keep the best part.'}</Text>
      </View>
      {dur > 0 && <TrimStrip startMs={startMs} endMs={endMs} dur={dur} frames={strip} settled={kept} commit={commit} />}
      <Text style={styles.heading}>Cover</Text>
      <CoverChoice frames={coverFrames} count={covers.length} chosen={Math.min(chosen, covers.length - 1)} onChoose={setChosen} />
      <Text style={styles.note}>People see this before it plays.</Text>
    </View>
  );
}

/**
 * `stage` takes the height the other parts leave over, but at least 80.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 16, backgroundColor: mediaTokens.bg },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  round: {
    width: minTouch,
    height: minTouch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: minTouch / 2,
    backgroundColor: mediaTokens.surface,
  },
  title: { ...typo.title3, flex: 1, color: mediaTokens.fg },
  done: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 20, borderRadius: radius.pill, backgroundColor: mediaTokens.accent },
  doneText: { ...typo.headline, color: mediaTokens.onAccent },
  stage: { flex: 1, minHeight: 80, marginVertical: 12, alignItems: 'center', justifyContent: 'center' },
  words: { alignItems: 'center', gap: 2, marginBottom: 10 },
  length: { ...typo.title3, fontVariant: ['tabular-nums'], color: mediaTokens.fg },
  hint: { ...typo.caption, textAlign: 'center', color: 'rgba(255,255,255,0.72)' },
  heading: { ...typo.captionStrong, marginTop: 14, marginBottom: 8, color: mediaTokens.fg },
  note: { ...typo.caption, marginTop: 8, color: 'rgba(255,255,255,0.72)' },
});
