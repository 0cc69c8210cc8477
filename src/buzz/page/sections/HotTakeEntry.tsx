/*
 * Draws a row that invites a hot take and calls onOpen when pressed. The whole row is one button:
 * "Roast it" only looks like one and has no press handler.
 */
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';

/**
 * Both seen and spoken, so the two stay the same.
 */
const LABEL = 'Got a hot take?';

/** Leads to the composer. */
export function HotTakeEntry({ onOpen }: { onOpen: () => void }) {
  const styles = useStyles();
  return (
    <PressScale aria-label={LABEL} accessibilityHint="Opens the composer" onPress={onOpen} style={styles.row}>
      <View style={styles.tile}>
        <BuzzIcon name="flame" size={22} color={ORANGE} />
      </View>
      <Text {...fitOne(0.85, 1.3)} style={styles.label}>
        {LABEL}
      </Text>
      <Text {...dense} style={styles.post}>
        Roast it
      </Text>
    </PressScale>
  );
}

/**
 * The row's background depends on the scheme, while the tile keeps the warm tint in both. The
 * "Roast it" pill is a Text with a background, and on iOS it needs the hidden overflow for its
 * round corners.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 10, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.softChipBg : c.surface },
    tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: warm.hotBg },
    label: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 16, color: c.text },
    post: { paddingHorizontal: 14, paddingVertical: 9, borderRadius: radius.pill, overflow: 'hidden', fontFamily: F.black, fontSize: 14, color: c.onPrimary, backgroundColor: c.primary },
  };
});
