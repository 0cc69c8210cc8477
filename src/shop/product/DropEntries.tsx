/*
 * Waits after a purchase for the draw entries the order earned, then announces them. The state
 * starts as waiting and settles once, either to the entries or to an empty result. Entries that
 * arrive refresh the giveaways and, if the screen is still active, set off the win effects. A
 * skill question follows below the card while it is unanswered.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import type { ProductDrop } from '@/core/records/productDrop';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useLatest } from '@/motion/useLatest';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { liveWords } from '@/ui/liveWords';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { entriesWord } from '../drops/productDropRules';
import { SkillCard } from '../giveaway/SkillCard';
import { type OrderEntries, refreshGiveaways, waitForOrderEntries } from '../giveaway/GiveawayApi';

interface DropEntriesProps {
  drop: ProductDrop;
  orderId: string;
  /** The payment is yet to be confirmed, and the page says so already. */
  pending: boolean;
}

/** What a purchase brought into the product's lucky draw; it takes the server a moment. On a dark page. */
export function DropEntries({ drop, orderId, pending }: DropEntriesProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Kept as a ref because the answer comes long after the effect started; a plain value would tell
  // whether the screen was active at mount.
  const active = useLatest(useActive());
  // Null means the wait ended without entries, which is why waiting needs a value of its own.
  const [found, setFound] = useState<OrderEntries | null | 'waiting'>('waiting');
  useEffect(() => {
    // Unmounting does not stop the wait itself; this flag makes a late answer do nothing, so no
    // confetti falls over another page.
    let open = true;
    void waitForOrderEntries(orderId).then((entries) => {
      if (!open) return;
      setFound(entries);
      if (!entries) return;
      // Comes before the check for activity, so the giveaways are refreshed even when the shopper
      // is looking elsewhere. Only the effects after it depend on the screen being active.
      refreshGiveaways();
      if (!active.current) return;
      juice.win();
      if (!calm) celebrate({ emojis: ['🎁', '🎟️', '✨'], count: 18 });
    });
    return () => {
      open = false;
    };
    // An order is looked up once.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  if (found === 'waiting') return <Text style={styles.line}>Adding your drop entries…</Text>;
  if (!found) return pending ? null : <Text style={styles.line}>Your entries will show on the drop in a moment.</Text>;
  // Past both returns, found can only be the entries. A null total drops its line, and a missing
  // prize title falls back to that of the drop.
  const { entries, myTotal, prizeTitle, giveawayId, skill } = found;
  return (
    <>
      <Animated.View entering={calm ? FadeIn : FadeInDown.springify().damping(16).mass(1).stiffness(100)} style={styles.card}>
        <View {...liveWords} style={styles.words}>
          <Text style={styles.title}>
            🎁 You&apos;re in! +{entries} {entriesWord(entries)}
          </Text>
          {myTotal !== null && (
            <Text style={styles.total}>
              {myTotal} {entriesWord(myTotal)} total
            </Text>
          )}
          <Text style={styles.line}>for {prizeTitle ?? drop.prize.title}. Odds = your entries ÷ total entries. Refunds remove purchase entries.</Text>
        </View>
      </Animated.View>
      {giveawayId && skill && !skill.answered && !skill.correct && <SkillCard giveawayId={giveawayId} skill={skill} dark />}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignSelf: 'stretch', padding: 16, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.1)' },
  words: { alignItems: 'center', gap: 4 },
  title: { ...typo.title3, textAlign: 'center', color: c.white },
  total: { ...typo.headline, textAlign: 'center', color: c.white },
  line: { fontFamily: F.medium, fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
}));
