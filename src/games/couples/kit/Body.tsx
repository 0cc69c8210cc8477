import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';

interface BodyProps {
  /** In the thumb's reach, above the safe word. */
  footer?: ReactNode;
  children: ReactNode;
}

/** What scrolls inside the after-dark frame, between its header and the safe word. */
export function Body({ footer, children }: BodyProps) {
  // A double tap that leads here presses nothing here.
  const pointerEvents = useArrivalTouch(true, DOUBLE_TAP_MS);
  return (
    <KeyboardScreen
      showsVerticalScrollIndicator={false}
      style={styles.fill}
      contentContainerStyle={[styles.body, { paddingTop: useHeaderSpace() }]}
      footer={footer ? <View style={[styles.footer, { pointerEvents }]}>{footer}</View> : null}
      footerRestInset={0}
    >
      {children}
    </KeyboardScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 8, width: '100%', maxWidth: 560, alignSelf: 'center' },
  footer: { gap: 6, paddingTop: 6, paddingHorizontal: 16, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
