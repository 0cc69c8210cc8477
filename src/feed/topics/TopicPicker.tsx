/*
 * Lets someone choose a limited number of roast topics, shown as chips or as large illustrated
 * cards. It keeps no selection of its own: a press works out the next list from `value` and hands
 * it to `onChange`, and the marks move once the caller passes that list back. Both looks share the
 * same toggle, so the limit and the order of picks hold for either.
 */
import { StyleSheet, Text, View } from 'react-native';
import { IconCheck, IconPlus } from '@/art/glyphs';
import { TOPIC_ART } from '@/art/interestNames';
import { ROAST_TOPICS, type RoastTopic } from '@/core/posts/roastTopics';
import { fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius } from '@/ui/tokens';
import { accentAt, InterestScene } from './InterestScene';
import { TopicChip, type TopicTone } from './TopicChip';
import { topicText } from './topicText';

interface TopicPickerProps {
  /** Slugs in the order in which they were picked. */
  value: readonly string[];
  /**
   * Gets a new array each time; `value` itself is left untouched. It is not called when the limit
   * turns a pick away.
   */
  onChange: (value: string[]) => void;
  max?: number;
  /**
   * Reaches the chips only; the cards take their colours from the theme.
   */
  tone?: TopicTone;
  /** Large cards with a picture instead of chips. */
  illustrated?: boolean;
}

export function TopicPicker({ value, onChange, max = 6, tone = 'light', illustrated = false }: TopicPickerProps) {
  const toggle = (slug: string) => {
    // Removal is tested before the limit, so a full selection can still be reduced. With a `max`
    // of 2 and a, b chosen, pressing c only warns, while pressing a leaves b.
    if (value.includes(slug)) {
      onChange(value.filter((chosen) => chosen !== slug));
    } else if (value.length >= max) {
      haptic.warn();
      toast.info(`Pick up to ${max}. Unselect one first.`);
    } else {
      // Added at the end, which keeps the order of picking: a topic that is dropped and picked
      // again moves to the last place.
      onChange([...value, slug]);
    }
  };
  return (
    <View style={illustrated ? layout.cards : layout.chips}>
      {ROAST_TOPICS.map((topic, position) => {
        const on = value.includes(topic.slug);
        const press = () => toggle(topic.slug);
        return illustrated ? (
          <TopicCard key={topic.slug} topic={topic} position={position} on={on} onPress={press} />
        ) : (
          <TopicChip key={topic.slug} slug={topic.slug} on={on} tone={tone} onPress={press} />
        );
      })}
    </View>
  );
}

interface TopicCardProps {
  topic: RoastTopic;
  position: number;
  on: boolean;
  onPress: () => void;
}

/**
 * One position drives both the soft colour of the well and the scene inside it, so they match:
 * position 5 gives `purpleSoft` behind a purple burst tilted by 14 degrees. A topic without a
 * picture shows 'chat'.
 */
function TopicCard({ topic, position, on, onPress }: TopicCardProps) {
  const styles = useStyles();
  const c = useColors();
  return (
    <PressScale
      feedback="tick"
      sound="ui_toggle"
      onPress={onPress}
      role="checkbox"
      aria-checked={on}
      aria-label={topic.label}
      style={[styles.card, on && styles.cardOn]}
    >
      <View style={[styles.well, { backgroundColor: c[`${accentAt(position)}Soft`] }]}>
        <InterestScene art={TOPIC_ART[topic.slug] ?? 'chat'} size={82} variant={position} />
      </View>
      <View style={styles.caption}>
        <Text {...fitOne(0.8)} style={styles.name}>
          {topicText(topic.label)}
        </Text>
        <View style={[styles.mark, on && styles.markOn]}>
          {on ? (
            <IconCheck size={14} color={c.onPrimary} strokeWidth={3} />
          ) : (
            <IconPlus size={14} color={c.textBody} strokeWidth={2.6} />
          )}
        </View>
      </View>
    </PressScale>
  );
}

const layout = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});

/**
 * The minimum width puts two cards in a row: twice 45% leaves a tenth for the gap, and a third
 * card cannot fit. As cards grow to fill their row, a last one left alone takes the full width.
 */
const useStyles = makeStyles((c) => ({
  card: {
    minWidth: '45%',
    flexBasis: 0,
    flexGrow: 1,
    padding: 7,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderBottomWidth: 4,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  cardOn: { borderColor: c.primary, backgroundColor: c.greenSoft },
  well: { height: 94, borderRadius: 14, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingTop: 8, paddingLeft: 3, paddingBottom: 2 },
  name: { flex: 1, fontFamily: F.displayBold, fontSize: 15, letterSpacing: -0.3, color: c.text },
  mark: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.surface2,
  },
  markOn: { backgroundColor: c.primary },
}));
