import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardSheet } from '../keyboard';
import { makeStyles } from '../theme';
import { radius } from '../tokens';
import { OverlayModal } from './overlay';
import { SheetGrabber } from './SheetGrabber';
import type { useDraggedSheet } from './useDraggedSheet';

interface BottomSheetProps {
  sheet: ReturnType<typeof useDraggedSheet>;
  /** What a tap beside the sheet does, for those who listen. */
  closeLabel: string;
  /** Stays above what scrolls. The sheet is dragged by it. */
  head: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The colour of the bar at its top, where the sheet has colours of its own. */
  grabber?: string;
  children: ReactNode;
}

const TOP_GAP = 24;

/** The frame of a sheet with content of its own, above the keyboard. For a question or a few choices there is `sheet`. */
export function BottomSheet({ sheet, closeLabel, head, style, grabber, children }: BottomSheetProps) {
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  const { close, isClosing, drag, dimming, sliding } = sheet;
  return (
    <OverlayModal transparent onRequestClose={close}>
      <Animated.View style={[styles.cover, styles.dim, dimming]} />
      <KeyboardSheet accessibilityViewIsModal aria-modal style={[styles.holder, { paddingTop: top + TOP_GAP }]}>
        <Pressable role="button" aria-label={closeLabel} onPress={close} style={styles.cover} />
        {/* What its button did isn't done again by a tap while it slides away. */}
        <Animated.View pointerEvents={isClosing ? 'none' : 'auto'} style={[styles.sheet, { paddingBottom: bottom + 12 }, style, sliding]}>
          <GestureDetector gesture={drag}>
            <View>
              <SheetGrabber color={grabber} />
              {head}
            </View>
          </GestureDetector>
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
