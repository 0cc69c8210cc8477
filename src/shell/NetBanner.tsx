import { useSyncExternalStore } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { useRecovery } from '@/core/rest/useRecovery';
import { useSession } from '@/core/session/SessionProvider';
import { makeStyles } from '@/ui/theme';
import { useToasts } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';

const TEXTS = { slow: 'Slow connection · showing saved', offline: 'Offline · showing saved' };

/** Tells a signed-in user that what they see is saved data. */
export function NetBanner() {
  const health = useSyncExternalStore(subscribeNetHealth, getNetHealth);
  const { session, refreshMe } = useSession();
  const shows = health !== 'ok' && session !== null;
  const { top } = useSafeAreaInsets();
  const styles = useStyles();
  // A toast has the same place and goes by itself. Hidden and not gone, or it would be read out again.
  const toasting = useToasts(({ list }) => list.length > 0);
  // Only an answer shows that it is over, and a screen that has all it needs asks for none.
  useRecovery(shows, refreshMe);
  if (!shows) return null;
  return (
    <View pointerEvents="none" style={[styles.place, { top: top + 4, opacity: toasting ? 0 : 1 }]}>
      <View style={styles.pill}>
        <Text style={styles.text} accessibilityLiveRegion="polite">
          {TEXTS[health]}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  pill: {
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: scheme === 'light' ? 'rgba(14,26,31,0.88)' : c.toastBg,
    ...(scheme !== 'light' && { borderWidth: 1, borderColor: c.borderStrong }),
  },
  text: { color: c.toastText, fontFamily: F.semi, fontSize: 12 },
}));
