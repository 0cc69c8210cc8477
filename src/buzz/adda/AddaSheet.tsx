import type { ReactNode } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardSheet } from '@/ui/keyboard';
import { OverlayModal } from '@/ui/layers/overlay';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';

const TOP_GAP = 24;

interface AddaSheetProps {
  title: string;
  onClose: () => void;
  /** `close` lets the sheet slide away before its owner hears of it. */
  children: (close: () => void) => ReactNode;
}

/** A titled sheet above the keyboard. */
export function AddaSheet({ title, onClose, children }: AddaSheetProps) {
  const styles = useStyles();
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { close, drag, dimming, sliding } = useDraggedSheet(height, onClose);
  return (
    <OverlayModal transparent statusBarTranslucent onRequestClose={close}>
      <Animated.View style={[styles.cover, styles.dim, dimming]} />
      <KeyboardSheet style={[styles.holder, { paddingTop: top + TOP_GAP }]} accessibilityViewIsModal>
        <Pressable role="button" aria-label="Close" onPress={close} style={styles.cover} />
        <Animated.View style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) + 12 }, sliding]}>
          <GestureDetector gesture={drag}>
            <View>
              <SheetGrabber />
              <Text role="heading" maxFontSizeMultiplier={1.3} style={styles.title}>
                {title}
              </Text>
            </View>
          </GestureDetector>
          {children(close)}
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
  title: { ...typo.title3, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12, color: c.text },
}));
