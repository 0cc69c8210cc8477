/*
 * Draws the row above a full-screen post: close, title, and for videos the speed and mute buttons.
 * Speed belongs to the parent, which gets the next rate through onRate and must pass it back as a
 * prop, while mute lives in the shared preferences and is read and written here. Presses go
 * through pressHaptic, which gets the action together with its tick.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { pressHaptic } from '@/ui/touch/haptic';
import { usePrefs } from '@/ui/prefs';
import { DENSE_MAX_SCALE } from '@/ui/textScale';
import { C, F } from '@/ui/tokens';
import { RoundButton } from '../RoundButton';
import { nextRate } from '../video/playbackRules';
import { scrubAccess } from '../video/scrubAccess';
import { vc } from '../videoStyles';

interface ReelsTopBarProps {
  title: string;
  /** For a screen reader, which turns the pages here. */
  place: string;
  /**
   * 1 asks for the next page and -1 for the one before.
   */
  onStep: (by: 1 | -1) => void;
  onClose: () => void;
  /** Only for videos. */
  rate?: number;
  onRate: (rate: number) => void;
}

/**
 * One fill for the round buttons and the speed button, so they match over a picture.
 */
const FILL = 'rgba(0,0,0,0.32)';

export function ReelsTopBar({ title, place, onStep, onClose, rate, onRate }: ReelsTopBarProps) {
  // The selector picks a single field, so other preferences do not redraw the bar. The mute button
  // writes the opposite of this value, and the store's change then swaps its icon and label.
  const muted = usePrefs((prefs) => prefs.videoMuted);
  return (
    <View style={styles.row}>
      <RoundButton icon="close" label="Close" size={40} fill={FILL} onPress={() => pressHaptic(onClose, 'tick')} />
      <View {...scrubAccess(place, onStep, title)} style={styles.title}>
        <Text numberOfLines={1} maxFontSizeMultiplier={DENSE_MAX_SCALE} style={styles.titleText}>
          {title}
        </Text>
      </View>
      {rate !== undefined && (
        <>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Speed ${rate}`}
            hitSlop={6}
            onPress={() => pressHaptic(() => onRate(nextRate(rate)), 'tick')}
            style={[styles.speed, vc.center]}
          >
            <Text maxFontSizeMultiplier={DENSE_MAX_SCALE} style={[vc.text, vc.digits]}>
              {rate}×
            </Text>
          </Pressable>
          <RoundButton
            icon={muted ? 'speaker-off' : 'speaker'}
            label={muted ? 'Unmute' : 'Mute'}
            size={40}
            fill={FILL}
            onPress={() => pressHaptic(() => usePrefs.getState().setVideoMuted(!muted), 'tick')}
          />
        </>
      )}
    </View>
  );
}

/**
 * title takes the width that is left, which keeps the speed and mute buttons at the far end. speed
 * has a minimum width, not a fixed one, so a longer rate can widen it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  titleText: {
    fontFamily: F.black,
    fontSize: 18,
    lineHeight: 24,
    color: C.white,
    textShadowColor: 'rgba(0,0,0,0.4)',
    textShadowRadius: 6,
    textShadowOffset: { width: 0, height: 1 },
  },
  speed: { minWidth: 40, height: 40, paddingHorizontal: 10, borderRadius: 20, backgroundColor: FILL },
});
