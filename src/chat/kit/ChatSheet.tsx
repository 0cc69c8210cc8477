/*
 * Lays a panel along the bottom of a modal, over a dimmed backdrop, with the caller's children
 * under a grabber. A press on the backdrop and the modal's own close request both end in
 * `onClose`. Nothing here keeps an open or closed state, so the parent has to stop rendering the
 * sheet to make it go away.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCalm } from '@/ui/calm';
import { KeyboardAvoid } from '@/ui/keyboard';
import { OverlayModal } from '@/ui/layers/overlay';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { makeStyles } from '@/ui/theme';
import { radius } from '@/ui/tokens';

/**
 * Built once for the module, so renders share these objects. The dimming is the shorter one, 120
 * ms against 180 for the sheet.
 */
const dimming = FadeIn.duration(120);
const arriving = FadeInUp.duration(180).easing(Easing.out(Easing.cubic));
const fading = FadeIn.duration(180);

interface ChatSheetProps {
  /** What the backdrop says. */
  closeLabel: string;
  onClose: () => void;
  children: ReactNode;
}

/** A sheet at the bottom of a chat, above the keyboard. */
export function ChatSheet({ closeLabel, onClose, children }: ChatSheetProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Goes into the padding under the content: an inset of 34 gives 34, an inset of 0 still leaves
  // 12.
  const { bottom } = useSafeAreaInsets();
  return (
    <OverlayModal transparent onRequestClose={onClose}>
      <KeyboardAvoid accessibilityViewIsModal style={styles.screen}>
        <Animated.View entering={dimming} style={styles.dim}>
          <Pressable role="button" aria-label={closeLabel} onPress={onClose} style={styles.fill} />
        </Animated.View>
        <Animated.View entering={calm ? fading : arriving} style={[styles.sheet, { paddingBottom: Math.max(12, bottom) }]}>
          <SheetGrabber />
          <View style={styles.content}>{children}</View>
        </Animated.View>
      </KeyboardAvoid>
    </OverlayModal>
  );
}

/**
 * `dim` is absolute and takes no room in the column, so `flex-end` moves the sheet alone.
 * `content` may shrink, which holds tall children within the sheet's 92%.
 */
const useStyles = makeStyles((c, scheme) => ({
  fill: { flex: 1 },
  screen: { flex: 1, justifyContent: 'flex-end' },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: scheme === 'light' ? 'rgba(8,17,15,0.45)' : c.overlay },
  sheet: { maxHeight: '92%', borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl, backgroundColor: c.elevated },
  content: { flexShrink: 1, gap: 12, paddingHorizontal: 16, paddingTop: 4 },
}));
