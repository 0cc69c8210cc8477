/*
 * Draws an icon on a small tile and picks ink and fill from the state that the row passes in.
 */
import { View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { ZapIcon } from '@/art/ZapIcon';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useColors } from '@/ui/theme';

interface LeadingProps {
  icon: IconName;
  danger?: boolean;
  tint?: string;
  /** For what is on, or good. */
  lit?: boolean;
}

/** The tile that a row begins with. */
export function Leading({ icon, danger = false, lit = false, tint }: LeadingProps) {
  const styles = useSettingsStyles();
  const colors = useColors();
  // Danger beats lit, and lit beats the accent.
  const ink = danger ? colors.danger : lit ? colors.success : colors.accent;
  // A tint replaces the soft green of lit but leaves the ink, so lit with a tint is a
  // success-coloured icon on that tint. Under danger this fill goes unused.
  const fill = tint ?? (lit ? colors.greenSoft : undefined);
  return (
    <View style={[styles.icon, danger ? styles.iconDanger : fill !== undefined && { backgroundColor: fill }]}>
      <ZapIcon name={icon} size={19} strokeWidth={2} color={ink} />
    </View>
  );
}
