/*
 * Lets the user move and zoom a photo behind a fixed frame and hands back the part inside it. The
 * owner opens it by passing an image and closes it by passing null. The kind, worked out from the
 * photo, gives the frame's ratio, the wording and the check on the result. The gesture hook keeps
 * zoom and shift in shared values, which move the picture on the frame thread and are read once
 * more when Done is pressed, so the crop is computed from the same numbers that draw the photo.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { CropRect } from '@/media/cropPresets';
import { Image } from '@/platform/image';
import { dense, fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { OverlayModal } from '@/ui/layers/overlay';
import { toast } from '@/ui/layers/toastStore';
import { F, mediaTokens, minTouch, radius } from '@/ui/tokens';
import { cropAccess } from './cropAccess';
import { coveringScale, cropRect, type PickedPhoto, type Size } from './photoFrame';
import { type CropGestures, useCropGestures } from './useCropGestures';

export interface CropperProps {
  image: PickedPhoto | null;
  /** The part that was chosen is being encoded. */
  busy: boolean;
  /**
   * Also called when the system asks the modal to close, as with Android's back button.
   */
  onCancel: () => void;
  onDone: (crop: CropRect) => void;
}

export interface CropperKind extends Pick<CropGestures, 'maxZoom' | 'doubleTap'> {
  title: string;
  note: string;
  /** Width to height. */
  ratio: number;
  /** Why the part can't be used, if so. */
  problem: (photo: Size, crop: CropRect) => string | null;
  /** Drawn over the frame. */
  guide?: (frame: Size) => ReactNode;
}

const MARGIN = 16;
const WIDEST = 520;
/** What the bar and the lines below the frame take of the height. */
const OTHER_ROWS = 220;
/**
 * The shade is a view reaching 1000 points beyond each side of the frame with a border just as
 * wide, so only the frame is left clear. For a frame 358 wide the view is 2358 wide, and its two
 * borders take 2000 of that. The stage clips what sticks out.
 */
const SHADE = 1000;
const GRID_OPACITY = 0.55;
/**
 * Shares of the frame, used once for the upright lines and once for the level ones.
 */
const THIRDS = ['33.333%', '66.667%'] as const;

/** A photo under a frame, over everything else; the frame shows exactly what will be kept. */
export function PhotoCropper({ kind, ...props }: CropperProps & { kind: (photo: Size) => CropperKind }) {
  // The photo's uri is the key below, so another photo starts with fresh zoom and shift instead of
  // the last one's.
  const { image, onCancel } = props;
  return (
    <OverlayModal visible={image !== null} onRequestClose={onCancel}>
      {image && <Cropping key={image.uri} {...props} {...kind(image)} image={image} />}
    </OverlayModal>
  );
}

function Cropping({ image, busy, onCancel, onDone, ...kind }: CropperProps & CropperKind & { image: PickedPhoto }) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // A window 844 high with insets of 47 and 34 leaves 543 for the frame. The floor of 160 keeps
  // the frame usable in a very low window, where the sum could even turn negative.
  const room = Math.max(160, window.height - insets.top - insets.bottom - OTHER_ROWS);
  // The tightest of three limits wins: the window less its margins, the widest allowed, and the
  // width at which the height still fits. In a window 390 wide with 543 of room, a ratio of 1
  // gives 358 by 358, while a ratio of 0.5 is held by the height and gives 272 by 544 after
  // rounding.
  const width = Math.round(Math.min(window.width - 2 * MARGIN, WIDEST, room * kind.ratio));
  const frame = { width, height: Math.round(width / kind.ratio) };
  // The nudge goes to cropAccess, so that the photo can be moved without touch gestures too.
  const { gesture, nudge, scale, tx, ty, active } = useCropGestures({ photo: image, frame, ...kind });

  // A zoom of 1 means the photo at this scale, so the zoom in scale comes on top of it.
  const fit = coveringScale(image, frame);
  const size = { width: image.width * fit, height: image.height * fit };
  // Negative where the photo is larger than the frame: drawn 477 wide over a frame of 358, it
  // starts at -59.5. With the two centres together, zooming, which works from the view's centre,
  // starts from the middle of the frame.
  const centred = { left: (frame.width - size.width) / 2, top: (frame.height - size.height) / 2 };
  // The shift comes before the scale in the list, so tx and ty are points on the screen whatever
  // the zoom: a tx of 100 moves the photo by 100 at zoom 2 as well. In the other order it would
  // move by 200.
  const lying = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.get() }, { translateY: ty.get() }, { scale: scale.get() }],
  }));
  // The lines of the grid follow the gesture's active value and reach 0.55 when it is 1.
  const gridStyle = useAnimatedStyle(() => ({ opacity: active.get() * GRID_OPACITY }));

  const done = () => {
    // The Done button is only announced as disabled and still takes presses, so this check is what
    // keeps a second crop from starting while the first is encoded.
    if (busy) return;
    const crop = cropRect(image, frame, scale.get(), tx.get(), ty.get());
    // A refused crop leaves the cropper open with the photo where it was, so the user can adjust
    // it and try again.
    const problem = kind.problem(image, crop);
    if (problem) {
      haptic.warn();
      toast.err(problem);
      return;
    }
    haptic.tap();
    // The cropper stays on screen after this, showing busy if told to, until the owner takes the
    // image away.
    onDone(crop);
  };

  // The bar and the words lie over the stage instead of taking room from it, so the frame stays in
  // the middle of the area within the insets. OTHER_ROWS keeps that frame small enough to leave
  // space for them.
  return (
    <View accessibilityViewIsModal aria-modal style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={styles.stage}>
        <GestureDetector gesture={gesture}>
          <View role="img" aria-label={kind.title} {...cropAccess(nudge)} style={frame}>
            <Animated.View style={[styles.photo, size, centred, lying]}>
              <Image source={image.uri} contentFit="fill" accessibilityIgnoresInvertColors style={StyleSheet.absoluteFill} />
            </Animated.View>
            <View style={styles.shade} />
            {kind.guide?.(frame)}
            <Animated.View style={[styles.grid, gridStyle]}>
              {THIRDS.map((at) => (
                <View key={at} style={[styles.upright, { left: at }]} />
              ))}
              {THIRDS.map((at) => (
                <View key={at} style={[styles.level, { top: at }]} />
              ))}
            </Animated.View>
          </View>
        </GestureDetector>
      </View>
      <View style={[styles.bar, { top: insets.top }]}>
        <Pressable role="button" onPress={onCancel} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
          <Text {...dense} style={styles.cancel}>
            Cancel
          </Text>
        </Pressable>
        <Text {...fitOne(0.8)} role="heading" style={styles.title}>
          {kind.title}
        </Text>
        <Pressable
          role="button"
          aria-busy={busy}
          aria-disabled={busy}
          aria-label="Done"
          onPress={done}
          style={({ pressed }) => [styles.button, styles.done, (pressed || busy) && styles.pressed]}
        >
          <Text {...dense} style={styles.doneText}>
            {busy ? '…' : 'Done'}
          </Text>
        </Pressable>
      </View>
      <View style={[styles.words, { bottom: insets.bottom }]}>
        <Text {...dense} style={styles.hint}>
          Pinch to zoom, drag to move
        </Text>
        <Text {...dense} style={styles.note}>
          {kind.note}
        </Text>
      </View>
    </View>
  );
}

const HAIRLINE = 'rgba(255,255,255,0.9)';

/**
 * Both buttons of the bar have the same least width, which keeps the title centred between them
 * and keeps Done from shrinking when its label turns into dots. The shade and the grid take no
 * touches, so drags that start on them reach the photo's gesture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  photo: { position: 'absolute' },
  shade: {
    position: 'absolute',
    top: -SHADE,
    right: -SHADE,
    bottom: -SHADE,
    left: -SHADE,
    borderWidth: SHADE,
    borderColor: 'rgba(0,0,0,0.6)',
    pointerEvents: 'none',
  },
  grid: { ...StyleSheet.absoluteFill, borderWidth: 1, borderColor: HAIRLINE, pointerEvents: 'none' },
  upright: { position: 'absolute', top: 0, bottom: 0, width: StyleSheet.hairlineWidth, backgroundColor: HAIRLINE },
  level: { position: 'absolute', left: 0, right: 0, height: StyleSheet.hairlineWidth, backgroundColor: HAIRLINE },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  button: { minWidth: 84, height: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  pressed: { opacity: 0.6 },
  cancel: { fontFamily: F.bold, fontSize: 16, color: mediaTokens.fg },
  title: { flex: 1, textAlign: 'center', fontFamily: F.display, fontSize: 18, color: mediaTokens.fg },
  done: { backgroundColor: '#8EE35A' },
  doneText: { fontFamily: F.heavy, fontSize: 16, color: mediaTokens.ink },
  words: { position: 'absolute', left: 0, right: 0, gap: 4, alignItems: 'center', padding: 20 },
  hint: { textAlign: 'center', fontFamily: F.heavy, fontSize: 15, color: mediaTokens.fg },
  note: { textAlign: 'center', fontFamily: F.medium, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.72)' },
});
