/*
 * Draws a pressable row with a tile, a title and an optional value, and hands the press to the
 * caller after a haptic tick. The row knows no route itself; where it leads is up to onPress.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { useColors } from '@/ui/theme';
import { Leading } from './Leading';

interface NavRowProps {
  icon: IconName;
  title: string;
  /**
   * Joined to the title for speech unless a11y is given: "Last seen" with "Managed in Privacy" is
   * spoken as "Last seen, Managed in Privacy".
   */
  value?: string;
  onPress: () => void;
  /** As soon as the finger touches. */
  onPressIn?: () => void;
  /**
   * Colours the tile and the title as a warning and drops the chevron.
   */
  danger?: boolean;
  /** Spoken in place of the title and the value. */
  a11y?: string;
}

/** A row that leads somewhere. */
export function NavRow({ icon, title, value, onPress, onPressIn, danger = false, a11y }: NavRowProps) {
  const styles = useSettingsStyles();
  const colors = useColors();
  return (
    <Pressable
      role="button"
      aria-label={a11y ?? (value ? `${title}, ${value}` : title)}
      onPressIn={onPressIn}
      onPress={() => {
        haptic.tick();
        onPress();
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Leading icon={icon} danger={danger} />
      <View style={styles.body}>
        <Text numberOfLines={1} style={[styles.title, danger && { color: colors.danger }]}>
          {title}
        </Text>
        {value && (
          <Text numberOfLines={2} style={styles.value}>
            {value}
          </Text>
        )}
      </View>
      {!danger && <Icon name="chevron-right" size={18} color={colors.textSubtle} />}
    </Pressable>
  );
}
