/*
 * Lists the plans one goes to or hosts, split into upcoming and past. One load brings both lists,
 * so the switch at the top only picks which is drawn and sends no request. The load is repeated on
 * a timer, and each render works out the split, the order and the counts again from what it
 * returned.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoad } from '@/core/cache/useLoad';
import { RefreshControl } from '@/ui/RefreshControl';
import { F } from '@/ui/tokens';
import { usePoll } from '@/ui/usePoll';
import { PlanCard } from '../kit/PlanCard';
import { SectionHeader } from '../kit/planMarks';
import { useM } from '../kit/planPalette';
import type { Plan } from '../plan';
import { Plans } from '../Plans';
import { planPhase } from '../planWords';
import { hostPlan, openPlan } from './openPlan';
import { EmptyBox, ErrorBox, ListSkeleton, Segmented } from './pieces';

export const MY_PLANS_KEY = 'plans:mine';
const LOOK_MS = 15_000;

/**
 * Earliest first; swap the arguments for latest first.
 */
const byStart = (a: Plan, b: Plan) => Date.parse(a.starts_at) - Date.parse(b.starts_at);

/** Where one goes, and what one hosts. */
export function MyPlans({ onDiscover }: { onDiscover: () => void }) {
  const m = useM();
  const { bottom } = useSafeAreaInsets();
  const [shown, setShown] = useState<'going' | 'hosting'>('going');
  const { data, error, refreshing, refresh, reload, silent } = useLoad(MY_PLANS_KEY, Plans.mine);
  // A review takes a minute or two, and guests come meanwhile.
  usePoll(silent, LOOK_MS);
  const plans = data?.[shown] ?? [];
  // The filter makes a new array, so sorting does not disturb the loaded data. Past plans run
  // backwards, with the latest on top.
  const past = plans.filter((plan) => planPhase(plan) === 'ended').sort((a, b) => byStart(b, a));
  // Everything that has not ended, so a plan under way is listed here too. Looking plans up by
  // identity works because both lists are filtered from the same array.
  const upcoming = plans.filter((plan) => !past.includes(plan)).sort(byStart);
  // Until the data is there the label stands alone, so a load in progress does not look like a
  // count of 0.
  const counted = (label: string, list?: Plan[]) => (list ? `${label} · ${list.length}` : label);

  // Gives false for an empty list, which React draws as nothing, so no heading stands without
  // plans. The reviewer's note needs both the rejected status and a reason.
  const section = (title: string, items: Plan[]) =>
    items.length > 0 && (
      <>
        <SectionHeader title={title} count={items.length} />
        {items.map((plan, i) => (
          <View key={plan.id} style={styles.plan}>
            <PlanCard plan={plan} i={i} showStatus onPress={() => openPlan(plan)} />
            {plan.status === 'rejected' && plan.reject_reason && <Text style={[styles.note, { color: m.danger }]}>Reviewer note: {plan.reject_reason}</Text>}
          </View>
        ))}
      </>
    );

  const content = () => {
    // Without data it is either still loading or has failed; once data is held, a failed repeat
    // leaves the list in place.
    if (!data) return error === null ? <ListSkeleton /> : <ErrorBox text={error} onRetry={reload} />;
    if (plans.length > 0) {
      return (
        <>
          {section('Upcoming', upcoming)}
          {section('Past', past)}
        </>
      );
    }
    return shown === 'going' ? (
      <EmptyBox emoji="🎟️" title="No plans yet" body="RSVP to something this weekend. Real faces, mild awkwardness." action={{ label: 'Discover plans', onPress: onDiscover }} />
    ) : (
      <EmptyBox
        emoji="🪩"
        title="You're not hosting anything"
        body="Host a plan — we review it, then it goes live for everyone nearby."
        action={{ label: 'Host a plan', onPress: hostPlan }}
      />
    );
  };

  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} color={m.accent} />}
      contentContainerStyle={[styles.column, { paddingBottom: bottom + 110 }]}
    >
      <Segmented
        value={shown}
        items={[
          ['going', counted('Going', data?.going)],
          ['hosting', counted('Hosting', data?.hosting)],
        ]}
        onChange={setShown}
      />
      {content()}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12, paddingHorizontal: 18, paddingTop: 4 },
  plan: { gap: 6 },
  note: { paddingHorizontal: 10, fontFamily: F.semi, fontSize: 13.5, lineHeight: 18 },
});
