/*
 * Draws the side menu: the user's card, sections of links, the feeds and the theme choice, with
 * sign-out at the end. `DrawerPanel` drops links without a known screen, finds the active one from
 * the path and passes badge counts down to the rows. Menu links and the profile go through
 * `useGoTo`, which either closes the drawer first or pushes at once; feeds and sign-out wait for
 * the close themselves. The feed selection and the theme mode are shared state from outside, while
 * the expanded topic list is local to the feeds.
 */
import { usePathname, useRouter, type Href } from 'expo-router';
import { useState, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandLogo } from '@/art/BrandLogo';
import { Icon, type IconName } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import { useSession } from '@/core/session/SessionProvider';
import { feedSelectionKey, selectFeed, useFeedState } from '@/home/feedState';
import { FIXED_FEEDS, TOPIC_FEEDS, type FeedRow as Feed } from '@/home/feedTabs';
import { topicFor } from '@/home/roastTopics';
import { useUnreadSuffix } from '@/chat/unreadMarks';
import { closeDrawer, closeDrawerThen } from '@/nav/drawer';
import { hasScreen } from '@/nav/knownScreens';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/haptic';
import { sheet } from '@/ui/sheet';
import { makeStyles, THEME_LABEL, useTheme, useThemePref, type ThemeMode } from '@/ui/theme';
import { F, levelFor, radius } from '@/ui/tokens';
import { activeKey, badgeText, DRAWER_SECTIONS, DRAWER_TOPICS_HREF, drawerPalette, TOPICS_PREVIEW, type DrawerItem } from './drawerModel';
import { type DrawerBadges, useDrawerBadges } from './useDrawerBadges';

/** A tab is reached once the drawer has closed; any other screen opens over it at once. */
function useGoTo() {
  const router = useRouter();
  return (href: string) => {
    haptic.tap();
    // '/(tabs)/profile', for example, navigates in the callback after the close. A path outside
    // the tabs skips this line and is pushed below, so going back returns to the screen beneath.
    if (href.startsWith('/(tabs)')) return closeDrawerThen(() => router.navigate(href as Href));
    closeDrawer();
    router.push(href as Href);
  };
}

/**
 * The look and the spoken text of one row. Links, feeds and sign-out all use it, so a change here
 * reaches all three.
 */
interface RowProps {
  icon: IconName;
  label: string;
  selected?: boolean;
  /**
   * Replaces everything inside the row for a screen reader, the badge included. A caller that
   * shows a badge must therefore put its count in here too.
   */
  a11y?: string;
  iconSize?: number;
  role?: 'link' | 'button';
  /**
   * Finished text rather than a number; null or undefined draws no badge.
   */
  badge?: string | null;
  onPress: () => void;
}

/**
 * Selection wins over pressing: a selected row keeps `activeBg` under the finger, and an
 * unselected one turns to `pressed` while held. The filled icon and the heavier font mark the
 * selection as well, so it doesn't hang on colour alone.
 */
function Row({ icon, label, selected = false, a11y = label, iconSize = 24, role = 'link', badge, onPress }: RowProps) {
  const styles = useStyles();
  const palette = drawerPalette(useTheme().scheme);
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

interface MenuRowProps {
  item: DrawerItem;
  selected: boolean;
  /**
   * Fetched once in `DrawerPanel` and shared, so the rows don't each ask for counts.
   */
  counts: DrawerBadges;
}

function MenuRow({ item: { label, icon, href, badge }, selected, counts }: MenuRowProps) {
  const goTo = useGoTo();
  const unread = useUnreadSuffix();
  // An item without a `badge` key passes undefined on; otherwise the key picks its number out of
  // `counts`.
  const count = badgeText(badge && counts[badge]);
  // A count of '3' on a row labelled 'Games' is spoken as 'Games, 3'. The unread item takes its
  // suffix from `useUnreadSuffix` instead, and where there is no suffix the `??` below adds
  // nothing to the label.
  const spoken = badge === 'unread' ? unread : count && `, ${count}`;
  return (
    <Row icon={icon} label={label} selected={selected} badge={count} a11y={label + (spoken ?? '')} onPress={() => goTo(href)} />
  );
}

/**
 * Still draws without a loaded `me`: the name becomes 'roaster', with 0 XP and a streak of 0. The
 * bar clamps the progress to between 0 and 1 before making it a percentage, so 0.456 fills 46% and
 * 1.2 fills 100% rather than running past the end.
 */
function UserCard() {
  const styles = useStyles();
  const goTo = useGoTo();
  const { me } = useSession();
  // `||` rather than `??`, so that an empty username falls back too.
  const name = me?.username || 'roaster';
  const xp = me?.xp ?? 0;
  // The level number, the bar and the XP still to go all come from this one result, so they can't
  // disagree with each other.
  const level = levelFor(xp);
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
        <View style={[styles.barFill, { width: `${Math.round(100 * Math.min(1, Math.max(0, level.progress)))}%` }]} />
      </View>
      <Pressable role="link" onPress={openProfile} hitSlop={14}>
        <Text style={styles.link}>View profile</Text>
      </Pressable>
    </View>
  );
}

/**
 * Lists the fixed feeds first, then the topics from the user's tags, then other topics up to a
 * preview. Each topic feed is either pinned or in the rest, never both, which keeps the row keys
 * of the two groups apart.
 */
function FeedsSection({ tags }: { tags: readonly string[] }) {
  const styles = useStyles();
  const router = useRouter();
  const goTo = useGoTo();
  // Compared with each feed's `key`, both to mark its row and to keep the selected topic visible
  // in the short list.
  const selectedKey = useFeedState(feedSelectionKey);
  const [expanded, setExpanded] = useState(false);

  // Follows the order of the user's tags, not that of `TOPIC_FEEDS`. A tag that is no known topic,
  // or has no feed, ends in the empty array, which `flatMap` drops.
  const pinned = tags.flatMap((tag) => (topicFor(tag) && TOPIC_FEEDS.find(({ topic }) => topic === tag)) || []);
  // `includes` compares by identity, which works because `pinned` holds the very objects found in
  // `TOPIC_FEEDS`; copies would show up twice.
  const rest = TOPIC_FEEDS.filter((feed) => !pinned.includes(feed));
  // Somebody with pinned topics sees no preview of the others, as their own already fill the list.
  const preview = pinned.length ? 0 : TOPICS_PREVIEW;
  // The selected topic stays in the short list wherever it stands, so the current feed always has
  // a row. With a preview of 3, ten topics in the rest and the seventh selected, four are shown
  // and six are hidden.
  const shown = expanded ? rest : rest.filter(({ key }, index) => index < preview || key === selectedKey);
  // Falls to 0 once expanded, which is why the button below also checks `expanded`: otherwise
  // 'Show fewer' would vanish as soon as it was needed.
  const hidden = rest.length - shown.length;

  // Both steps wait for the drawer to close, and the move to the home path comes before the
  // selection. `useGoTo` isn't used because a feed is shared state and not an address of its own.
  const open = ({ filter, topic }: Feed) => {
    haptic.tap();
    closeDrawerThen(() => {
      router.navigate('/');
      selectFeed(filter, topic, true);
    });
  };
  return (
    <>
      <SectionTitle>FEEDS</SectionTitle>
      {[...FIXED_FEEDS, ...pinned, ...shown].map((feed) => (
        <Row
          key={feed.key}
          icon={feed.icon}
          iconSize={22}
          label={feed.label}
          a11y={`${feed.label} feed`}
          selected={feed.key === selectedKey}
          onPress={() => open(feed)}
        />
      ))}
      <View style={styles.links}>
        {(hidden > 0 || expanded) && (
          <TextButton
            label={expanded ? 'Show fewer' : `Show all topics (${hidden})`}
            a11y={expanded ? 'Show fewer topics' : `Show all topics, ${hidden} more`}
            onPress={() => {
              haptic.tick();
              setExpanded(!expanded);
            }}
          />
        )}
        <TextButton label="Edit topics" a11y="Edit your topics" onPress={() => goTo(DRAWER_TOPICS_HREF)} />
      </View>
    </>
  );
}

/**
 * `label` is what is seen and `a11y` what is spoken, so 'Show fewer' can be read out as 'Show
 * fewer topics'.
 */
function TextButton({ label, a11y, onPress }: { label: string; a11y: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Pressable role="button" aria-label={a11y} onPress={onPress} style={styles.textButton}>
      <Text style={styles.link}>{label}</Text>
    </Pressable>
  );
}

/**
 * The order here is the order of the buttons from left to right, and `mode` doubles as the key of
 * each.
 */
const THEMES: readonly { mode: ThemeMode; icon: IconName }[] = [
  { mode: 'system', icon: 'device' },
  { mode: 'light', icon: 'sun' },
  { mode: 'dark', icon: 'moon' },
  { mode: 'night', icon: 'sparkle' },
];

/**
 * Behaves as one radio group: `mode` in the preference store is the single source, so exactly the
 * button that equals it is checked.
 */
function ThemeToggle() {
  const styles = useStyles();
  const { colors } = useTheme();
  const current = useThemePref((pref) => pref.mode);
  return (
    <View role="radiogroup" aria-label="Theme" style={styles.themes}>
      {THEMES.map(({ mode, icon }) => {
        const selected = mode === current;
        // Just the visible word is shortened to 'Auto', for a quarter of a row is narrow; the
        // spoken name still comes from `THEME_LABEL`.
        const label = mode === 'system' ? 'Auto' : THEME_LABEL[mode];
        return (
          <Pressable
            key={mode}
            role="radio"
            aria-checked={selected}
            aria-label={`${THEME_LABEL[mode]} theme`}
            style={[styles.theme, selected && styles.themeOn]}
            onPress={() => {
              // Tapping the chosen theme again gives no tick and writes nothing.
              if (selected) return;
              haptic.tick();
              // Reads the store directly at the time of the tap, as the handler needs the setter
              // and no subscription to it.
              useThemePref.getState().setMode(mode);
            }}
          >
            <Icon name={icon} size={18} color={selected ? colors.text : colors.textMuted} />
            <Text numberOfLines={1} style={[styles.themeLabel, selected && { color: colors.text }]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

function SectionTitle({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return (
    <Text role="heading" style={styles.title}>
      {children}
    </Text>
  );
}

const Divider = () => <View style={useStyles().divider} />;

/**
 * Mounts the feeds under the 'discover' section and the theme choice under 'help'. Renaming either
 * key in the drawer model would make its extra part disappear without an error.
 */
export function DrawerPanel({ open }: { open: boolean }) {
  const styles = useStyles();
  // Takes `open`, so the hook knows whether the drawer is showing.
  const counts = useDrawerBadges(open);
  const { bottom } = useSafeAreaInsets();
  const { me, signOut } = useSession();
  const active = activeKey(usePathname());
  // Links are filtered before sections, so a section whose last link goes also loses its title and
  // divider, along with the part that hangs on its key.
  const sections = DRAWER_SECTIONS.map((section) => ({
    ...section,
    items: section.items.filter(({ href }) => hasScreen(href)),
  })).filter(({ items }) => items.length > 0);

  // Asks first and acts only on a yes. The thud comes after the question, so a cancelled sign-out
  // gives just the light tap.
  const leave = async () => {
    haptic.tap();
    const sure = await sheet.confirm({
      title: 'Sign out?',
      message: 'You can sign back in any time with the same email.',
      confirmLabel: 'Sign out',
      destructive: true,
    });
    if (!sure) return;
    haptic.thud();
    // Signing out waits until the drawer has closed, so the session doesn't change under a menu
    // that is still open.
    closeDrawerThen(() => void signOut());
  };
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom + 24 }}
    >
      <UserCard />
      {sections.map(({ key, title, items }) => (
        <View key={key}>
          <Divider />
          <SectionTitle>{title}</SectionTitle>
          {key === 'help' && <ThemeToggle />}
          {items.map((item) => (
            <MenuRow key={item.key} item={item} selected={item.key === active} counts={counts} />
          ))}
          {key === 'discover' && (
            <>
              <Divider />
              <FeedsSection tags={me?.roast_tags ?? []} />
            </>
          )}
        </View>
      ))}
      <Divider />
      <Row icon="log-out" label="Sign out" role="button" onPress={() => void leave()} />
      <BrandLogo size={24} on="auto" style={styles.logo} />
    </ScrollView>
  );
}

/**
 * Holds sizes and theme colours; colours that depend on selection come from the palette and are
 * added inline. The `icon` column is 24 wide for every row, so labels line up although feed icons
 * are only 22.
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
  title: { marginHorizontal: 16, marginBottom: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: c.textMuted },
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
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginHorizontal: 18 },
  textButton: { minHeight: 44, justifyContent: 'center' },
  divider: { height: 1, marginVertical: 12, marginHorizontal: 16, backgroundColor: c.divider },
  themes: {
    flexDirection: 'row',
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 3,
    borderRadius: radius.sm,
    backgroundColor: c.surface2,
  },
  theme: { flex: 1, minHeight: 48, borderRadius: 10, alignItems: 'center', justifyContent: 'center', gap: 2 },
  themeOn: { backgroundColor: c.elevated },
  themeLabel: { fontFamily: F.bold, fontSize: 11, color: c.textMuted },
  logo: { alignSelf: 'flex-start', marginTop: 20, marginHorizontal: 18, opacity: 0.85 },
}));
