/*
 * Shows one drop as a large card and lets people enter it. Status and countdown together decide
 * whether it is live. With a giveaway, that giveaway's own block takes the lower part; otherwise
 * `DailyEntry` shows the standing and sends the free entry through `useEnter`. The card keeps no
 * copy of the drop: after an entry it calls `onEntered`, and new numbers appear when the parent
 * passes a fresh `d`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { failureText } from '@/core/failureText';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import type { ShopDrop } from '@/core/rest/apiShop';
import { celebrate } from '@/motion/Confetti';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toast';
import { Odometer } from '@/ui/Odometer';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, makeThemed } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import type { Giveaway } from '../giveaway/giveaway';
import { GiveawayHeroBlock } from '../giveaway/GiveawayHeroBlock';
import { closedHint, pct } from './dropTexts';
import { PrizeArt } from './PrizeArt';
import { showRules } from './showRules';
import { useCountdown } from './useCountdown';

interface DropHeroProps {
  d: ShopDrop;
  /**
   * Handed to `showRules` together with the drop. The link for it is left out when there is a
   * giveaway.
   */
  rules: string;
  /** After an entry, to load anew what it changed. */
  onEntered: () => void;
  /** The lucky draw that the drop stands for, with an entry of its own. */
  giveaway?: Giveaway;
}

/**
 * Sends the entry and gives all the feedback on it. `busy` and `alone` belong together: the entry
 * runs through `alone`, and `busy` shows on the button meanwhile.
 */
function useEnter({ id, my_referrals }: ShopDrop, onEntered: () => void) {
  const { busy, alone } = useAlone();
  const enter = async () => {
    try {
      // Everything festive waits for the server's answer. A rejected request jumps to the catch,
      // so nobody is congratulated on an entry that failed.
      await Api.enterDrop(id);
      haptic.party();
      sfx.play('coin');
      celebrate({ emojis: ['🎟️', '🎁', '✨'] });
      // The referral count comes from the drop as it was last rendered, before this entry. With 0
      // referrals the toast invites people back for the next day instead.
      toast.win(my_referrals > 0 ? 'Entered! Referral bonus applied' : 'Entered! Come back tomorrow for another', 'veera');
      onEntered();
    } catch (error) {
      // Failures end here in a buzz and a toast and are not thrown on. On a 409 the drop is loaded
      // anew as well, so that the button can catch up with the server.
      haptic.error();
      toast.err(failureText(error, 'Could not enter'));
      // They are in already: another phone, or an answer that got lost.
      if (error instanceof ApiError && error.status === 409) onEntered();
    }
  };
  return { busy, enter: () => alone(enter) };
}

/** The drop of the hour, with the day's free entry. */
export function DropHero({ d, rules, onEntered, giveaway }: DropHeroProps) {
  const styles = useStyles();
  const glow = useGlow();
  // Runs for giveaways too, since the pill at the top needs `done` in both forms of the card.
  const { done, label } = useCountdown(d.ends_at);
  // Both conditions are needed. A drop that was loaded as live keeps that status until the next
  // load, so when its time runs out on an open screen, `done` closes it. A status other than live
  // closes it even with time left.
  const live = d.status === 'live' && !done;
  return (
    <Animated.View entering={FadeInDown} style={styles.card}>
      <LinearGradient colors={glow} style={styles.glow} />
      <View style={styles.top}>
        <View style={styles.pill}>
          <View style={[styles.dot, live && styles.dotOn]} />
          <Text {...dense} style={styles.pillText}>
            {live ? 'LIVE DROP' : 'ENTRIES CLOSED'}
          </Text>
        </View>
        {!giveaway && (
          <PressScale aria-label="Read drop rules" hitSlop={14} onPress={() => showRules(rules, d)}>
            <Text style={styles.rules}>Rules</Text>
          </PressScale>
        )}
      </View>
      <PrizeArt d={d} size={giveaway ? 112 : 150} />
      <View style={styles.words}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {d.title}
        </Text>
        {d.prize_description !== '' && (
          <Text numberOfLines={2} style={styles.muted}>
            {d.prize_description}
          </Text>
        )}
      </View>
      {giveaway ? <GiveawayHeroBlock g={giveaway} /> : <DailyEntry d={d} live={live} label={label} onEntered={onEntered} />}
    </Animated.View>
  );
}

/**
 * Both props are picked from the card's own, so their types can't drift apart.
 */
interface DailyEntryProps extends Pick<DropHeroProps, 'd' | 'onEntered'> {
  live: boolean;
  /** The time that is left. */
  label: string;
}

/** How one stands, and the free entry of the day. */
function DailyEntry({ d, live, label, onEntered }: DailyEntryProps) {
  const styles = useStyles();
  // The hook sits here and not in `DropHero`, so a card with a giveaway never sets up the daily
  // entry.
  const { busy, enter } = useEnter(d, onEntered);
  // `live` switches between two sets: timer and button, or the closing hint. The three figures
  // stay in both. Within a live drop, `entered_today` turns the button into a disabled ghost and
  // adds the line about tomorrow; it comes from `d`, so it changes with the reload after an entry.
  // With a bonus of 5 from one referral the extra line reads "+5 bonus entries from 1 friend", and
  // with a bonus of 0 it is left out.
  return (
    <>
      {live && (
        <View accessible aria-label={`Ends in ${label}`} style={styles.timer}>
          <Text {...dense} style={styles.overline}>
            ENDS IN
          </Text>
          <Text {...fitOne(0.6)} style={styles.clock}>
            {label}
          </Text>
        </View>
      )}
      <View style={styles.stats}>
        <Stat label="MY ENTRIES">
          <Odometer value={d.my_entries} size={22} style={styles.number} />
        </Stat>
        <Stat label="MY ODDS">
          <Text {...fitOne(0.7)} style={styles.number}>
            {pct(d.odds)}
          </Text>
        </Stat>
        <Stat label="ENTRANTS">
          <Text {...fitOne(0.7)} style={styles.number}>
            {d.entrants}
          </Text>
        </Stat>
      </View>
      {d.my_bonus > 0 && (
        <Text style={styles.bonus}>
          +{d.my_bonus} bonus entries from {d.my_referrals} friend{d.my_referrals === 1 ? '' : 's'}
        </Text>
      )}
      {live && (
        <Button3D
          label={d.entered_today ? 'ENTERED TODAY ✓' : 'ENTER FREE TODAY'}
          tone={d.entered_today ? 'ghost' : 'green'}
          size="lg"
          disabled={d.entered_today}
          loading={busy}
          onPress={() => void enter()}
          style={styles.button}
        />
      )}
      {live && d.entered_today && <Text style={styles.muted}>Next free entry unlocks tomorrow.</Text>}
      {!live && <Text style={styles.hint}>{closedHint(d)}</Text>}
      <Text style={styles.fine}>No purchase necessary · 1 free entry per day · Audited random draw</Text>
    </>
  );
}

/**
 * The figure comes in as children, because one of the three is an animated counter and the others
 * are plain text. A box of fixed height around it keeps the labels below on one line.
 */
function Stat({ label, children }: { label: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.stat}>
      <View style={styles.figure}>{children}</View>
      <Text {...fitOne(0.7)} style={styles.overline}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Both ends share one colour and differ in opacity, so the glow fades out without changing its
 * hue. It starts weaker at night, 0.22 against 0.38. `as const` keeps the pair a tuple and not a
 * list of any length.
 */
const useGlow = makeThemed((_, scheme) => [`rgba(65,166,21,${scheme === 'night' ? 0.22 : 0.38})`, 'rgba(65,166,21,0)'] as const);

/**
 * Translucent white, so the boxes take on a tint of whatever background the card has.
 */
const BOX = 'rgba(255,255,255,0.08)';
const QUIET = 'rgba(255,255,255,0.72)';

/**
 * The texts are white or near white in all schemes, so the card needs a dark background even in
 * the light one; a change to `backgroundColor` has to respect that. `overflow: 'hidden'` cuts the
 * glow to the rounded corners. The glow is positioned absolutely and takes no room from the
 * content, which is drawn after it and so lies on top.
 */
const useStyles = makeStyles((c, scheme) => ({
  card: { overflow: 'hidden', alignItems: 'center', gap: 10, padding: 16, borderRadius: radius.xl, backgroundColor: scheme === 'light' ? c.ink : c.elevated },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  top: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.pill, backgroundColor: BOX },
  pillText: { ...typo.overline, color: C.white },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: C.hare },
  dotOn: { backgroundColor: C.green },
  rules: { ...typo.captionStrong, textDecorationLine: 'underline', color: QUIET },
  words: { gap: 4 },
  title: { fontFamily: F.display, fontSize: 26, lineHeight: 32, letterSpacing: -0.5, textAlign: 'center', color: C.white },
  muted: { fontFamily: F.medium, fontSize: 14, lineHeight: 20, textAlign: 'center', color: QUIET },
  timer: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.md, backgroundColor: BOX },
  overline: { ...typo.overline, color: QUIET },
  clock: { flexShrink: 1, fontFamily: F.display, fontSize: 26, lineHeight: 34, fontVariant: ['tabular-nums'], color: C.white },
  stats: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  stat: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4, paddingVertical: 8, borderRadius: radius.md, backgroundColor: BOX },
  figure: { height: 30, justifyContent: 'center' },
  number: { fontFamily: F.display, fontSize: 22, lineHeight: 28, color: C.white },
  bonus: { ...typo.captionStrong, textAlign: 'center', color: '#8EE35A' },
  button: { alignSelf: 'stretch' },
  hint: { ...typo.headline, textAlign: 'center', color: C.white },
  fine: { fontFamily: F.semi, fontSize: 11.5, lineHeight: 16, textAlign: 'center', color: QUIET },
}));
