import { View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { ZapIcon } from '@/art/ZapIcon';
import { useColors } from '@/ui/theme';
import { useSettingsStyles } from './settingsStyles';

interface LeadingProps {
  icon: IconName;
  danger?: boolean;
  tint?: string;
}

/** The tile that a row begins with. */
export function Leading({ icon, danger = false, tint }: LeadingProps) {
  const styles = useSettingsStyles();
  const colors = useColors();
  return (
    <View style={[styles.icon, danger ? styles.iconDanger : tint !== undefined && { backgroundColor: tint }]}>
      <ZapIcon name={icon} size={19} strokeWidth={2} color={danger ? colors.danger : colors.accent} />
    </View>
  );
}
