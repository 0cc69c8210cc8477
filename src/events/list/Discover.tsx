/*
 * Shows the plans of one city under two rows of filter chips, with featured ones in a carousel and
 * then all of them grouped by day. The city and the search words come from the parent; the day,
 * type and free filters live here. Both together make the key and the request of one load, so any
 * change leads to another list. What is drawn below the chips follows from that load: an error, a
 * skeleton, the list, or an empty box whose button offers a way on.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { useNavContent } from '@/nav/useNavContent';
import { dense } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { RefreshControl } from '@/ui/RefreshControl';
import { Skeleton } from '@/ui/Skeleton';
import { SnapCarousel } from '@/ui/SnapCarousel';
import { haptic } from '@/ui/touch/haptic';
import { F } from '@/ui/tokens';
import { useReturn } from '@/ui/useReturn';
import { FeaturedCard } from '../kit/FeaturedCard';
import { PlanCard } from '../kit/PlanCard';
import { SectionHeader } from '../kit/planMarks';
import { useM } from '../kit/planPalette';
import { Plans } from '../Plans';
import { CATEGORIES, type PlanCity } from '../planTables';
import { groupByDay, planPhase } from '../planWords';
import { hostPlan, openPlan } from './openPlan';
import { Chip, EmptyBox, ErrorBox, ListSkeleton } from './pieces';
import { DAY_RANGES, NO_FILTERS, plansKey, summaryOf } from './planFilters';

interface DiscoverProps {
  city: PlanCity;
  onCity: (city: PlanCity) => void;
  q: string;
  onClearSearch: () => void;
}

/** What goes on in town, by day. */
export function Discover({ city, onCity, q, onClearSearch }: DiscoverProps) {
  const m = useM();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [filters, setFilters] = useState(NO_FILTERS);
  const { when, category, free } = filters;
  // The key and the request are built from the same city, filters and words. A new filter has to
  // go into both, or two different lists would share one key.
  const { data, error, refreshing, refresh, reload, silent } = useLoad(plansKey(city, filters, q), () => Plans.list({ city, when, category, free, q }));
  useReturn(() => void silent());
  // An empty answer counts as content too; only a load without any data yet does not.
  useNavContent('events', data !== undefined);

  const plans = data?.events ?? [];
  const summary = summaryOf(filters, q);
  // The rail goes away as soon as a filter or search is on, and it leaves out cancelled plans. The
  // day groups below are made from the whole list, so a featured plan shows up there as well.
  const featured = summary ? [] : plans.filter((plan) => plan.featured && planPhase(plan) !== 'cancelled');
  // Resets both halves of the narrowing, the chips here and the words held by the parent. The city
  // stays as chosen.
  const clear = () => {
    setFilters(NO_FILTERS);
    onClearSearch();
  };

  const content = () => {
    // The error takes the screen only when there is nothing to show. If a refresh fails while data
    // is held, the list stays.
    if (!data && error !== null) return <ErrorBox text={error} onRetry={reload} />;
    if (!data) {
      return (
        <>
          <Skeleton h={220} r={26} />
          <ListSkeleton />
        </>
      );
    }
    if (plans.length > 0) {
      // Both widths given to the carousel must agree, since one sizes the item and the other the
      // card in it: a 390 wide window gives 342, an 800 wide one stops at 420. The group key adds
      // the first plan's id to the title, so two groups with the same title stay apart; it relies
      // on groups never being empty.
      return (
        <>
          {featured.length > 0 && (
            <>
              <SectionHeader title="Featured" />
              <View style={styles.rail}>
                <SnapCarousel data={featured} itemWidth={Math.min(width - 48, 420)} keyOf={({ id }) => id} render={(plan) => <FeaturedCard plan={plan} width={Math.min(width - 48, 420)} onPress={() => openPlan(plan)} />} />
              </View>
            </>
          )}
          {groupByDay(plans).map(({ title, items }) => (
            <View key={`${title} ${items[0]!.id}`} style={styles.day}>
              <SectionHeader title={title} count={items.length} />
              {items.map((plan, i) => (
                <PlanCard key={plan.id} plan={plan} i={i} onPress={() => openPlan(plan)} />
              ))}
            </View>
          ))}
        </>
      );
    }
    const anywhere = city === 'All';
    // Filters are blamed before the city: with a summary present, clearing is the useful way out,
    // even if the city has no plans at all.
    if (summary) {
      const body = `No plans in ${anywhere ? 'any city' : city} for ${summary}.`;
      return <EmptyBox emoji="🔍" title="Nothing matches" body={body} action={{ label: 'Clear filters', onPress: clear }} />;
    }
    // With all cities shown there is nothing left to widen, so the button offers hosting;
    // otherwise it switches the parent to 'All'.
    return anywhere ? (
      <EmptyBox emoji="🗓️" title="No plans in your area yet" body="Be the first — host a games night or a chai meetup." action={{ label: 'Host a plan', onPress: hostPlan }} />
    ) : (
      <EmptyBox
        emoji="🗓️"
        title={`No plans in ${city} yet`}
        body="Try another city, or be the first to host one here."
        action={{ label: 'Show all cities', onPress: () => onCity('All') }}
      />
    );
  };

  // Each chip copies the filters and changes one field, so the others survive. Pressing the active
  // type again sets it back to null, the same as "All types". The 110 below the content lets the
  // last card scroll clear of the parent's floating button, which takes up 52 plus 18.
  return (
    <KeyboardScreen
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} color={m.accent} />}
      contentContainerStyle={[styles.column, { paddingBottom: bottom + 110 }]}
    >
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.rail} contentContainerStyle={styles.chips}>
        {DAY_RANGES.map(({ id, label }) => (
          <Chip key={id} label={label} active={id === when} onPress={() => setFilters({ ...filters, when: id })} />
        ))}
        <View style={[styles.rule, { backgroundColor: m.line }]} />
        <Chip label="Free only" emoji="🆓" active={free} onPress={() => setFilters({ ...filters, free: !free })} />
      </ScrollView>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.rail} contentContainerStyle={styles.chips}>
        <Chip label="All types" active={category === null} onPress={() => setFilters({ ...filters, category: null })} />
        {CATEGORIES.map(({ id, label, emoji }) => (
          <Chip key={id} label={label} emoji={emoji} active={id === category} onPress={() => setFilters({ ...filters, category: id === category ? null : id })} />
        ))}
      </ScrollView>
      {summary !== '' && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.filtered}>
          <Text {...dense} numberOfLines={1} aria-live="polite" style={[styles.summary, { color: m.sub }]}>
            {data ? `${plans.length} plan${plans.length === 1 ? '' : 's'}` : 'Filtering'} · {summary}
          </Text>
          <Pressable
            role="button"
            aria-label="Clear filters"
            hitSlop={12}
            onPress={() => {
              // The tick sits here and not in clear, because the button of the empty box calls
              // clear too.
              haptic.tick();
              clear();
            }}
          >
            <Text {...dense} style={[styles.clear, { color: m.accentText }]}>
              Clear all
            </Text>
          </Pressable>
        </Animated.View>
      )}
      {content()}
    </KeyboardScreen>
  );
}

/**
 * The column insets its content by this much and the rails take it back with a negative margin, so
 * they scroll from edge to edge while their chips still start in line with the rest.
 */
const MARGIN = 18;

const styles = StyleSheet.create({
  column: { gap: 12, paddingHorizontal: MARGIN, paddingTop: 4 },
  rail: { marginHorizontal: -MARGIN, flexGrow: 0 },
  chips: { alignItems: 'center', gap: 8, paddingHorizontal: MARGIN },
  rule: { width: 1, height: 20 },
  filtered: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  summary: { flex: 1, fontFamily: F.semi, fontSize: 14, lineHeight: 19 },
  clear: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19 },
  day: { gap: 12 },
});
