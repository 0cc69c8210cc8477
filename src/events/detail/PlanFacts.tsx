/*
 * Renders the facts of a plan as cards: when, where and how many are going, then the description
 * with its tags, then the people. Everything derives from the `plan` prop without state of its
 * own, so a changed plan redraws it all. The first card is built from `Row`s, whose actions leave
 * through `show` or `openLink`. Whether the plan is over decides which of these actions are still
 * offered.
 */
import { StyleSheet, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { openLink } from '@/feed/openLink';
import { pushOnce } from '@/nav/pushOnce';
import { openUrl } from '@/platform/browser';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { dense, fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toastStore';
import { PressScale } from '@/ui/touch/PressScale';
import { F, radius } from '@/ui/tokens';
import { FriendsStack, SpotsBar } from '../kit/planMarks';
import { useM } from '../kit/planPalette';
import type { Plan } from '../plan';
import { mapsUrl, shareLink } from '../Plans';
import { fmtTimeRange, relDay } from '../planDates';
import { calendarUrl, placeOf, planPhase } from '../planWords';
import { Row } from './Row';

/**
 * A falsy answer from `openUrl` ends in a toast here, so the buttons can drop the promise with
 * `void`.
 */
const show = async (url: string) => {
  if (!(await openUrl(url))) toast.err('Nothing on this phone opens that.');
};

/** What one wants to know before going, from when to with whom. */
export function PlanFacts({ plan }: { plan: Plan }) {
  const m = useM();
  // Several fields switch parts off: a `capacity` of 0 hides the spots bar, an `age_min` of 0 the
  // age row, and no `tags` their whole line. Without a description the title stands in, so the
  // second card has text to show. The Buzz slug is encoded because it has to stay a single path
  // segment.
  const { title, description, starts_at, ends_at, is_online, address, link, age_min, tags, capacity, booked, buzz } = plan;
  // Once one of these phases is reached, 'Add' and 'Join' disappear, while 'Map' stays for a plan
  // with a place.
  const over = ['ended', 'cancelled', 'rejected'].includes(planPhase(plan));
  // Handed to `People` too, so the cards share one look.
  const card = [styles.card, { backgroundColor: m.surface, borderColor: m.line }];
  // One element used in several places, which React allows. Optional rows bring a rule along only
  // when they show, so lines never double: a plan with a place and a link reads calendar, rule,
  // location, rule, online, rule, people; without the link one row and one rule drop out.
  const rule = <View style={[styles.rule, { backgroundColor: m.line }]} />;
  // The online row shows for an online plan and also for one with a place and a `link`, which then
  // has both 'Map' and 'Join'. Its second line takes the first case that fits: a link is ready,
  // even when the plan is over; over without a link says nothing; a Buzz plan points to its page;
  // otherwise the link is promised to those with a spot.
  return (
    <>
      <View style={card}>
        <Row
          icon="calendar"
          title={`${relDay(starts_at)} · ${fmtTimeRange(starts_at, ends_at)}`}
          sub="Indian time"
          action={over ? undefined : { label: 'Add', onPress: () => void show(calendarUrl(plan, shareLink(plan.id))) }}
        />
        {rule}
        {!is_online && (
          <>
            <Row icon="location" title={placeOf(plan)} sub={address} action={{ label: 'Map', onPress: () => void show(mapsUrl(plan)) }} />
            {link && rule}
          </>
        )}
        {(is_online || link) && (
          <Row
            icon="video"
            title="Online"
            sub={link ? 'Your link is ready.' : over ? null : buzz ? 'On its Buzz page, once it begins.' : 'The link shows up here once you have a spot.'}
            action={link && !over ? { label: 'Join', onPress: () => void openLink(link) } : undefined}
          />
        )}
        {rule}
        <Row icon="people" title={booked === 0 ? 'Nobody yet' : `${booked} going`} sub="Open entry">
          {capacity > 0 && (
            <View style={styles.spots}>
              <SpotsBar booked={booked} capacity={capacity} />
            </View>
          )}
        </Row>
        {age_min > 0 && (
          <>
            {rule}
            <Row icon="shield" title={`${age_min}+ only`} sub="Carry an ID that shows your age." />
          </>
        )}
      </View>

      <View style={card}>
        <Text role="heading" style={[styles.heading, { color: m.text }]}>
          About this plan
        </Text>
        <Text selectable style={[styles.body, { color: m.body }]}>
          {description || title}
        </Text>
        {tags.length > 0 && (
          <View style={styles.tags}>
            {tags.map((tag) => (
              <Text key={tag} {...dense} style={[styles.tag, { color: m.sub, borderColor: m.line }]}>
                #{tag}
              </Text>
            ))}
          </View>
        )}
        {buzz && (
          <>
            {rule}
            <Row icon="buzz" title={buzz.name} sub="This plan is on its Buzz page." action={{ label: 'Open', onPress: () => pushOnce(`/buzz/${encodeURIComponent(buzz.slug)}`) }} />
          </>
        )}
      </View>

      <People plan={plan} style={card} />
    </>
  );
}

/**
 * The card of host, friends and other guests, in that order, each part left out when there is
 * nobody to show in it.
 */
function People({ plan, style }: { plan: Plan; style: object }) {
  const m = useM();
  const { host_username: host, host_avatar_url, host_verified, friends_going, attendees_preview } = plan;
  // Friends have a stack of their own, so they are taken out of the preview by username: with ann
  // and bob attending and ann a friend, only bob is left here.
  const others = attendees_preview.filter(({ username }) => !friends_going.some((friend) => friend.username === username));
  // With no host, friends or others the card would be an empty frame, so nothing is drawn.
  if (!host && friends_going.length + others.length === 0) return null;
  return (
    <View style={style}>
      {host && (
        <PressScale role="button" aria-label={`Hosted by @${host}`} onPress={() => openProfile(host)} style={styles.host}>
          <Avatar seed={host} url={host_avatar_url} size={44} />
          <View style={styles.words}>
            <Text {...dense} style={[styles.tiny, { color: m.sub }]}>
              HOSTED BY
            </Text>
            <View style={styles.named}>
              <Text {...fitOne()} style={[styles.name, { color: m.text }]}>
                @{host}
              </Text>
              {host_verified && <VerifiedBadge size={16} />}
            </View>
          </View>
        </PressScale>
      )}
      {friends_going.length > 0 && <FriendsStack people={friends_going} size={28} />}
      {others.length > 0 && (
        <View style={styles.crowd}>
          <FriendsStack people={others} size={28} label={false} />
          <Text {...dense} style={[styles.body, { color: m.sub }]}>
            {friends_going.length > 0 ? 'and others are coming' : 'are coming'}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * `minWidth: 0` on `words` and `flexShrink` on `name` let a long username give way, so the badge
 * beside it keeps its place in the row.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 22, borderWidth: 1 },
  rule: { height: 1 },
  spots: { flexDirection: 'row', minHeight: 18 },
  heading: { fontFamily: F.displayBold, fontSize: 17, lineHeight: 22 },
  body: { fontFamily: F.medium, fontSize: 15, lineHeight: 23 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: radius.pill, borderWidth: 1, fontFamily: F.semi, fontSize: 12.5, lineHeight: 17 },
  host: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  tiny: { fontFamily: F.black, fontSize: 10, lineHeight: 14, letterSpacing: 0.8 },
  named: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 16, lineHeight: 21 },
  crowd: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
