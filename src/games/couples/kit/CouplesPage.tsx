import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { useBackKey } from '@/ui/useBackKey';
import { Aura } from './Aura';
import { useCT } from './theme';

interface CouplesPageProps {
  /** Without one there is no header. */
  title?: string;
  subtitle?: string;
  right?: ReactNode;
  /** A way of its own, for the header's arrow and the phone's back key. */
  onBack?: () => void;
  /** Stays in the thumb's reach. */
  footer?: ReactNode;
  /** In the middle, where a page holds one card. */
  centred?: boolean;
  children: ReactNode;
}

/** A page of the couples' corner; it scrolls only where it must. */
export function CouplesPage({ title, subtitle, right, onBack, footer, centred = false, children }: CouplesPageProps) {
  const { bg } = useCT();
  const { top, bottom } = useSafeAreaInsets();
  const below = useHeaderSpace();
  // A double tap that leads here presses nothing here.
  const pointerEvents = useArrivalTouch(true, DOUBLE_TAP_MS);
  useBackKey(onBack !== undefined, () => onBack?.());
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <Aura />
      <KeyboardScreen
        showsVerticalScrollIndicator={false}
        style={styles.fill}
        contentContainerStyle={[styles.body, centred && styles.centred, { paddingTop: title ? below : top + 16, paddingBottom: footer ? 8 : bottom + 16 }]}
        footer={footer ? <View style={[styles.footer, { paddingBottom: bottom + 10, pointerEvents }]}>{footer}</View> : null}
      >
        {children}
      </KeyboardScreen>
      {title && <GlassHeader title={title} subtitle={subtitle} right={right} onBack={onBack} fav={false} scrim={bg} />}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { flexGrow: 1, gap: 12, paddingHorizontal: 16, width: '100%', maxWidth: 560, alignSelf: 'center' },
  centred: { justifyContent: 'center' },
  footer: { gap: 4, paddingTop: 8, paddingHorizontal: 16, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
