import { Pressable, Text } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface DangerRowProps {
  icon: IconName;
  label: string;
  /** For what mends things. */
  green?: boolean;
  onPress: () => void;
}

/** What changes a whole group. */
export function DangerRow({ icon, label, green = false, onPress }: DangerRowProps) {
  const styles = useStyles();
  const colors = useColors();
  const ink = green ? colors.onGreenSoft : colors.onDangerSoft;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, green && styles.green, pressed && styles.pressed]}>
      <Icon name={icon} size={20} color={ink} />
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: radius.md,
    backgroundColor: c.dangerSoft,
  },
  green: { backgroundColor: c.greenSoft },
  pressed: { opacity: 0.7 },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 16 },
}));
