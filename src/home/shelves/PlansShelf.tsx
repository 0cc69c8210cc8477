/*
 * Shows the first six events as a snapping carousel of tiles that lead to the single event, with a
 * head that leads to the full list. The events come through the shared load under the key
 * `events`. While there are none, be it loading, failure or an empty answer, the shelf takes no
 * room at all.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text, useWindowDimensions, View } from 'react-native';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import type { PlanTeaser } from '@/core/rest/apiPlay';
import { fmtDate, fmtMonth } from '@/events/planDates';
import { pushOnce } from '@/nav/pushOnce';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { SnapCarousel } from '@/ui/SnapCarousel';
import { TiltPress } from '@/ui/touch/TiltPress';
import { makeStyles, makeThemed } from '@/ui/theme';
import { F, home, typo } from '@/ui/tokens';
import { ShelfHead } from './ShelfHead';
import { spotsLine } from './shelfText';

const SHOWN = 6;
const RADIUS = 22;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };
/**
 * The two gradients of the current colour scheme, in the order in which `PlanTile` picks them:
 * index 0 for even tiles, 1 for odd ones.
 */
const useFills = makeThemed((_, scheme) => [home[scheme].blueGreen, home[scheme].plumPink] as const);

/** The next meet-ups. */
export function PlansShelf() {
  const styles = useStyles();
  const { width } = useWindowDimensions();
  // Takes the first six in the order of the answer; nothing is sorted or filtered by date here.
  const plans = useLoad('events', Api.events).data?.events.slice(0, SHOWN) ?? [];
  if (plans.length === 0) return null;
  // A tile takes 62% of the window but at most 280: a width of 390 gives about 242, while 500
  // would give 310 and is held at 280. The carousel is given the same 16 of padding that the head
  // has, so both start on one line.
  return (
    <View style={styles.shelf}>
      <ShelfHead title="Plans this week" more="All plans" onMore={() => pushOnce('/events')} />
      <SnapCarousel
        data={plans}
        itemWidth={Math.min(0.62 * width, 280)}
        padding={16}
        keyOf={({ id }) => id}
        render={(plan, i) => <PlanTile plan={plan} even={i % 2 === 0} />}
      />
    </View>
  );
}

/**
 * Gets its colour from its position and not from the plan, so neighbours differ whatever the plans
 * are, and a plan may change colour when the list shifts.
 */
function PlanTile({ plan, even }: { plan: PlanTeaser; even: boolean }) {
  const styles = useStyles();
  const fills = useFills();
  const { id, title, date } = plan;
  return (
    <TiltPress radius={RADIUS} accessibilityLabel={title} onPress={() => pushOnce({ pathname: '/event/[id]', params: { id } })}>
      <LinearGradient colors={fills[even ? 0 : 1]} start={START} end={END} style={styles.tile}>
        <View style={styles.date}>
          <Text {...dense} style={styles.day}>
            {fmtDate(date)}
          </Text>
          <Text {...dense} style={styles.month}>
            {fmtMonth(date)}
          </Text>
        </View>
        <View style={styles.words}>
          <Text {...fitLines(2)} style={styles.title}>
            {title}
          </Text>
          <Text {...fitOne(0.7)} style={styles.spots}>
            {spotsLine(plan)}
          </Text>
        </View>
      </LinearGradient>
    </TiltPress>
  );
}

/**
 * The tile's height is fixed, so the title is fitted into two lines and the spots into one.
 * `minWidth: 0` lets the words shrink beside the date box, which keeps its width of 52.
 */
const useStyles = makeStyles((c) => ({
  shelf: { marginBottom: 24 },
  tile: { height: 120, padding: 14, flexDirection: 'row', alignItems: 'center', gap: 12 },
  date: { width: 52, height: 62, borderRadius: 14, alignItems: 'center', justifyContent: 'center', backgroundColor: c.white },
  day: { fontFamily: F.display, fontSize: 22, lineHeight: 26, color: c.ink },
  month: { ...typo.overline, color: c.ink },
  words: { flex: 1, minWidth: 0, gap: 6 },
  title: { ...typo.headline, color: c.white },
  spots: { ...typo.captionStrong, color: c.white },
}));
