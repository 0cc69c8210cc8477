/*
 * Draws one plan as a large picture card with its facts laid over the cover. Only the cover takes
 * part in the layout; the shade, date, price and words are placed absolutely and drawn after it,
 * so they lie on top. A press anywhere on the card calls onPress.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitLines } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import type { Plan } from '../plan';
import { fmtWhen } from '../planDates';
import { catOf } from '../planTables';
import { spotsLabel } from '../planWords';
import { PlanCover } from './PlanCover';
import { DateBlock, FriendsStack, PhaseChip, PricePill } from './planMarks';
import { M } from './planPalette';

interface FeaturedCardProps {
  plan: Plan;
  /**
   * Set by the caller, while the height comes from the cover, 220.
   */
  width: number;
  onPress: () => void;
}

/** Dark from where the words begin, whatever the picture shows there. */
const SHADE = ['rgba(10,14,19,0)', 'rgba(10,14,19,0.8)', 'rgba(10,14,19,0.92)'] as const;
/**
 * Pairs with SHADE by index, so both need the same length. The shade begins 70 below the card's
 * top and is 150 high, so it reaches 0.8 at 45 further down, 115 from the top.
 */
const SHADE_AT = [0, 0.3, 1] as const;

/** A plan that the town talks about. */
export function FeaturedCard({ plan, width, onPress }: FeaturedCardProps) {
  // An online plan shows "Online" in both places, whatever city or venue it carries. In person,
  // the small line above the title gives the city, and the fact line prefers the venue and falls
  // back to the city when that is null.
  const { title, category, is_online, city, venue_name, starts_at, price, friends_going } = plan;
  const { emoji, label } = catOf(category);
  return (
    <PressScale role="button" aria-label={`Featured: ${title}, ${fmtWhen(starts_at)}`} feedback="none" onPress={onPress} style={[styles.card, { width }]}>
      <PlanCover plan={plan} height={220} emojiSize={84} />
      <LinearGradient colors={SHADE} locations={SHADE_AT} style={styles.shade} />
      <View style={styles.date}>
        <DateBlock iso={starts_at} dark />
      </View>
      <View style={styles.price}>
        <PricePill price={price} />
      </View>
      <View style={styles.words}>
        <View style={styles.row}>
          <PhaseChip plan={plan} />
        </View>
        <Text {...dense} numberOfLines={1} style={styles.kind}>
          {emoji} {`${label} · ${is_online ? 'Online' : city}`.toUpperCase()}
        </Text>
        <Text {...fitLines(2)} style={styles.title}>
          {title}
        </Text>
        <View style={styles.row}>
          <Text {...dense} numberOfLines={2} style={styles.fact}>
            {fmtWhen(starts_at)} · {is_online ? 'Online' : (venue_name ?? city)}
          </Text>
          {friends_going.length > 0 ? (
            <FriendsStack people={friends_going} label={false} size={20} />
          ) : (
            <Text {...dense} style={styles.spots}>
              {spotsLabel(plan)}
            </Text>
          )}
        </View>
      </View>
    </PressScale>
  );
}

/**
 * The words hang from the bottom edge, so a title of two lines grows upwards into the picture
 * instead of out of the card. Colours come from M, not useM, because the text lies on the dark
 * shade and not on a themed surface.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 26, overflow: 'hidden' },
  shade: { position: 'absolute', top: 70, right: 0, bottom: 0, left: 0 },
  date: { position: 'absolute', top: 14, left: 14 },
  price: { position: 'absolute', top: 14, right: 14 },
  words: { position: 'absolute', right: 16, bottom: 14, left: 16, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kind: { fontFamily: F.black, fontSize: 11, lineHeight: 15, letterSpacing: 0.6, color: M.accent, textShadowColor: 'rgba(0,0,0,0.8)', textShadowRadius: 5 },
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 26, color: M.white },
  fact: { flex: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: M.body },
  spots: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 18, color: M.white },
});
