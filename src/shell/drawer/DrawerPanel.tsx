/*
 * Draws the drawer's content: the user's card, the menu sections, and signing out at the end. The
 * sections come from the drawer model and are cut down to screens the app has; the current path
 * decides which row is marked. Badge counts are fetched once in the panel and handed to the rows,
 * while each row does its own navigation.
 */
import { usePathname } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandLogo } from '@/art/BrandLogo';
import { useUnreadSuffix } from '@/chat/inbox/unreadMarks';
import { useSession } from '@/core/session/SessionProvider';
import { closeDrawerThen } from '@/nav/drawer';
import { hasScreen } from '@/nav/knownScreens';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { makeStyles } from '@/ui/theme';
import { DrawerRow, SectionTitle } from './DrawerRow';
import { activeKey, badgeText, DRAWER_SECTIONS, type DrawerItem } from './drawerModel';
import { FeedsSection } from './FeedsSection';
import { ThemeToggle } from './ThemeToggle';
import { type DrawerBadges, useDrawerBadges } from './useDrawerBadges';
import { useGoTo } from './useGoTo';
import { UserCard } from './UserCard';

interface MenuRowProps {
  item: DrawerItem;
  selected: boolean;
  counts: DrawerBadges;
}

function MenuRow({ item: { label, icon, href, badge }, selected, counts }: MenuRowProps) {
  const goTo = useGoTo();
  const unread = useUnreadSuffix();
  const count = badgeText(badge && counts[badge]);
  // The unread row speaks the suffix from the chat inbox, others their drawn badge: a label with
  // the badge '3' is read as the label followed by ', 3'. Without a badge only the label is
  // spoken.
  const spoken = badge === 'unread' ? unread : count && `, ${count}`;
  return (
    <DrawerRow icon={icon} label={label} selected={selected} badge={count} a11y={label + (spoken ?? '')} onPress={() => goTo(href)} />
  );
}

const Divider = () => <View style={useStyles().divider} />;

export function DrawerPanel({ open }: { open: boolean }) {
  const styles = useStyles();
  const counts = useDrawerBadges(open);
  const { bottom } = useSafeAreaInsets();
  const { me, signOut } = useSession();
  const active = activeKey(usePathname());
  // A section left without items goes altogether, with its divider and title. The theme toggle and
  // the feeds are drawn inside 'help' and 'discover', so they would go with those.
  const sections = DRAWER_SECTIONS.map((section) => ({
    ...section,
    items: section.items.filter(({ href }) => hasScreen(href)),
  })).filter(({ items }) => items.length > 0);

  const leave = async () => {
    haptic.tap();
    const sure = await sheet.confirm({
      title: 'Sign out?',
      message: 'You can sign back in any time with the same email.',
      confirmLabel: 'Sign out',
      destructive: true,
    });
    // Declining leaves the drawer open and the session as it was.
    if (!sure) return;
    haptic.thud();
    // Signing out is handed over as the step that follows closing, so the drawer isn't still open
    // over a screen that changes with the session.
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
      <DrawerRow icon="log-out" label="Sign out" role="button" onPress={() => void leave()} />
      <BrandLogo size={24} on="auto" style={styles.logo} />
    </ScrollView>
  );
}

/**
 * The divider's margins stand on their own, since the scroll view gives its content no padding at
 * the sides.
 */
const useStyles = makeStyles((c) => ({
  divider: { height: 1, marginVertical: 12, marginHorizontal: 16, backgroundColor: c.divider },
  logo: { alignSelf: 'flex-start', marginTop: 20, marginHorizontal: 18, opacity: 0.85 },
}));
