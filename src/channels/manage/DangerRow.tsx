/*
 * Draws a pressable settings row in the danger colour, or in the success colour for an action that
 * restores something.
 */
import { Pressable, Text } from 'react-native';
import type { IconName } from '@/art/Icon';
import { Leading } from '@/settings/Leading';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useColors } from '@/ui/theme';

interface DangerRowProps {
  icon: IconName;
  label: string;
  /** For what mends things. */
  green?: boolean;
  /**
   * Runs on the press itself; this row asks for no confirmation.
   */
  onPress: () => void;
}

/** What changes a whole group. */
export function DangerRow({ icon, label, green = false, onPress }: DangerRowProps) {
  const styles = useSettingsStyles();
  const { danger, success } = useColors();
  // `green` switches the icon and the label together, so they cannot disagree.
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      <Leading icon={icon} danger={!green} lit={green} />
      <Text style={[styles.title, { flex: 1, color: green ? success : danger }]}>{label}</Text>
    </Pressable>
  );
}
