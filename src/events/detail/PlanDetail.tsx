/*
 * Loads one meet-up by the id in the route and shows a skeleton, an error with a retry, or the
 * full page. The page keeps the plan fresh by polling, and shares two pieces of state among its
 * parts: the ticket being held out, which opens the modal and speeds up the polling, and the
 * scroll position, which the cover and the top bar follow. Booking, leaving and calling off come
 * from usePlanActions, whose `busy` value also governs the buttons and the polling.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { UIGlyph } from '@/art/UIGlyph';
import { type LoadResult, useLoad } from '@/core/cache/useLoad';
import { useSession } from '@/core/session/SessionProvider';
import { shareMessage } from '@/nav/links';
import { pushOnce } from '@/nav/pushOnce';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { dense } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toastStore';
import { Skeleton } from '@/ui/Skeleton';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { usePoll } from '@/ui/usePoll';
import { PhaseChip, PricePill } from '../kit/planMarks';
import { type PlanPalette, useM } from '../kit/planPalette';
import { TicketModal } from '../kit/TicketModal';
import type { Plan } from '../plan';
import { planKey, Plans, shareLink } from '../Plans';
import { fmtDay, fmtTime } from '../planDates';
import { catOf } from '../planTables';
import { placeOf, planPhase } from '../planWords';
import { PlanBar } from './PlanBar';
import { PlanFacts } from './PlanFacts';
import { COVER_H, PlanTop, RoundButton, ScrollingCover } from './PlanTop';
import { usePlanActions } from './usePlanActions';

/**
 * Interval while a ticket is held out and not yet taken: guest and host are waiting for the
 * result, so it is much shorter than the usual one below.
 */
const AT_THE_DOOR_MS = 4000;
const LOOK_MS = 15_000;

/**
 * Names the events list as the target, for the case that there is no earlier screen to return to.
 */
const back = () => goBack('/events');

/** One meet-up, whole. */
export function PlanDetail() {
  const m = useM();
  const { top } = useSafeAreaInsets();
  // A missing id becomes an empty string, so the key and the request below always get a string.
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  const load = useLoad(planKey(id), () => Plans.detail(id));
  const { data, error, loading, reload } = load;
  useNavContent('event', data !== undefined);
  const screen = [styles.screen, { backgroundColor: m.bg }];
  // Data is looked at before the error, so a failed refresh leaves the plan on screen instead of
  // replacing it with the error state.
  if (data) {
    return (
      <FocusScreen style={screen}>
        <PlanPage plan={data} load={load} />
      </FocusScreen>
    );
  }
  // The error shows only once loading has stopped; after "Try again" the skeleton returns while
  // the request runs. The back button is placed over both states, since the top bar belongs to the
  // page that isn't there yet.
  return (
    <FocusScreen style={screen}>
      {error !== null && !loading ? (
        <View style={styles.state}>
          <UIGlyph name="calendar" size={44} color={m.sub} />
          <Text role="heading" style={[styles.stateTitle, { color: m.text }]}>
            Couldn&apos;t load this plan
          </Text>
          <Text style={[styles.stateText, { color: m.sub }]}>{error}</Text>
          <PressScale role="button" onPress={() => void reload()} style={[styles.stateButton, { borderColor: m.accentText }]}>
            <Text {...dense} style={[styles.stateLabel, { color: m.accentText }]}>
              Try again
            </Text>
          </PressScale>
        </View>
      ) : (
        <View aria-busy aria-label="Loading">
          <Skeleton h={COVER_H} r={0} />
          <View style={styles.waiting}>
            <Skeleton h={34} w="80%" />
            <Skeleton h={190} r={22} />
            <Skeleton h={120} r={22} />
          </View>
        </View>
      )}
      <View style={[styles.alone, { top: top + 7 }]}>
        <RoundButton icon="back" label="Back" onPress={back} />
      </View>
    </FocusScreen>
  );
}

async function sharePlan(plan: Plan): Promise<void> {
  // The date itself: friends may read it a day later.
  const when = `${fmtDay(plan.starts_at)} · ${fmtTime(plan.starts_at)}`;
  // Gives, for example, "Midnight Maggi: <day> · <time>, <place>. Coming?", to which the link is
  // added.
  const words = `${plan.title}: ${when}, ${placeOf(plan)}. Coming?`;
  // Only null counts as a failure to open the share sheet; any other result passes without a
  // message.
  if ((await offerText(shareMessage(words, shareLink(plan.id)), plan.title)) === null) toast.err('Could not open share');
}

/**
 * A component of its own because its hooks need a loaded plan, and hooks can't be called after the
 * early return in PlanDetail.
 */
function PlanPage({ plan, load }: { plan: Plan; load: LoadResult<Plan> }) {
  const m = useM();
  const { me } = useSession();
  // The id of the ticket on display, or null. The bar sets it, the modal clears it on closing, and
  // usePlanActions receives the setter too.
  const [ticket, setTicket] = useState<string | null>(null);
  const actions = usePlanActions(plan, load, setTicket);
  // Whoever holds out their ticket sees that it was taken; everybody else, that the plan is on, full or called off.
  usePoll(load.silent, ticket !== null && !plan.my_checked_in ? AT_THE_DOOR_MS : LOOK_MS, actions.busy === false);
  // A shared value and not React state: scrolling updates it on every event without rendering the
  // page again.
  const y = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => {
    y.set(contentOffset.y);
  });
  const { label, emoji } = catOf(plan.category);
  // Goes through pushOnce so that a quick double tap doesn't stack the door screen twice.
  const door = () => pushOnce({ pathname: '/event/door/[id]', params: { id: plan.id } });
  // Only the host may call a plan off, and only before it starts: "started", "ended" and
  // "cancelled" are not in the list.
  const mayCallOff = plan.is_host && ['pending', 'open', 'full'].includes(planPhase(plan));

  // The cover scrolls with the content, whereas the action bar and the top bar are siblings of the
  // scroll view and stay in place. The modal exists only while a ticket id is set.
  return (
    <View style={styles.fill}>
      <Animated.ScrollView onScroll={follow} scrollEventThrottle={16} contentContainerStyle={styles.scrolled}>
        <ScrollingCover plan={plan} y={y} />
        <View style={[styles.block, { backgroundColor: m.bg }]}>
          <View style={styles.marks}>
            <View style={[styles.category, { backgroundColor: m.surface2 }]}>
              <UIGlyph e={emoji} size={15} color={m.text} />
              <Text {...dense} style={[styles.categoryText, { color: m.text }]}>
                {label}
              </Text>
            </View>
            <PricePill price={plan.price} />
            <PhaseChip plan={plan} />
          </View>
          <Text role="heading" maxFontSizeMultiplier={1.3} style={[styles.title, { color: m.text }]}>
            {plan.title}
          </Text>
          <StandingBanner plan={plan} />
          <PlanFacts plan={plan} />
          {mayCallOff && (
            <PressScale role="button" disabled={actions.busy !== false} onPress={actions.askCallOff} style={[styles.callOff, { borderColor: m.danger }]}>
              <Text {...dense} style={[styles.stateLabel, { color: m.danger }]}>
                {actions.busy === 'callOff' ? 'Cancelling…' : 'Cancel this plan'}
              </Text>
            </PressScale>
          )}
        </View>
      </Animated.ScrollView>
      <PlanBar plan={plan} actions={actions} onTicket={setTicket} onDoor={door} />
      <PlanTop title={plan.title} y={y} onBack={back} onShare={() => void sharePlan(plan)} />
      {ticket && <TicketModal plan={plan} ticketId={ticket} username={me?.username} checkedIn={plan.my_checked_in} onClose={() => setTicket(null)} />}
    </View>
  );
}

interface Standing {
  /**
   * A name in the palette, not a colour, so that standingOf needs no theme; StandingBanner looks
   * it up.
   */
  color: keyof PlanPalette;
  icon: 'clock' | 'warning' | 'ticket' | 'check-circle';
  text: ReactNode;
}

/**
 * The plan's own status is checked before the viewer's ticket. Otherwise a guest with a ticket for
 * a cancelled plan would be told to show it at the door.
 */
function standingOf(plan: Plan): Standing | null {
  const { status, reject_reason: reason, my_ticket, my_checked_in } = plan;
  // Brings its own leading space, so that the sentence ends cleanly without a reason: "The host
  // called this off." or "The host called this off. Weather".
  const why = reason ? ` ${reason}` : '';
  if (status === 'pending') return { color: 'warn', icon: 'clock', text: 'In review. Only you can see it until it is live.' };
  if (status === 'rejected') return { color: 'danger', icon: 'warning', text: `Not approved.${why}` };
  if (status === 'cancelled') return { color: 'danger', icon: 'warning', text: `The host called this off.${why}` };
  // Must come before the ticket check, because a guest who was checked in still has a ticket and
  // would be asked to show it again.
  if (my_checked_in) return { color: 'accentText', icon: 'check-circle', text: 'You are in. Have fun!' };
  // Someone without a ticket gets null, and with it no banner. After the end the wording turns to
  // the past, as there is no door left to go to.
  return my_ticket ? { color: 'accentText', icon: 'ticket', text: planPhase(plan) === 'ended' ? 'You had a ticket.' : "You're going. Show your ticket at the door." } : null;
}

/** What the viewer must know first: where the plan stands, or that they have a ticket. */
function StandingBanner({ plan }: { plan: Plan }) {
  const m = useM();
  const standing = standingOf(plan);
  if (!standing) return null;
  const color = m[standing.color];
  return (
    <View style={[styles.banner, { backgroundColor: m.surface, borderColor: color }]}>
      <Icon name={standing.icon} size={18} color={color} />
      <Text style={[styles.bannerText, { color: m.text }]}>{standing.text}</Text>
    </View>
  );
}

/**
 * The negative top margin of `block` pulls the content 40 points up over the cover, so that its
 * rounded corners lie on the picture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  fill: { flex: 1 },
  scrolled: { paddingBottom: 28 },
  block: { gap: 14, marginTop: -40, padding: 18, borderTopLeftRadius: 28, borderTopRightRadius: 28 },
  marks: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  category: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 5, borderRadius: radius.pill },
  categoryText: { fontFamily: F.bold, fontSize: 13, lineHeight: 17 },
  title: { fontFamily: F.display, fontSize: 30, lineHeight: 35, letterSpacing: -0.6 },
  banner: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 12, borderRadius: 18, borderWidth: 1.5 },
  bannerText: { flex: 1, fontFamily: F.semi, fontSize: 14.5, lineHeight: 20 },
  callOff: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill, borderWidth: 1.5 },
  alone: { position: 'absolute', left: 16 },
  waiting: { gap: 14, padding: 18 },
  state: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 32 },
  stateTitle: { textAlign: 'center', fontFamily: F.display, fontSize: 20, lineHeight: 25 },
  stateText: { textAlign: 'center', fontFamily: F.medium, fontSize: 15, lineHeight: 21 },
  stateButton: { minHeight: minTouch, justifyContent: 'center', marginTop: 6, paddingHorizontal: 22, borderRadius: radius.pill, borderWidth: 1.5 },
  stateLabel: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19 },
});
