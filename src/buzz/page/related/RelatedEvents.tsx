/*
 * Shows a rail of event cards once the screen has settled, and nothing at all when there are none.
 * The outer component only waits; the inner one loads through the cache and draws.
 */
import { useEffect, useState } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLoad } from '@/core/cache/useLoad';
import { afterSettle } from '@/nav/afterSettle';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { EntitySectionHead } from '../sections/EntitySectionHead';
import { EventCard } from './EventCard';
import { loadRelatedEvents, type Topic } from './relatedEvents';

const arriving = FadeIn.duration(220);

/** At the foot of a Buzz page: where its fans may meet. It loads when the screen has come to rest. */
export function RelatedEvents({ e }: { e: Topic }) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const settling = afterSettle(() => setReady(true));
    // Leaving early cancels the wait, so no state is set on a component that is gone.
    return () => settling.cancel();
  }, []);
  // Hooks can't be called conditionally, so the load sits in a component of its own that is
  // mounted only when ready.
  return ready && <EventRail e={e} />;
}

function EventRail({ e }: { e: Topic }) {
  const styles = useStyles();
  // The list is empty while loading, and loadRelatedEvents turns failed requests into empty lists
  // too, so the section simply stays away in both cases.
  const { data: events = [] } = useLoad(`buzz:events:${e.slug}`, () => loadRelatedEvents(e));
  if (events.length === 0) return null;
  const seeAll = hasScreen('/events') ? () => pushOnce('/events') : undefined;
  return (
    <Animated.View entering={arriving} style={styles.section}>
      <EntitySectionHead title="Related events" icon="clock" onSeeAll={seeAll} />
      <HRail outerStyle={styles.bleed} style={styles.rail}>
        {events.map((p) => (
          <EventCard key={p.id} p={p} />
        ))}
      </HRail>
    </Animated.View>
  );
}

const useStyles = makeStyles(() => ({
  section: { paddingHorizontal: 16, paddingTop: 16 },
  bleed: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16 },
}));
