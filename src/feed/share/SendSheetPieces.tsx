/*
 * Draws the two touchable pieces of a share sheet: a round button with its label below, and a
 * friend's avatar that works as a checkbox. Neither keeps state: whether a friend is chosen comes
 * in as a prop, and a press goes back out through a callback. Both take their looks from the one
 * style hook at the bottom.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon, type IconName } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import type { PostSendTarget } from '@/core/posts/shareRules';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';

interface QuickProps {
  icon?: IconName;
  /**
   * Wins over `icon` when both are given, and is drawn without the text colour that the icon gets.
   */
  emoji?: string;
  label: string;
  onPress: () => void;
  /**
   * Replaces the disc's background; when left out, the disc keeps `surface2` from the theme.
   */
  tint?: string;
}

/** A way out of the app. */
export function Quick({ icon, emoji, label, onPress, tint }: QuickProps) {
  const styles = useStyles();
  const { text } = useColors();
  return (
    <PressScale aria-label={label} onPress={onPress} style={styles.quick}>
      <View style={[styles.disc, tint !== undefined && { backgroundColor: tint }]}>
        {emoji ? <UIGlyph e={emoji} size={22} /> : <Icon name={icon} size={20} color={text} />}
      </View>
      <Text {...dense} numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </PressScale>
  );
}

interface CellProps {
  f: PostSendTarget;
  on: boolean;
  /**
   * Receives the id, so a list can hand the same function to all cells and `memo` can skip those
   * whose props stayed the same.
   */
  onToggle: (id: string) => void;
}

/** One friend, chosen or not. */
export const Cell = memo(function Cell({ f, on, onToggle }: CellProps) {
  const styles = useStyles();
  const { white } = useColors();
  return (
    <Pressable
      role="checkbox"
      aria-checked={on}
      aria-label={`@${f.username}`}
      onPress={() => onToggle(f.id)}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      <View style={[styles.ring, on && styles.ringOn]}>
        <Avatar seed={f.username} url={f.avatarUrl} size={56} />
        {on && (
          <Animated.View entering={FadeIn.duration(120)} style={styles.badge}>
            <Icon name="check" size={13} color={white} />
          </Animated.View>
        )}
      </View>
      <Text {...dense} numberOfLines={1} style={[styles.name, on && styles.nameOn]}>
        {f.username}
      </Text>
    </Pressable>
  );
});

/**
 * An unchosen ring keeps its 2 point border, only transparent, so choosing a friend does not
 * resize the frame. The radius follows from the avatar: 56 + 2 × 3 padding + 2 × 2 border = 66,
 * and half of that is 33. Another avatar size needs another radius.
 */
const useStyles = makeStyles((c) => ({
  quick: { flex: 1, alignItems: 'center', gap: 6 },
  disc: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.border,
    backgroundColor: c.surface2,
  },
  label: { ...typo.caption, color: c.textMuted },
  cell: { flex: 1, alignItems: 'center', gap: 4, paddingBottom: 12 },
  pressed: { opacity: 0.7 },
  ring: { padding: 3, borderWidth: 2, borderRadius: 33, borderColor: 'transparent' },
  ringOn: { borderColor: c.green },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: c.elevated,
    backgroundColor: c.green,
  },
  name: { ...typo.caption, maxWidth: 76, color: c.textMuted },
  nameOn: { ...typo.captionStrong, color: c.text },
}));
