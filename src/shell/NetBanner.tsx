import { useSyncExternalStore } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { useRecovery } from '@/core/rest/useRecovery';
import { useSession } from '@/core/session/SessionProvider';
import { fitAll } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';

const TEXTS = { slow: 'Slow connection · showing saved', offline: 'Offline · showing saved' };

/** Along the lower edge, where screens keep their controls away from: it covers no name and no button. */
const LINE = 13;

/** Tells a signed-in user that what they see is saved data. */
export function NetBanner() {
  const health = useSyncExternalStore(subscribeNetHealth, getNetHealth);
  const { session, refreshMe } = useSession();
  const shows = health !== 'ok' && session !== null;
  const { bottom } = useSafeAreaInsets();
  const styles = useStyles();
  // Only an answer shows that it is over, and a screen that has all it needs asks for none.
  useRecovery(shows, refreshMe);
  if (!shows) return null;
  return (
    <View pointerEvents="none" style={[styles.line, { bottom: Math.max(0, bottom - LINE) }]}>
      <Text {...fitAll()} style={styles.text} accessibilityLiveRegion="polite">
        {TEXTS[health]}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: LINE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.orangeSoft,
  },
  text: { color: c.onOrangeSoft, fontFamily: F.bold, fontSize: 10, lineHeight: LINE },
}));
