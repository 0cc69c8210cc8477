/*
 * Draws a round back button over the top of a page, 8 points below the offset the caller passes.
 * The bar around it spans the width but takes no touches itself, so the page beside the button
 * stays reachable.
 */
import { StyleSheet, View } from 'react-native';
import { IconChevronLeft } from '@/art/icons';
import { PressScale } from '@/ui/touch/PressScale';
import { C } from '@/ui/tokens';

/**
 * The corner radius is half of this, which keeps the button round.
 */
export const CIRCLE = 44;

/** The way back on a page that has no bar yet. */
export function TopBar({ onBack, top }: { onBack: () => void; top: number }) {
  return (
    <View style={[styles.bar, { top: top + 8 }]}>
      <PressScale aria-label="Back" hitSlop={10} onPress={onBack} style={styles.circle}>
        <IconChevronLeft size={22} color={C.white} />
      </PressScale>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 12, right: 12, flexDirection: 'row', pointerEvents: 'box-none' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
});
