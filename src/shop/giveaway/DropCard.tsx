/*
 * Draws the card of a product's lucky draw and keeps it in step with the clock. usePhase supplies
 * the phase and one reading of the time, from which the headline, the countdown, the colours and
 * the choice of blocks follow. useFreeEntry holds the giveaway behind the drop and the entry flow,
 * which the card renders at its end: takeFree loads the giveaway before it opens the flow, and
 * changes made there go back to the owner of the card through reload. GoalBar animates the sales
 * goal on its own and draws nothing when there is none.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInDown, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { fetchAnew } from '@/core/cache/responseCache';
import { failureText } from '@/core/failureText';
import type { ProductDrop } from '@/core/records/productDrop';
import { serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { openPage } from '@/platform/browser';
import { useCalm } from '@/ui/calm';
import { toast } from '@/ui/layers/toastStore';
import { useCountdownNow } from '@/ui/screenHooks';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { buyLine, deadlineOf, type DropPhase, fomoLine, goalFraction, howLine, mineLine, msLeft, phaseOf, progressLine, shortCountdown, tickMs } from '../drops/productDropRules';
import { useGiveawayFlow } from './entry/useGiveawayFlow';
import { type Giveaway, inrValue } from './giveaway';
import { GiveawayApi, giveawayKey } from './GiveawayApi';
import { openGiveaway } from './giveawayHref';
import { PrizeThumb } from './prize/PrizeThumb';
import { WinnerBlock } from './WinnerBlock';

/**
 * The Record type makes a new DropPhase fail to compile until it has a kicker here.
 */
const KICKERS: Readonly<Record<DropPhase, string>> = {
  upcoming: 'DROP · OPENS SOON',
  live: 'DROP · LIVE',
  closed: 'DROP · ENTRIES CLOSED',
  drawn: '🏆 DROP · WINNER',
};

/** The clock moves a drop on while it is on show; only the server says that it has been drawn. */
function usePhase(d: ProductDrop) {
  // The countdown needs a deadline, the deadline needs a phase, and the phase needs the time.
  // Keeping the last known phase in state breaks that circle; it starts from the server's clock.
  const [known, setKnown] = useState(() => phaseOf(d, serverNow()));
  // Aims at the deadline of the phase known so far. Closed and drawn drops have none, so the hook
  // then gets NaN.
  const now = useCountdownNow(Date.parse(deadlineOf(d, known) ?? ''), tickMs);
  const phase = phaseOf(d, now);
  // Setting state while rendering makes React render again at once, now with the new phase's
  // deadline: when upcoming turns live, the target moves from startsAt to endsAt. The comparison
  // is what keeps this from looping.
  if (phase !== known) setKnown(phase);
  return { phase, now };
}

interface DropCardProps {
  d: ProductDrop;
  /** How many the user is about to buy. */
  qty: number;
  /** Asks for the drop anew, once the user's entries may have changed. */
  reload?: () => unknown;
}

/** The lucky draw that comes with a product. */
export function DropCard({ d, qty, reload }: DropCardProps) {
  const styles = useStyles();
  const { text, textMuted, onOrangeSoft, onPrimarySoft } = useColors();
  const calm = useCalm();
  // One now serves the whole render. Reading the clock again further down could put a live
  // headline beside a closed countdown.
  const { phase, now } = usePhase(d);
  // Uses the fresh phase, not the one kept in usePhase. It is 0 for closed and drawn drops, which
  // hides the digits.
  const left = msLeft(deadlineOf(d, phase), now);
  const live = phase === 'live';
  // The same limit of one day at which fomoLine turns to its last-day wording, so colour and text
  // change together.
  const urgent = live && left <= DAY_MS;
  // An empty string leaves the line about the prize's worth out.
  const worth = inrValue(d.prize.retailValue);
  const { skill, mine, winner, freeEntry, giveawayId, progress } = d;
  // Asks only somebody who holds entries and has neither answered nor been marked correct. It goes
  // on after entries close, since the draw is still ahead then, and ends once the drop is drawn.
  const asksSkill = skill?.required && !skill.correct && !skill.answered && mine.total > 0 && (live || phase === 'closed');
  const clockInk = urgent ? onOrangeSoft : textMuted;
  // Called on every render, whatever the phase, because hooks must keep their order; the button
  // for it shows only while the drop is live.
  const { takeFree, flow } = useFreeEntry(giveawayId, reload);

  const openRules = async () => {
    haptic.tap();
    // The message is for an address that openPage could not open; a drop without rulesUrl skips
    // both the call and the message.
    if (d.rulesUrl && !(await openPage(d.rulesUrl))) toast.err('Could not open the rules');
  };
  return (
    <Animated.View accessibilityRole="summary" aria-label="Lucky draw" entering={calm ? FadeIn.duration(160) : FadeInDown.springify().damping(18).mass(0.9).stiffness(100)} style={styles.card}>
      <View style={styles.row}>
        <PrizeThumb images={d.prize.images} size={68} title={d.prize.title} />
        <View style={styles.words}>
          <Text style={styles.kicker}>{KICKERS[phase]}</Text>
          <Text numberOfLines={3} style={styles.title}>
            {buyLine(d, qty, now)}
          </Text>
          {worth !== '' && <Text style={styles.quiet}>Prize worth {worth}</Text>}
        </View>
      </View>
      {winner ? (
        <WinnerBlock giveawayId={giveawayId} winner={winner} />
      ) : (
        <View accessible aria-label={fomoLine(d, now)} style={[styles.clock, urgent && styles.urgent]}>
          <Icon name={phase === 'closed' ? 'lock' : 'clock'} size={16} color={clockInk} />
          <Text numberOfLines={3} style={[styles.clockText, { color: clockInk }]}>
            {fomoLine(d, now)}
          </Text>
          {left > 0 && <Text style={[styles.digits, { color: urgent ? onOrangeSoft : text }]}>{shortCountdown(left)}</Text>}
        </View>
      )}
      <View style={styles.progress}>
        <Text style={styles.quiet}>{progressLine(progress)}</Text>
        <GoalBar progress={progress} />
      </View>
      {phase !== 'drawn' && (
        <View style={styles.mine}>
          <View style={[styles.pill, mine.total > 0 && styles.holds]}>
            <Icon name="ticket" size={14} color={mine.total > 0 ? onPrimarySoft : textMuted} />
            <Text style={[styles.pillText, mine.total > 0 && { color: onPrimarySoft }]}>
              {mineLine(mine.total)}
              {mine.capped && ' (max)'}
            </Text>
          </View>
          {asksSkill && (
            <PressScale aria-label="Answer the skill question to confirm your entries" hitSlop={6} onPress={() => openGiveaway(giveawayId)} style={[styles.pill, styles.urgent]}>
              <Text style={[styles.pillText, { color: onOrangeSoft }]}>Answer to confirm</Text>
              <Icon name="chevron-right" size={13} color={onOrangeSoft} />
            </PressScale>
          )}
        </View>
      )}
      {(live || phase === 'upcoming') && <Text style={styles.quiet}>{howLine(d)}</Text>}
      {live &&
        freeEntry.available &&
        (freeEntry.entered ? (
          <View style={[styles.free, styles.holds]}>
            <Icon name="check" size={16} color={onPrimarySoft} />
            <Text style={styles.freeText}>You&apos;re in with your free entry</Text>
          </View>
        ) : (
          <PressScale role="button" aria-label="No purchase needed: get a free entry" feedback="none" onPress={() => void takeFree()} style={[styles.free, styles.holds]}>
            <Icon name="gift" size={16} color={onPrimarySoft} />
            <Text style={styles.freeText}>No purchase needed: get a free entry</Text>
            <Icon name="chevron-right" size={14} color={onPrimarySoft} />
          </PressScale>
        ))}
      <View style={styles.links}>
        <PressScale role="link" feedback="none" hitSlop={10} onPress={() => void openRules()} style={styles.linkRow}>
          <Icon name="shield" size={14} color={textMuted} />
          <Text style={styles.link}>Official rules</Text>
        </PressScale>
        <PressScale role="link" hitSlop={10} onPress={() => openGiveaway(giveawayId)} style={styles.linkRow}>
          <Text style={styles.link}>Drop details</Text>
          <Icon name="chevron-right" size={13} color={textMuted} />
        </PressScale>
      </View>
      <Text style={styles.fine}>Odds = your entries ÷ total entries · 18+ · India · void where prohibited</Text>
      {flow.render()}
    </Animated.View>
  );
}

/** The giveaway behind the drop is asked for once somebody wants the free entry, and follows what they do from then on. */
function useFreeEntry(giveawayId: string, reload: DropCardProps['reload']) {
  // Null until the first successful load, and it also tells the functions below whether the user
  // has asked for the free entry yet.
  const [giveaway, setGiveaway] = useState<Giveaway | null>(null);
  // Sets the state only after the request succeeds, so a failure keeps the giveaway as it was. It
  // rejects then, and each caller deals with that: takeFree shows a message, follow stays quiet.
  const load = async () => setGiveaway(await fetchAnew(giveawayKey(giveawayId), () => GiveawayApi.one(giveawayId)));
  // Brings both views of the same draw up to date: the product's drop through reload, and the
  // giveaway if it was ever loaded. Somebody who never touched the free entry causes no giveaway
  // request here.
  const follow = () => {
    void reload?.();
    if (giveaway) load().catch(() => {}); // What is known stays.
  };
  useReturn(follow);
  // The flow starts out with null and gets the giveaway on the render after load has set it.
  const flow = useGiveawayFlow(giveaway, follow);
  const takeFree = async () => {
    // Later presses open the flow straight away with the giveaway already held, without waiting
    // for the network.
    if (giveaway) return flow.openEnter();
    haptic.tap();
    try {
      // The order matters: the flow opens only once the giveaway has arrived, and a failed load
      // skips the opening and ends in the toast.
      await load();
      flow.openEnter();
    } catch (error) {
      toast.err(failureText(error, 'Could not open the free entry'));
    }
  };
  return { takeFree, flow };
}

function GoalBar({ progress }: Pick<ProductDrop, 'progress'>) {
  const styles = useStyles();
  const calm = useCalm();
  const fraction = goalFraction(progress);
  // In calm mode the bar starts at its final width, so that nothing moves; otherwise it starts
  // empty and the effect lets it grow.
  const filled = useSharedValue(calm ? (fraction ?? 0) : 0);
  useEffect(() => {
    // Without a goal there is no width to move to. The check sits inside the effect because the
    // hook itself has to run on every render.
    if (fraction === null) return;
    // Growth waits 180 ms and then takes 700 ms, slowing towards the end. When sales change, the
    // bar moves on from its present width rather than from zero; calm mode jumps there.
    filled.set(calm ? fraction : withDelay(180, withTiming(fraction, { duration: 700, easing: Easing.out(Easing.cubic) })));
  }, [filled, fraction, calm]);
  // Rounds to a tenth of a percent: a fraction of 0.3337 becomes 334 / 10, a width of 33.4%.
  const growing = useAnimatedStyle(() => ({ width: `${Math.round(1000 * filled.get()) / 10}%` }));
  // Has to stay below the hooks: leaving earlier would change how many of them run once a goal
  // appears or goes.
  if (fraction === null) return null;
  return (
    <View accessible aria-label={`${Math.round(100 * fraction)}% of the ${progress.goal} unit goal`} style={styles.track}>
      <Animated.View style={[styles.fill, growing]} />
    </View>
  );
}

/**
 * urgent and holds set nothing but a background and are laid over clock, pill or free. They must
 * come later in a style array to win over the background that clock and pill bring along; free has
 * none of its own.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 12, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  kicker: { ...typo.overline, color: c.onPrimarySoft },
  title: { ...typo.headline, color: c.text },
  quiet: { ...typo.caption, color: c.textMuted },
  clock: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40, paddingHorizontal: 12, paddingVertical: 8, borderRadius: radius.md, backgroundColor: c.surface2 },
  urgent: { backgroundColor: c.orangeSoft },
  clockText: { flex: 1, fontFamily: F.bold, fontSize: 13.5, lineHeight: 18 },
  digits: { fontFamily: F.black, fontSize: 14, fontVariant: ['tabular-nums'] },
  progress: { gap: 6 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: c.surface2 },
  fill: { height: '100%', borderRadius: 4, backgroundColor: c.primary },
  mine: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 34, paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: c.surface2 },
  holds: { backgroundColor: c.primarySoft },
  pillText: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, color: c.textBody },
  free: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, borderRadius: radius.md },
  freeText: { flex: 1, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, color: c.onPrimarySoft },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  linkRow: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  link: { ...typo.captionStrong, textDecorationLine: 'underline', color: c.textBody },
  fine: { fontFamily: F.medium, fontSize: 12, lineHeight: 16, color: c.textMuted },
}));
