/*
 * Draws one giveaway as a column: an optional prize row, a clock while it runs, three figures, one
 * action or status, and the terms with a link to the rules. The record supplies the standing
 * facts, while useCountdown gives the clock and useLiveGiveaway the total and the chance. The
 * enter button and the rules link both act through the one flow object, and what flow.render()
 * returns is mounted at the end of the column. The status and the clock together decide whether
 * entry is offered.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { Odometer } from '@/ui/Odometer';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { entriesWord } from '../drops/productDropRules';
import { useCountdown } from '../drops/useCountdown';
import { Ineligible } from './entry/Ineligible';
import { useGiveawayFlow } from './entry/useGiveawayFlow';
import { type Giveaway, inrValue, isRunning, winLine } from './giveaway';
import { openGiveaway } from './giveawayHref';
import { PrizeImage } from './prize/PrizeImage';
import { ResultLine } from './ResultLine';
import { useLiveGiveaway } from './useLiveGiveaway';

interface GiveawayHeroBlockProps {
  g: Giveaway;
  /** The word for one item that brings entries. */
  merchHint?: string;
  /**
   * Turned off by a page that shows the prize itself, as the giveaway screen does with its
   * gallery. The row it hides is also a link to that same screen.
   */
  showPrize?: boolean;
  /** What its result does on the giveaway's own screen; elsewhere it leads there. */
  onResult?: () => void;
}

/** A giveaway on a dark card: the prize, the clock, how one stands, and the way in. */
export function GiveawayHeroBlock({ g, merchHint = 'tee', showPrize = true, onResult }: GiveawayHeroBlockProps) {
  const upcoming = g.status === 'upcoming';
  // An upcoming giveaway counts down to its start; any other status counts down to its end.
  const { done, label } = useCountdown(upcoming ? g.startsAt : g.endsAt);
  // Both signs are needed: the record can still say live after the clock has run out, and then
  // done closes entry without waiting for a new record. The reverse doesn't hold: an upcoming
  // giveaway whose clock ends stays closed until its status is live.
  const open = g.status === 'live' && !done;
  // These two figures come from the hook, while the user's own entries below are read from g.
  const { totalEntries, chanceLabel } = useLiveGiveaway(g);
  const flow = useGiveawayFlow(g);
  const { mine, result, entriesPerItem, maxEntriesPerUser } = g;
  // This chooses the wording of the terms. Whether the user gets the free entry button depends on
  // g.canEnterFree.
  const free = g.entryMode === 'purchase_or_free';

  // The first case that fits wins, so the order matters: a result is shown even to someone who
  // isn't eligible, and someone who isn't eligible never gets the enter button.
  const action = () => {
    // ResultLine demands a result that isn't null. Testing the destructured result doesn't narrow
    // g itself, so the object is built again with the tested value. When onResult is undefined,
    // ResultLine falls back to opening the giveaway.
    if (result) return <ResultLine g={{ ...g, result }} dark onPress={onResult} />;
    if (!g.eligibility.ok) return <Ineligible g={g} dark />;
    if (open && g.canEnterFree) return <Button3D label="ENTER FREE" accessibilityLabel="Read the rules and enter free" size="lg" onPress={flow.openEnter} style={styles.wide} />;
    // When entry isn't open or there is no free entry, this yields a plain false or another empty
    // value, and no status is drawn.
    return (
      open &&
      mine.enteredFree && (
        <View style={styles.already}>
          <Icon name="check" size={16} color={C.white} />
          <Text style={styles.alreadyText}>You&apos;re in with your free entry</Text>
        </View>
      )
    );
  };

  // Boolean() around topPercent matters: a bare 0 before && would be handed to the View as a
  // number, and React Native doesn't allow loose text outside a Text. The heading over the clock
  // has three cases: upcoming, open, and neither, where the time is left out and ENTRIES CLOSED
  // stands alone.
  return (
    <View style={styles.block}>
      {showPrize && <Prize g={g} />}
      {isRunning(g) && (
        <View style={styles.timer}>
          <Text {...dense} style={styles.overline}>
            {upcoming ? 'ENTRIES OPEN IN' : open ? 'ENTRIES CLOSE IN' : 'ENTRIES CLOSED'}
          </Text>
          {(upcoming || open) && (
            <Text {...fitOne(0.6)} style={styles.clock}>
              {label}
            </Text>
          )}
        </View>
      )}
      <View style={styles.stats}>
        <Stat label="TOTAL ENTRIES">
          <Odometer value={totalEntries} size={20} style={styles.number} />
        </Stat>
        <Stat label="MY ENTRIES">
          <Odometer value={mine.total} size={20} style={styles.number} />
        </Stat>
        <Stat label="MY CHANCE">
          <Text {...fitOne(0.7)} style={styles.number}>
            {chanceLabel}
          </Text>
        </Stat>
      </View>
      {Boolean(mine.topPercent) && <Text style={styles.standing}>You&apos;re in the top {mine.topPercent}% by entries</Text>}
      {mine.capped && <Text style={styles.quiet}>You&apos;ve hit the {maxEntriesPerUser}-entry cap. Buying more won&apos;t add entries.</Text>}
      {action()}
      <Text style={styles.quiet}>
        Each {merchHint} = {entriesPerItem} {entriesWord(entriesPerItem)} · {free ? 'free entry counts the same' : 'buy any drop merch to enter'} · max {maxEntriesPerUser} per person
      </Text>
      <PressScale role="button" aria-label="Read the official giveaway rules" hitSlop={14} onPress={flow.openRules} style={styles.rules}>
        <Text style={styles.rulesText}>{free ? 'No purchase necessary' : 'Purchase required'} · 18+ · India · Official rules</Text>
        <Icon name="chevron-right" size={13} color={QUIET} />
      </PressScale>
      {flow.render()}
    </View>
  );
}

/**
 * The whole row is one button that opens the giveaway, and its spoken label is made from the same
 * win line that is drawn. The Worth line appears when inrValue returns some text.
 */
function Prize({ g }: { g: Giveaway }) {
  const line = winLine(g.prize.title);
  const worth = inrValue(g.prize.retailValue);
  return (
    <PressScale role="button" aria-label={`${line}. Open giveaway details`} onPress={() => openGiveaway(g.id)} style={styles.prize}>
      <PrizeImage g={g} size={84} dark />
      <View style={styles.words}>
        <Text {...dense} style={styles.kicker}>
          LUCKY GIVEAWAY
        </Text>
        <Text {...fitLines(2)} style={styles.title}>
          {line} 🎁
        </Text>
        {worth !== '' && <Text style={styles.worth}>Worth {worth}</Text>}
      </View>
      <Icon name="chevron-right" size={18} color={QUIET} />
    </PressScale>
  );
}

/**
 * The figure sits in a box of fixed height, so the odometers and the plain chance text share one
 * middle line across the tiles. The label below may wrap to two lines without moving the figures.
 */
function Stat({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.stat}>
      <View style={styles.figure}>{children}</View>
      <Text {...fitLines(2)} style={[styles.overline, styles.small]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * This and QUIET must stand above the style sheet, which reads them as soon as the module loads.
 * The components above may use them because they run later.
 */
const BOX = 'rgba(255,255,255,0.08)';
const QUIET = 'rgba(255,255,255,0.72)';

/**
 * The clock uses tabular digits, which are equally wide, so the time doesn't shift sideways as it
 * ticks.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  wide: { alignSelf: 'stretch' },
  prize: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  kicker: { ...typo.overline, color: '#FFC800' },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: C.white },
  worth: { ...typo.caption, color: QUIET },
  timer: { alignSelf: 'stretch', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 8, borderRadius: radius.md, backgroundColor: BOX },
  overline: { ...typo.overline, color: QUIET },
  small: { fontSize: 10, letterSpacing: 0, textAlign: 'center' },
  clock: { flexShrink: 1, fontFamily: F.display, fontSize: 24, lineHeight: 31, fontVariant: ['tabular-nums'], color: C.white },
  stats: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  stat: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4, paddingVertical: 8, borderRadius: radius.md, backgroundColor: BOX },
  figure: { height: 28, justifyContent: 'center' },
  number: { fontFamily: F.display, fontSize: 20, lineHeight: 26, color: C.white },
  standing: { ...typo.captionStrong, textAlign: 'center', color: '#8EE35A' },
  quiet: { fontFamily: F.medium, fontSize: 13, lineHeight: 18, textAlign: 'center', color: QUIET },
  already: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 10, borderRadius: radius.pill, backgroundColor: '#2F7D10' },
  alreadyText: { ...typo.captionStrong, color: C.white },
  rules: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  rulesText: { flexShrink: 1, fontFamily: F.semi, fontSize: 12, lineHeight: 16, textAlign: 'center', textDecorationLine: 'underline', color: QUIET },
});
