/*
 * Shows the profile that the route names, be it somebody else's or the reader's own. `useLoad`
 * fetches the record, `useFriendship` works on that same result and returns the friendship with
 * the actions that change it, and `RoastPage` gets all of it for display. Reloading after a change
 * runs through `silent`, which the buttons and the menu receive as their callback.
 */
import { useLocalSearchParams } from 'expo-router';
import { useWindowDimensions } from 'react-native';
import { Icon } from '@/art/Icon';
import { useLoad } from '@/core/cache/useLoad';
import { loadProfile } from '@/core/session/warmUp';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { C } from '@/ui/tokens';
import { BarButton } from '../BarButton';
import { useFriendship } from '../friends/useFriendship';
import { OwnActions } from '../own/OwnActions';
import { PersonActions } from './PersonActions';
import { profileRingSize } from '../profileGeometry';
import { openProfileMenu } from './profileMenu';
import { useRM } from '../profilePalette';
import { RoastPage } from '../RoastPage';
import { useReturn } from '@/ui/useReturn';

/** Anybody's profile. */
export function UserProfile() {
  const { username: asked } = useLocalSearchParams<{ username: string }>();
  const { bg } = useRM();
  const { width } = useWindowDimensions();
  // The key is built from the name in the route, not from the record, so it stays the same when
  // the record brings a newer name.
  const loaded = useLoad(`user:${asked}`, () => loadProfile(asked));
  const { data: profile, error, reload, refresh, silent } = loaded;
  // An older link names them as they were called then.
  const username = profile?.username || asked;
  const { friendship, outOfReach, busy, hi, dropFriendship } = useFriendship(loaded);
  useNavContent('profile', profile !== undefined);
  useReturn(() => void silent());
  // Stays false until a record with `me` set to true has arrived.
  const own = profile?.me === true;
  // Lays the friendship from `useFriendship` over the loaded record, so the buttons and the menu
  // agree on one state. It is empty for the own profile and before anything is loaded, which also
  // removes the menu button and the greeting.
  const other = profile && !own ? { ...profile, friendship } : null;

  return (
    <FocusScreen style={{ backgroundColor: bg }}>
      <RoastPage
        username={username}
        own={own}
        profile={other ?? profile}
        profileError={profile ? null : error}
        onRetry={() => void reload()}
        onRefresh={refresh}
        avatar={<Avatar seed={username} url={profile?.avatar_url} size={profileRingSize(width) - 14} />}
        actions={
          other ? (
            !outOfReach && <PersonActions person={other} busy={busy} onHi={hi} onDrop={dropFriendship} onChanged={silent} />
          ) : (
            <OwnActions username={username} />
          )
        }
        topRight={
          other && (
            <BarButton label={`More about @${username}`} onPress={() => openProfileMenu(other, friendship === 'blocked', silent)}>
              <Icon name="more" size={20} color={C.white} />
            </BarButton>
          )
        }
        onSayHi={friendship === 'none' && other && !outOfReach ? () => void hi() : undefined}
      />
    </FocusScreen>
  );
}
