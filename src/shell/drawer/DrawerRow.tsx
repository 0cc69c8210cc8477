/*
 * Draws one pressable line of the drawer and the small heading above a group of lines. The caller
 * decides what is selected and what a press does; the row keeps no state of its own and turns
 * these props into colours, icon weight and font. Colours that depend on selection come from
 * drawerPalette for the current scheme, while sizes and fonts come from the themed styles at the
 * end.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { drawerPalette } from './drawerModel';

interface DrawerRowProps {
  icon: IconName;
  label: string;
  selected?: boolean;
  a11y?: string;
  /**
   * The icon's column stays 24 wide whatever is passed, so FeedsSection's 22-point icons still
   * leave the labels in line.
   */
  iconSize?: number;
  role?: 'link' | 'button';
  /**
   * null or undefined draws no bubble. The text isn't added to a11y, so a caller who wants the
   * count read out puts it there.
   */
  badge?: string | null;
  onPress: () => void;
}

export function DrawerRow({ icon, label, selected = false, a11y = label, iconSize = 24, role = 'link', badge, onPress }: DrawerRowProps) {
  const styles = useStyles();
  const palette = drawerPalette(useTheme().scheme);
  // One colour for both icon and label. In the background below, selection also wins over a press:
  // a selected row keeps activeBg while held.
  const color = selected ? palette.activeText : palette.text;
  return (
    <Pressable
      role={role}
      aria-label={a11y}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, (selected || pressed) && { backgroundColor: selected ? palette.activeBg : palette.pressed }]}
    >
      <View style={styles.icon}>
        <Icon name={icon} size={iconSize} color={color} weight={selected ? 'fill' : 'regular'} />
      </View>
      <Text numberOfLines={1} style={[styles.rowLabel, { color }, selected && { fontFamily: F.heavy }]}>
        {label}
      </Text>
      {badge && (
        <View style={[styles.badge, { backgroundColor: palette.badgeBg }]}>
          <Text style={[styles.badgeText, { color: palette.badgeText }]}>{badge}</Text>
        </View>
      )}
    </Pressable>
  );
}

export function SectionTitle({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <Text role="heading" style={styles.title}>
      {children}
    </Text>
  );
}

/**
 * The badge is 22 high with a radius of 11, so at its minimum width of 22 it is a circle, and
 * longer text such as 99+ stretches it into a pill.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 48,
    marginHorizontal: 8,
    paddingHorizontal: 10,
    borderRadius: radius.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  icon: { width: 24, alignItems: 'center' },
  rowLabel: { flex: 1, fontFamily: F.bold, fontSize: 16 },
  badge: { minWidth: 22, paddingHorizontal: 6, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  badgeText: { fontFamily: F.heavy, fontSize: 12 },
  title: { marginHorizontal: 16, marginBottom: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: c.textMuted },
}));
