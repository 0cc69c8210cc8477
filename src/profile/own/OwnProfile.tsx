/*
 * Loads the signed-in user's profile, weekly league and streak through useLoad and hands them to
 * RoastPage together with the owner's controls. The session's `me` gives the username that keys
 * the profile load, and its cover address is weighed against the loaded one. The photo editors are
 * hooks: their `open` functions go into the page as press handlers, while their `element`s are
 * rendered after it. Refreshing the page asks for all three loads and the session again.
 */
import type { Href } from 'expo-router';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconSettings, IconShare } from '@/art/icons';
import { hasBuzzPages } from '@/buzz/buzzLinks';
import { useLoad } from '@/core/cache/useLoad';
import { Engage } from '@/core/play/engage';
import type { Profile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { headerCoverUrl } from '@/core/session/ownProfile';
import { useSession } from '@/core/session/SessionProvider';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { useNavContent } from '@/nav/useNavContent';
import { useTabBarSpace } from '@/nav/useTabBarSpace';
import { FocusScreen } from '@/ui/activity';
import { C } from '@/ui/tokens';
import { BarButton } from '../BarButton';
import { EditableAvatar } from '../photos/EditableAvatar';
import { useAvatarEditor } from '../photos/useAvatarEditor';
import { useCoverEditor } from '../photos/useCoverEditor';
import { profileRingSize } from '../profileGeometry';
import { useRM } from '../profilePalette';
import { RoastPage } from '../RoastPage';
import { useReturn } from '@/ui/useReturn';
import { YourBuzzChips } from './BuzzChips';
import { CompleteDetailsCard } from './CompleteDetailsCard';
import { LinkTiles } from './LinkTiles';
import { OwnActions } from './OwnActions';
import { leagueNote } from './ownNotes';
import { ProfileFollowing } from './ProfileFollowing';
import { shareProfile } from './shareProfile';

const LEAGUE = '/league';
/**
 * Returns a handler instead of navigating, so that `open(LEAGUE)` can be given to a press prop and
 * the push waits for the press.
 */
const open = (path: string) => () => pushOnce(path as Href);

/**
 * An empty username is not sent to the API: the promise rejects with a 401 ApiError, as a refused
 * request would.
 */
const loadOwn = (username: string): Promise<Profile> =>
  username ? Api.user(username) : Promise.reject(new ApiError(401, 'Sign in to continue.'));

/** The tab of the signed-in user: their page as others see it, and what only they can do there. */
export function OwnProfile() {
  const { me, refreshMe } = useSession();
  const { bg } = useRM();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const barSpace = useTabBarSpace();
  // Falls back to an empty string, so that the hooks below run in the same order with or without a
  // session.
  const username = me?.username ?? '';

  // The key carries the username, so another account asks for another entry. The league and the
  // streak have fixed keys.
  const profile = useLoad(`user:${username}`, () => loadOwn(username));
  const league = useLoad('engage:league', Engage.league);
  const streak = useLoad('engage:streak', Engage.streak);
  useNavContent('profile', profile.data !== undefined);
  useReturn(() => void profile.silent());

  const loaded = profile.data;
  // A cover saved on this phone shows before the profile has caught up.
  const cover = headerCoverUrl(loaded?.cover_url, me?.cover_url);
  // Copies the profile when its cover differs from the chosen one, because the loaded object
  // belongs to useLoad and is left unchanged. With equal covers the same object goes on.
  const shown = loaded && loaded.cover_url !== cover ? { ...loaded, cover_url: cover } : loaded;

  // The profile and the session each hold a cover address and headerCoverUrl gets both, so both
  // are fetched again after a save.
  const coverSaved = () => Promise.all([profile.refresh(), refreshMe()]);
  const avatarEditor = useAvatarEditor();
  const coverEditor = useCoverEditor(!!(loaded?.cover_url || me?.cover_url), coverSaved);
  const share = () => void shareProfile(username);

  // An error goes to the page just while no profile is loaded, so a failed refresh does not
  // replace what is on show. The league and settings handlers depend on hasScreen, which keeps
  // routes this build does not know out of reach.
  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <RoastPage
        tab="profile"
        own
        username={username || null}
        profile={shown}
        profileError={loaded ? null : profile.error}
        onRetry={() => void profile.reload()}
        onRefresh={() => Promise.all([profile.refresh(), league.refresh(), streak.refresh(), refreshMe()])}
        avatar={<EditableAvatar size={profileRingSize(width) - 14} borderColor={bg} onPress={avatarEditor.open} />}
        actions={<OwnActions username={username} />}
        extras={
          <View style={styles.extras}>
            <CompleteDetailsCard me={me} />
            <LinkTiles />
            {hasBuzzPages() && (
              <>
                <ProfileFollowing />
                <YourBuzzChips />
              </>
            )}
          </View>
        }
        topRight={
          <>
            <BarButton label="Share profile" onPress={share}>
              <IconShare size={18} color={C.white} />
            </BarButton>
            {hasScreen('/settings') && (
              <BarButton label="Settings & privacy" onPress={open('/settings')}>
                <IconSettings size={20} color={C.white} />
              </BarButton>
            )}
          </>
        }
        onLeague={hasScreen(LEAGUE) ? open(LEAGUE) : undefined}
        leagueNote={leagueNote(league.data, streak.data)}
        onCompose={open('/compose')}
        bottomPad={barSpace - bottom}
        onEditCover={coverEditor.open}
        onCoverSaved={() => void coverSaved()}
      />
      {avatarEditor.element}
      {coverEditor.element}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ extras: { gap: 12 } });
