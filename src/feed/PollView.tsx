/*
 * Draws a poll as a column of bars that are vote buttons at first and results later. The tally and
 * a running clock give the percentages, the line of totals and one flag that tells the bars
 * whether to show results. A press only goes up through `onVote`: no vote is kept here, so a bar
 * changes when the caller passes a new `poll`. Each bar then moves its own fill to the new share.
 */
import { memo, useEffect, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { type PollTally, toPoll } from '@/core/records/post';
import { useCalm } from '@/ui/calm';
import { compact } from '@/ui/format';
import { useCountdownNow } from '@/ui/screenHooks';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ENDED, percents, timeLeft } from './pollRules';

/**
 * Kept outside the component so that the countdown gets the same function at each render.
 */
const everyMinute = () => 60_000;

interface PollViewProps {
  options: readonly string[];
  poll: PollTally | null;
  /** Whether this user may vote here. */
  canVote: boolean;
  /** A vote is under way. */
  busy?: boolean;
  onVote: (index: number) => void;
  /** Such as why the user can't vote. */
  hint?: string;
  id?: string;
}

/** The poll of a post or a chat: its results stay hidden until one has voted. */
export const PollView = memo(function PollView({ options, poll, canVote, busy = false, onVote, hint, id = '' }: PollViewProps) {
  const styles = useStyles();
  // Without a tally an empty one for that many options stands in, so the options are still drawn
  // and the lines below need no null checks.
  const tally = poll ?? toPoll(null, options.length);
  // A closed poll has no end to wait for, so the countdown gets NaN in place of a time.
  const now = useCountdownNow(tally.closed ? NaN : Date.parse(tally.ends_at), everyMinute);
  const left = timeLeft(tally.ends_at, tally.closed, now);
  // The clock can end a poll as well as its record. That way an open screen turns to results with
  // no new data.
  const closed = tally.closed || left === ENDED;
  // Compared with null, since a vote for the first option is 0 and would count as false.
  const shown = tally.mine !== null || closed;
  const pcts = percents(tally.counts);
  // The extra 0 keeps an empty list from giving -Infinity. Options that tie for the highest count
  // all lead, and with no votes none does.
  const most = Math.max(0, ...tally.counts);

  const votes = `${compact(tally.total)} ${tally.total === 1 ? 'vote' : 'votes'}`;
  // Parts that are false or missing drop out together with their dot: "2 votes · 5h left · Tap to
  // vote" loses its last part once the user has voted.
  const meta = [votes, left, !shown && canVote && 'Tap to vote', hint].filter(Boolean).join(' · ');
  return (
    <View accessibilityRole="radiogroup" aria-label="Poll" style={styles.poll}>
      {options.map((label, i) => {
        // A tally with fewer counts than there are options reads as 0 for the rest.
        const count = tally.counts[i] ?? 0;
        return (
          <OptionBar
            key={`${id}:${i}:${label}`}
            label={label}
            pct={pcts[i] ?? 0}
            count={count}
            shown={shown}
            mine={tally.mine === i}
            leading={shown && most > 0 && count === most}
            index={i}
            disabled={shown || busy || !canVote}
            onPress={onVote}
          />
        );
      })}
      <Text accessibilityLiveRegion="polite" style={styles.meta}>
        {meta}
      </Text>
    </View>
  );
});

interface OptionBarProps {
  label: string;
  /**
   * Out of 100, not a fraction.
   */
  pct: number;
  count: number;
  shown: boolean;
  mine: boolean;
  leading: boolean;
  index: number;
  disabled: boolean;
  /**
   * Takes the index so that one `onVote` can be handed to all the bars. A new closure for each
   * would make `memo` useless here.
   */
  onPress: (index: number) => void;
}

const filling = { duration: 520, easing: Easing.out(Easing.cubic) };

/**
 * One option of the poll. Until `shown` is set, neither the fill, the text nor the spoken label
 * gives away its count.
 */
const OptionBar = memo(function OptionBar({ label, pct, count, shown, mine, leading, index, disabled, onPress }: OptionBarProps) {
  const styles = useStyles();
  const colors = useColors();
  const calm = useCalm();
  // The fill is scaled from 0 to 1, so 67 percent becomes 0.67. Hidden results stay at 0.
  const target = shown ? pct / 100 : 0;
  // Starts at its target, so a bar that mounts with results already shown is full at once and
  // doesn't animate.
  const fill = useSharedValue(target);
  // A vote that is refused at once takes back a bar that hasn't started to fill.
  const aim = useRef(target);
  useEffect(() => {
    // The effect also runs on mount and when `calm` or `index` changes, and none of these should
    // restart the fill. The comparison is with the last target, since during the delay the fill
    // itself still stands at its old value.
    if (aim.current === target) return;
    aim.current = target;
    // The bars start 40 ms apart, so the third one, index 2, waits 80 ms. In calm mode the fill
    // jumps to its target.
    fill.set(calm ? target : withDelay(40 * index, withTiming(target, filling)));
  }, [fill, target, calm, index]);
  const filled = useAnimatedStyle(() => ({ transform: [{ scaleX: fill.get() }] }));

  // The user's own vote decides the colour before the lead does, so a leading option that is also
  // theirs is green.
  const fillColor = mine ? colors.greenSoft : leading ? colors.blueSoft : colors.pressed;
  const ink = mine ? colors.onGreenSoft : colors.text;
  // Reads like "Chai, 67 percent, 2 votes, your vote". It replaces the texts inside the bar for a
  // screen reader, so it has to carry all of them.
  const result = `${label}, ${pct} percent, ${count} ${count === 1 ? 'vote' : 'votes'}${mine ? ', your vote' : ''}`;
  return (
    <Pressable
      disabled={disabled}
      accessibilityRole={shown ? 'text' : 'button'}
      aria-label={shown ? result : `Vote ${label}`}
      aria-selected={mine}
      onPress={() => onPress(index)}
      style={({ pressed }) => [styles.bar, !shown && styles.open, mine && styles.mine, pressed && styles.pressed]}
    >
      <Animated.View style={[styles.fill, { backgroundColor: fillColor }, filled]} />
      <Text style={[styles.label, (mine || leading) && styles.strong, { color: ink }]}>
        {label}
      </Text>
      {mine && (
        <View>
          <Icon name="check-circle" size={18} color={ink} />
        </View>
      )}
      <View style={styles.gap} />
      {shown && <Text numberOfLines={1} style={[styles.pct, { color: mine ? ink : leading ? colors.text : colors.textMuted }]}>{`${pct}%`}</Text>}
    </Pressable>
  );
});

/**
 * The fill covers the whole bar and is scaled from its left edge, and `overflow` cuts it to the
 * round corners. The transparent border holds the place that `mine` later colours, so the colour
 * alone doesn't shift the words.
 */
const useStyles = makeStyles((c) => ({
  poll: { gap: 8 },
  bar: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: c.surface2,
    overflow: 'hidden',
  },
  open: { backgroundColor: c.surface, borderColor: c.chipBorder, borderBottomWidth: 3 },
  mine: { borderColor: c.green },
  pressed: { opacity: 0.85, transform: [{ translateY: 1 }] },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, transformOrigin: 'left' },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 20 },
  strong: { fontFamily: F.black },
  gap: { flex: 1 },
  pct: { minWidth: 38, flexShrink: 0, textAlign: 'right', fontFamily: F.black, fontSize: 15, fontVariant: ['tabular-nums'] },
  meta: { ...typo.caption, color: c.textMuted },
}));
