/*
 * Draws one event as a small card: when it starts, its title, and where it is held. The start time
 * is compared with the server's clock to choose between "Live now" and a date, and the event's
 * path decides whether the card can be pressed at all. A press asks for the event's data and then
 * opens its screen.
 */
import type { Href } from 'expo-router';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { serverNow } from '@/core/serverClock';
import type { Plan } from '@/events/plan';
import { hasScreen } from '@/nav/knownScreens';
import { prefetchEvent } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';
import { eventPath } from '../../live/livePaths';
import { startText } from './relatedEvents';

/** A meet-up in a few words. */
export function EventCard({ p: { id, title, starts_at, is_online, venue_name, city } }: { p: Plan }) {
  const styles = useStyles();
  // A start that can't be parsed gives NaN, and no comparison with NaN is true, so such a card
  // keeps the clock icon.
  const live = Date.parse(starts_at) <= serverNow();
  // The spoken label uses this text even when the card itself reads "Live now".
  const starts = startText(starts_at);
  const path = eventPath(id);
  // Without a screen for the path the card is disabled and announced as plain text, so nobody is
  // offered a button that leads nowhere.
  const opens = hasScreen(path);
  // Empty parts of the place are dropped before joining, so a missing venue with the city Pune
  // reads "Pune", without a stray comma.
  return (
    <PressScale
      accessible
      accessibilityRole={opens ? 'button' : 'text'}
      aria-label={`${title}, ${starts}`}
      disabled={!opens}
      onPress={() => {
        // Called ahead of the navigation, so that the request need not wait for the new screen.
        prefetchEvent(id);
        pushOnce(path as Href);
      }}
      style={styles.card}
    >
      <View style={styles.when}>
        <View style={styles.tile}>
          <BuzzIcon name={live ? 'live' : 'clock'} size={16} color={ORANGE} />
        </View>
        <Text {...fitOne(0.8)} style={styles.start}>
          {live ? 'Live now' : starts}
        </Text>
      </View>
      <Text {...dense} numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text {...dense} numberOfLines={1} style={styles.place}>
        {is_online ? 'Online' : [venue_name, city].filter(Boolean).join(', ')}
      </Text>
    </PressScale>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { line, hotInk } = buzzWarm(scheme, c);
  return {
    card: { width: 210, minHeight: 112, gap: 4, padding: 12, borderWidth: 1, borderRadius: radius.md, borderColor: line, backgroundColor: c.surface },
    when: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2 },
    tile: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: 'rgba(255,138,0,0.12)' },
    start: { flex: 1, fontFamily: F.heavy, fontSize: 12.5, color: hotInk },
    title: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: c.text },
    place: { ...typo.caption, color: c.textMuted },
  };
});
