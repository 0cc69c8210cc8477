import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Easing, FadeIn, SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCalm } from '@/ui/calm';
import { KeyboardSheet } from '@/ui/keyboard';
import { OverlayModal } from '@/ui/layers/overlay';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';

interface PickerSheetProps {
  visible: boolean;
  onClose: () => void;
  /** What a tap beside the sheet does, for those who listen. */
  closeLabel: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const dimming = FadeIn.duration(160);
const rising = SlideInDown.duration(220).easing(Easing.out(Easing.cubic));

/** A sheet over a composer that keeps above the keyboard. */
export function PickerSheet({ visible, onClose, closeLabel, style, children }: PickerSheetProps) {
  const styles = useStyles();
  const calm = useCalm();
  const { bottom } = useSafeAreaInsets();
  return (
    <OverlayModal transparent visible={visible} onRequestClose={onClose}>
      <Animated.View entering={dimming} style={[styles.cover, styles.dim]} />
      <KeyboardSheet style={styles.holder} accessibilityViewIsModal>
        <Pressable role="button" aria-label={closeLabel} onPress={onClose} style={styles.cover} />
        <Animated.View entering={calm ? dimming : rising} style={[styles.sheet, { paddingBottom: bottom + 8 }, style]}>
          <SheetGrabber />
          {children}
        </Animated.View>
      </KeyboardSheet>
    </OverlayModal>
  );
}

const useStyles = makeStyles((c) => ({
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  dim: { backgroundColor: c.overlay },
  holder: { justifyContent: 'flex-end' },
  sheet: { flexShrink: 1, borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: c.elevated, overflow: 'hidden' },
}));
