/*
 * Lays out the top of a profile: the cover first, then a padded body with the picture and names, a
 * middle part, and whatever the caller passes as extras. The middle part hangs on two props: a
 * profile gives the cards, an error without a profile gives the error card, and neither gives the
 * skeleton. Profile, scroll position and handlers all come in from the caller and are handed down
 * to the sections.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import type { Profile } from '@/core/records/profile';
import { makeStyles, useTheme } from '@/ui/theme';
import { sharedInterests } from '../other/otherProfile';
import { profileRingSize, TAB_H } from '../profileGeometry';
import { rmFor } from '../profilePalette';
import { Bio } from './Bio';
import { HeaderError, HeaderSkeleton } from './HeaderRest';
import { Identity } from './Identity';
import { Interests } from './Interests';
import { LeagueCard } from './LeagueCard';
import { ProfileCover, PULL_ROOM } from './ProfileCover';
import { StatsCard } from './StatsCard';
import { Whereabouts } from './Whereabouts';
import { YouBoth } from './YouBoth';

interface HeaderProps {
  /** Missing while it loads, and when it failed. */
  p: Profile | undefined;
  own: boolean;
  bannerH: number;
  scrollY: SharedValue<number>;
  avatar: ReactNode;
  actions?: ReactNode;
  extras?: ReactNode;
  onFriends: () => void;
  onLeague?: () => void;
  error?: string | null;
  onRetry?: () => void;
  leagueNote?: string;
  onEditCover?: () => void;
  onCoverSaved?: () => void;
  /** The reader's own interests. */
  myTags: readonly string[];
}

/** Everything about somebody that stands above their posts. */
export function Header(props: HeaderProps) {
  // A missing error becomes null here, because the tests below compare with null and would take
  // undefined for a failure. A profile wins over an error: with both set, the cards stay on
  // screen.
  const { p, own, bannerH, scrollY, avatar, extras, error = null, onRetry, onEditCover, onCoverSaved } = props;
  const styles = useStyles();
  const { width } = useWindowDimensions();
  return (
    <View style={styles.page}>
      <View style={styles.above} />
      <ProfileCover p={p} own={own} height={bannerH} scrollY={scrollY} onEdit={onEditCover} onSaved={onCoverSaved} />
      <View style={styles.body}>
        <Identity p={p} own={own} failed={error !== null} ring={profileRingSize(width)} avatar={avatar} />
        {p ? <Cards {...props} p={p} /> : error !== null ? <HeaderError error={error} onRetry={onRetry} /> : <HeaderSkeleton />}
        {extras}
      </View>
      <View style={styles.tabs} />
    </View>
  );
}

/**
 * Needs a loaded profile, so Header passes p after the spread props, where the narrowed value
 * replaces the optional one. YouBoth gets no friends handler when the list is closed to the
 * reader; StatsCard gets it either way.
 */
function Cards({ p, own, actions, onFriends, onLeague, leagueNote, myTags }: HeaderProps & { p: Profile }) {
  const { isDark } = useTheme();
  return (
    <>
      <Bio p={p} own={own} />
      <Whereabouts p={p} />
      {actions}
      {!own && (
        <YouBoth
          m={p.mutuals}
          shared={sharedInterests(myTags, p.roast_tags)}
          onFriends={p.canSeeFriends ? onFriends : undefined}
          tone={isDark ? 'dark' : 'light'}
        />
      )}
      <StatsCard p={p} onFriends={onFriends} />
      <Interests tags={p.roast_tags} own={own} />
      <LeagueCard p={p} own={own} note={leagueNote} onPress={onLeague} />
    </>
  );
}

const useStyles = makeStyles((_, scheme) => {
  // The above block ends where the page begins, so a pull-down uncovers the page colour. The tabs
  // block is an empty strip that keeps TAB_H free at the end.
  const { bg } = rmFor(scheme);
  return {
    page: { backgroundColor: bg },
    above: { position: 'absolute', top: -PULL_ROOM, right: 0, left: 0, height: PULL_ROOM, backgroundColor: bg },
    body: { gap: 14, paddingHorizontal: 16 },
    tabs: { height: TAB_H, marginTop: 12 },
  };
});
