/*
 * Draws a plan as a row for lists, with the cover on the left and its facts on the right. The plan
 * supplies all the content; the index only sets how late the card fades in, and showStatus decides
 * whether a plan that isn't approved says so. Colours come from useM, as the words stand on the
 * themed surface.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { dense, fitLines } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { F } from '@/ui/tokens';
import type { Plan } from '../plan';
import { fmtWhen } from '../planDates';
import { catOf } from '../planTables';
import { placeOf } from '../planWords';
import { PlanCover } from './PlanCover';
import { DateBlock, FriendsStack, PhaseChip, PricePill, SpotsBar, StatusBadge } from './planMarks';
import { useM } from './planPalette';

interface PlanCardProps {
  plan: Plan;
  /** Its place in the list: later cards arrive later. */
  i?: number;
  onPress: () => void;
  /** For plans of one's own. */
  showStatus?: boolean;
}

const STAGGER_MS = 50;
/**
 * The delay stops growing here: card 3 waits 150 ms, card 6 and those after it 300 ms. Without the
 * limit card 40 would stay invisible for two seconds.
 */
const LAST = 6;

/** A plan in a list. */
export function PlanCard({ plan, i = 0, onPress, showStatus = false }: PlanCardProps) {
  const m = useM();
  // With showStatus on, any status but approved brings up the badge and hides the FEATURED mark,
  // so the line doesn't claim both. Without showStatus a featured plan is marked whatever its
  // status. The marks are nested in the category's Text, so all of it is cut as one line when
  // space runs out.
  const { title, category, featured, status, buzz, starts_at, price, booked, capacity, friends_going } = plan;
  return (
    <Animated.View entering={FadeInDown.delay(STAGGER_MS * Math.min(i, LAST))}>
      <PressScale role="button" aria-label={title} feedback="none" onPress={onPress} style={[styles.card, { backgroundColor: m.surface, borderColor: m.line }]}>
        <View>
          <PlanCover plan={plan} height={128} radius={18} emojiSize={44} style={styles.cover} />
          <View style={styles.date}>
            <DateBlock iso={starts_at} dark />
          </View>
          <View style={styles.phase}>
            <PhaseChip plan={plan} />
          </View>
        </View>
        <View style={styles.words}>
          <View style={styles.line}>
            <Text {...dense} numberOfLines={1} style={[styles.kind, { color: m.sub }]}>
              {catOf(category).label.toUpperCase()}
              {featured && !(showStatus && status !== 'approved') && <Text style={{ color: m.accentText }}> · FEATURED</Text>}
              {buzz && <Text style={{ color: m.accentText }}> · {(buzz.short_code ?? buzz.name).toUpperCase()}</Text>}
            </Text>
            {showStatus && status !== 'approved' && <StatusBadge status={status} />}
          </View>
          <Text {...fitLines(2)} style={[styles.title, { color: m.text }]}>
            {title}
          </Text>
          <Fact icon="clock" text={fmtWhen(starts_at)} />
          <Fact icon="location" text={placeOf(plan)} />
          <View style={styles.line}>
            <PricePill price={price} />
            <SpotsBar booked={booked} capacity={capacity} />
          </View>
          <FriendsStack people={friends_going} size={18} />
        </View>
      </PressScale>
    </Animated.View>
  );
}

/**
 * A small icon with up to two lines of text; flexShrink on the text makes it wrap within the row
 * instead of pushing past the edge.
 */
function Fact({ icon, text }: { icon: 'clock' | 'location'; text: string }) {
  const { sub } = useM();
  return (
    <View style={styles.line}>
      <Icon name={icon} size={13} color={sub} />
      <Text {...dense} numberOfLines={2} style={[styles.fact, { color: sub }]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The cover's fixed 112 leaves the rest of the row to the words, and minWidth 0 lets that column
 * get narrower than its content. The phase box spans the cover from side to side only to centre
 * its chip. Cover (128), padding (20) and border (2) make a card at least 150 high.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 10, borderRadius: 26, borderWidth: 1 },
  cover: { width: 112 },
  date: { position: 'absolute', top: 8, left: 8 },
  phase: { position: 'absolute', right: 0, bottom: 8, left: 0, alignItems: 'center' },
  words: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  kind: { flexShrink: 1, fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.6 },
  title: { fontFamily: F.display, fontSize: 17, lineHeight: 21 },
  fact: { flexShrink: 1, fontFamily: F.semi, fontSize: 12.5, lineHeight: 17 },
});
