/*
 * Shows the signed-in user's avatar and handle as two separate press targets. The avatar calls
 * onAvatar and leaves the editing to the parent, whereas the words beside it lead to the profile
 * settings. The user comes from the session, so the parent passes no profile. Touching the words
 * prepares the profile page on press-in, before the finished press pushes the route.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { useSession } from '@/core/session/SessionProvider';
import { prepareSettings } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { EditableAvatar } from '@/profile/photos/EditableAvatar';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/** Whose settings these are. */
export function OwnCard({ onAvatar }: { onAvatar: () => void }) {
  const shared = useSettingsStyles();
  const styles = useStyles();
  const { surface } = useColors();
  const { me } = useSession();
  const handle = `@${me?.username || 'roaster'}`;
  // The hook runs on each render, and its answer picks the animation: a plain fade when calm,
  // otherwise a fade with movement.
  const arrival = useCalm() ? FadeIn : FadeInUp;
  return (
    <Animated.View entering={arrival.duration(240)} style={[shared.card, layout.card]}>
      <EditableAvatar size={64} borderColor={surface} onPress={onAvatar} />
      <Pressable
        role="button"
        aria-label={`${handle}. Edit profile`}
        onPressIn={() => prepareSettings('profile')}
        onPress={() => {
          haptic.tick();
          pushOnce('/settings/profile');
        }}
        style={({ pressed }) => [layout.words, pressed && layout.pressed]}
      >
        <Text {...fitOne(0.7)} style={styles.name}>
          {handle}
        </Text>
        {me?.email && (
          <Text numberOfLines={1} style={shared.value}>
            {me.email}
          </Text>
        )}
        <View style={styles.pill}>
          <Text style={styles.pillText}>Edit profile</Text>
        </View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * `minWidth: 0` next to `flex: 1` lets the words shrink beside the avatar, so a long handle or
 * email is fitted or cut inside the card instead of running past its edge.
 */
const layout = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  pressed: { opacity: 0.7 },
});

const useStyles = makeStyles((c) => ({
  name: { fontFamily: F.display, fontSize: 20, color: c.text },
  pill: {
    alignSelf: 'flex-start',
    marginTop: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: radius.pill,
    backgroundColor: c.accentSoft,
  },
  pillText: { fontFamily: F.heavy, fontSize: 13, color: c.text },
}));
