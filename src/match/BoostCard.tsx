/*
 * Shows four profile and activity steps as a checklist, with a count and a bar that fills up to
 * match. Everything is worked out from the props at each render, so a step ticks itself once the
 * parent passes new figures, and the card stores no progress. Three of the steps open the profile
 * settings; the last one calls back to the parent.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { pushOnce } from '@/nav/pushOnce';
import { knowsCalm } from '@/ui/ease';
import { PressScale } from '@/ui/touch/PressScale';
import { C, minTouch, radius, typo } from '@/ui/tokens';
import { SCOPE_GREEN } from './radar/ScopeArt';

interface BoostCardProps {
  /** How many roast topics and languages the user has named. */
  topics: number;
  /**
   * One language is enough, but its step is done only when `hasPlace` is true as well.
   */
  languages: number;
  hasPlace: boolean;
  hasBirthday: boolean;
  /** Matches that are revealed. */
  revealed: number;
  onMemes: () => void;
}

const editProfile = () => pushOnce('/settings/profile');

/** What makes for better matches, and what of it is done. */
export function BoostCard({ topics, languages, hasPlace, hasBirthday, revealed, onMemes }: BoostCardProps) {
  // The labels also serve as React keys, so no two may be alike. With 3 topics, 1 language, no
  // place, a birthday and no reveal, the first and third steps are done: the count reads 2/4 and
  // the bar goes to 50%.
  const steps = [
    { label: 'Pick 3+ roast topics', done: topics >= 3, act: editProfile },
    { label: 'Add your languages and city', done: languages >= 1 && hasPlace, act: editProfile },
    { label: 'Add your birthday (private) for age-right matches', done: hasBirthday, act: editProfile },
    { label: 'React to posts: 5 shared reactions reveal a match', done: revealed >= 1, act: onMemes },
  ];
  // The total is taken from `steps.length`, so a step added above changes both the count and the
  // bar without further work.
  const done = steps.filter((step) => step.done).length;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text accessibilityRole="header" style={styles.title}>
          Boost your Roast Match
        </Text>
        <Text style={styles.title}>{`${done}/${steps.length}`}</Text>
      </View>
      <Bar k={done / steps.length} />
      {steps.map(({ label, done: isDone, act }) => (
        <PressScale key={label} accessibilityRole="button" accessibilityLabel={isDone ? `${label}, done` : label} disabled={isDone} onPress={act} style={styles.step}>
          <View style={[styles.check, isDone && styles.checked]}>{isDone && <Icon name="check" size={14} color={C.ink} />}</View>
          <Text style={[styles.label, isDone && styles.struck]}>{label}</Text>
          {!isDone && <Text style={styles.go}>GO</Text>}
        </PressScale>
      ))}
    </View>
  );
}

const FILLING = { duration: 700, ...knowsCalm };

function Bar({ k }: { k: number }) {
  // Starting at 0 makes the bar fill from empty when the card first appears.
  const width = useSharedValue(0);
  // `k` is a share from 0 to 1 and is turned into whole percent, so 3 of 4 gives 75. When it
  // changes later, the bar moves on from where it stands.
  useEffect(() => width.set(withTiming(Math.round(100 * k), FILLING)), [width, k]);
  // A percentage of the track needs no measuring of the card's width.
  const filled = useAnimatedStyle(() => ({ width: `${width.get()}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

/**
 * The track clips its overflow, which keeps the fill inside the rounded ends.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: radius.xl, backgroundColor: C.ink2 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: { ...typo.headline, flexShrink: 1, color: C.white },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: minTouch },
  check: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: 'rgba(255,255,255,0.5)' },
  checked: { borderColor: SCOPE_GREEN, backgroundColor: SCOPE_GREEN },
  label: { ...typo.caption, fontSize: 14, flex: 1, color: C.white },
  struck: { textDecorationLine: 'line-through', opacity: 0.45 },
  go: { ...typo.captionStrong, color: SCOPE_GREEN },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.14)' },
  fill: { height: 8, borderRadius: 4, backgroundColor: SCOPE_GREEN },
});
