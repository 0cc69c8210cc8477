/*
 * Heads the drawer with the signed-in user's avatar, name, level, XP and streak, and a bar towards
 * the next level. Everything is derived from the session's me on each render, with a fallback for
 * each value so that the card also draws while me is absent. The avatar and the link at the bottom
 * share one way to the profile, and the close button shuts the drawer without going anywhere.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import { clamp } from '@/core/clamp';
import { useSession } from '@/core/session/SessionProvider';
import { closeDrawer } from '@/nav/drawer';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, levelFor } from '@/ui/tokens';
import { useGoTo } from './useGoTo';

/** Who is signed in, and how far they have come. */
export function UserCard() {
  const styles = useStyles();
  const goTo = useGoTo();
  const { me } = useSession();
  // Uses || so that an empty username also falls back. The avatar's seed has a fallback of its
  // own, 'you', so changing this word doesn't change the picture.
  const name = me?.username || 'roaster';
  const xp = me?.xp ?? 0;
  // Feeds the label, the spoken text and the bar. At level 4 the bar is read as the XP left to
  // level 5, and a progress of 0.456 fills 46% of it; clamp keeps a value out of range from giving
  // an impossible width.
  const level = levelFor(xp);
  // The '/(tabs)' prefix matters: it makes goTo close the drawer first and then navigate, instead
  // of pushing a screen over it.
  const openProfile = () => goTo('/(tabs)/profile');
  return (
    <View style={styles.card}>
      <View style={styles.cardTop}>
        <Pressable role="link" aria-label={`Your profile, @${name}, level ${level.level}`} onPress={openProfile}>
          <Avatar size={56} seed={me?.username || 'you'} url={me?.avatar_url} />
        </Pressable>
        <Pressable role="button" aria-label="Close menu" style={styles.close} onPress={closeDrawer}>
          <Icon name="close" size={22} />
        </Pressable>
      </View>
      <Text {...fitOne(0.7)} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={1} style={styles.handle}>
        @{name}
      </Text>
      <View style={styles.stats}>
        <Text style={styles.stat}>LVL {level.level}</Text>
        <Text style={styles.stat}>{xp} XP</Text>
        <View style={styles.streak}>
          <QZIcon name="flame" size={15} />
          <Text style={styles.stat}>{me?.streak_count ?? 0} streak</Text>
        </View>
      </View>
      <View style={styles.bar} accessible aria-label={`${level.toNext} XP to level ${level.level + 1}`}>
        <View style={[styles.barFill, { width: `${Math.round(100 * clamp(level.progress))}%` }]} />
      </View>
      <Pressable role="link" onPress={openProfile} hitSlop={14}>
        <Text style={styles.link}>View profile</Text>
      </Pressable>
    </View>
  );
}

/**
 * The bar hides its overflow, so the fill stays inside the rounded ends even when it is very
 * narrow.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 16, gap: 4 },
  cardTop: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  close: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.surface2,
  },
  name: { marginTop: 8, fontFamily: F.display, fontSize: 22, color: c.text },
  handle: { fontFamily: F.semi, fontSize: 14, color: c.textMuted },
  stats: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  stat: { fontFamily: F.heavy, fontSize: 13, color: c.text },
  streak: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  bar: { height: 6, borderRadius: 3, marginVertical: 8, backgroundColor: c.surface2, overflow: 'hidden' },
  barFill: { height: 6, borderRadius: 3, backgroundColor: c.primary },
  link: { fontFamily: F.bold, fontSize: 14, color: c.link },
}));
