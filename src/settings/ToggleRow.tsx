import { Platform, Pressable, Text, View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { Switch } from '@/ui/Switch';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { Leading } from './Leading';

interface ToggleRowProps {
  icon?: IconName;
  /** Shows on the icon too that it is on. */
  lit?: boolean;
  title: string;
  sub?: string;
  /** Spoken in place of the title. */
  a11y?: string;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** A browser's switch would take the focus from its row, and a click would flip both. */
const ROW_ACTS_ALONE = Platform.OS === 'web';

/** Something that is on or off. It shows what it is given and keeps nothing. */
export function ToggleRow({ icon, lit = false, title, sub, a11y = title, value, onChange, disabled = false }: ToggleRowProps) {
  const styles = useSettingsStyles();
  const change = (on: boolean) => {
    haptic.tick();
    sfx.play('ui_toggle', 0.6);
    onChange(on);
  };
  return (
    <Pressable
      role="switch"
      aria-label={a11y}
      accessibilityHint={sub}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => change(!value)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {icon && <Leading icon={icon} lit={lit && value} />}
      <View style={styles.body}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        {sub && <Text style={styles.sub}>{sub}</Text>}
      </View>
      <View aria-hidden style={[ROW_ACTS_ALONE && { pointerEvents: 'none' }, disabled && { opacity: 0.5 }]}>
        <Switch value={value} onValueChange={change} disabled={disabled || ROW_ACTS_ALONE} />
      </View>
    </Pressable>
  );
}
