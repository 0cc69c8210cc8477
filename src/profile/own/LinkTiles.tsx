/*
 * Draws a row of tiles that lead from the own profile to other screens. `TILES` holds what differs
 * between them, `LinkTiles` leaves out those whose route `hasScreen` doesn't know, and `LinkTile`
 * draws the rest and opens them on a press. A tile marked `unread` also gets a badge and a suffix
 * to its spoken label.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { UnreadBadge } from '@/chat/inbox/UnreadBadge';
import { useUnreadSuffix } from '@/chat/inbox/unreadMarks';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { pressHaptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { LINK_TINT, rmFor } from '../profilePalette';

interface Tile {
  icon: IconName;
  /**
   * Tied to the keys of `LINK_TINT`, so a colour that the palette lacks fails the type check.
   */
  tint: keyof typeof LINK_TINT;
  title: string;
  /**
   * The accessibility label, which can say more than the short title: `Plans` is spoken as `Plans
   * & tickets`.
   */
  spoken: string;
  /**
   * Also serves as the React key, so two tiles can't share a route.
   */
  route: string;
  /** Counts unread messages. */
  unread?: boolean;
}

/**
 * The order here is the order on screen. When a tile is filtered out, the others widen to fill the
 * row, as each has `flex: 1`.
 */
const TILES: readonly Tile[] = [
  { icon: 'chat', tint: 'blue', title: 'Messages', spoken: 'Messages & groups', route: '/friends', unread: true },
  { icon: 'ticket', tint: 'amber', title: 'Plans', spoken: 'Plans & tickets', route: '/events' },
  { icon: 'flame', tint: 'coral', title: 'Roast Match', spoken: 'Roast Match', route: '/radar' },
  { icon: 'mail', tint: 'violet', title: 'Requests', spoken: 'Friend requests', route: '/requests' },
];

/** From the own profile into other parts of the app. */
export const LinkTiles = () => (
  <View style={styles.row}>
    {TILES.filter(({ route }) => hasScreen(route)).map((tile) => (
      <LinkTile key={tile.route} tile={tile} />
    ))}
  </View>
);

/**
 * `memo` works here because the tiles come from a constant table and stay the same objects from
 * render to render.
 */
const LinkTile = memo(function LinkTile({ tile: { icon, tint, title, spoken, route, unread = false } }: { tile: Tile }) {
  const look = useStyles();
  // Runs for every tile, since a hook can't be called on a condition; only a tile with `unread`
  // uses the result.
  const suffix = useUnreadSuffix();
  const colors = LINK_TINT[tint];
  return (
    <Pressable
      role="button"
      accessibilityLabel={unread ? spoken + suffix : spoken}
      onPress={() => pressHaptic(() => pushOnce(route as Href))}
      style={({ pressed }) => [look.tile, pressed && look.pressed]}
    >
      <View style={[look.square, { backgroundColor: colors.bg }]}>
        <Icon name={icon} size={22} color={colors.tint} />
        {unread && <UnreadBadge inline style={look.badge} />}
      </View>
      <Text {...fitOne(0.8)} style={look.title}>
        {title}
      </Text>
    </Pressable>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });

/**
 * The badge is positioned absolutely, 6 above and 8 to the right of the icon's square, so its
 * appearance doesn't move the icon.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    tile: {
      flex: 1,
      minWidth: 0,
      minHeight: 86,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingHorizontal: 4,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: rm.line,
      borderRadius: 18,
      backgroundColor: rm.surface,
    },
    pressed: { opacity: 0.7, transform: [{ scale: 0.97 }] },
    square: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
    badge: { position: 'absolute', top: -6, right: -8 },
    title: { fontFamily: F.semi, fontSize: 12, textAlign: 'center', color: rm.text },
  };
});
