/*
 * Suggests pages from the user's interests and college, lets them tick some, and follows those
 * together on the way out. The ticks live in this component as slugs, and a tap on a row changes
 * that list without sending anything. The footer button runs `followAll`, which sends one request
 * per slug, waits for them all, reports how it went and then calls `onDone` whatever the result. A
 * failed follow therefore keeps nobody on this step.
 */
import { type ReactElement, useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { BuzzApi, type InterestGroup } from '@/buzz/BuzzApi';
import { BuzzGlyph } from '@/buzz/BuzzGlyph';
import type { BuzzCardData } from '@/buzz/buzzRecords';
import { useLoad } from '@/core/cache/useLoad';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius } from '@/ui/tokens';
import { authFx } from '../authFx';
import { AuthButton } from '../kit/AuthButton';
import { followersText, kindText } from './followRules';
import { StepPage } from './StepPage';

interface FollowStepProps {
  header: ReactElement;
  /** Topic slugs. */
  interests: readonly string[];
  /**
   * Slug of the chosen college, or null when none was picked.
   */
  college: string | null;
  /**
   * Runs on each way forward: after the follows have settled, at once when nothing is ticked, and
   * on Skip.
   */
  onDone: () => void;
}

/** Null until the server has answered. A failure shows nothing to follow, until the network is back. */
function useSuggestions(interests: readonly string[], college: string | null): InterestGroup[] | null {
  // The key carries both inputs, so other topics or another college load a list of their own.
  // Topics `a` and `b` without a college give `buzz:suggest:a,b:`. Order counts, so `b` before `a`
  // is a separate entry.
  const { data, loading } = useLoad(`buzz:suggest:${interests.join()}:${college ?? ''}`, () =>
    BuzzApi.interestSuggest(interests, college),
  );
  // Data wins even while a load is running, so a list already on screen does not give way to the
  // spinner. Without data, null means still waiting and the empty list means the load is over.
  return data ?? (loading ? null : []);
}

export function FollowStep({ header, interests, college, onDone }: FollowStepProps) {
  const styles = useStyles();
  const { primary } = useColors();
  const groups = useSuggestions(interests, college);
  const [ticked, setTicked] = useState<readonly string[]>([]);
  const [loading, setLoading] = useState(false);

  // Builds a new array, because React would skip the render if the same one came back changed.
  // From `['a', 'b']` a tap on `a` leaves `['b']`, and a second tap puts `a` at the end.
  const toggle = (slug: string) => {
    haptic.tick();
    setTicked(ticked.includes(slug) ? ticked.filter((each) => each !== slug) : [...ticked, slug]);
  };

  const followAll = async () => {
    // With nothing ticked the button reads Continue, so no request goes out and no spinner shows.
    // Each way out of this method plays its own effect, since the fitting one is known only here.
    if (ticked.length === 0) {
      authFx.tap();
      return onDone();
    }
    setLoading(true);
    // `allSettled` does not reject when a follow fails, so the lines below are reached.
    // `Promise.all` would throw at the first failure, leaving `loading` on and `onDone` uncalled.
    const results = await Promise.allSettled(ticked.map((slug) => BuzzApi.follow(slug, true)));
    setLoading(false);
    // With 3 ticked and 1 rejected, `done` is 2 and the toast says "Followed 2. A few did not go
    // through." Only a `done` of 0 gets the other text.
    const done = results.filter(({ status }) => status === 'fulfilled').length;
    if (done === ticked.length) authFx.success();
    else {
      authFx.warn();
      toast.info(
        done === 0
          ? 'Could not follow right now. Find them later on Buzz.'
          : `Followed ${done}. A few did not go through.`,
      );
    }
    // Nothing cancels the requests when the user goes back, so this call can come after the step
    // has gone. The owner of `onDone` has to tell a late call from a timely one, which is why
    // OnboardingSteps names the step being left.
    onDone();
  };

  // The main button is disabled only while `groups` is null. An empty list enables it again, so a
  // failed load does not lock the step.
  return (
    <StepPage
      footer={
        <>
          <AuthButton
            silent
            label={ticked.length > 0 ? `Follow ${ticked.length} selected` : 'Continue'}
            loading={loading}
            disabled={groups === null}
            onPress={() => void followAll()}
          />
          {ticked.length > 0 && <AuthButton kind="text" label="Skip" disabled={loading} onPress={onDone} />}
        </>
      }
    >
      {header}
      {groups === null && <ActivityIndicator color={primary} style={styles.waiting} />}
      {groups?.length === 0 && (
        <Text style={styles.empty}>Nothing to suggest yet. You can find pages on Buzz any time.</Text>
      )}
      {groups?.map(({ label, items }) => (
        <View key={label} style={styles.group}>
          <Text role="heading" aria-level={2} style={styles.label}>
            {label}
          </Text>
          {items.map((card) => (
            <PageRow key={card.slug} card={card} on={ticked.includes(card.slug)} onPress={() => toggle(card.slug)} />
          ))}
        </View>
      ))}
    </StepPage>
  );
}

interface PageRowProps {
  card: BuzzCardData;
  /**
   * Owned by FollowStep; the row keeps no state and only reports presses.
   */
  on: boolean;
  onPress: () => void;
}

function PageRow({ card, on, onPress }: PageRowProps) {
  const styles = useStyles();
  const { name, type, followers } = card;
  const kind = kindText(type);
  // Nothing is followed before the button below says so.
  const mark = on ? 'Selected' : 'Follow';
  // The label on the Pressable speaks the mark, name, kind and plain follower count as one
  // sentence, while the visible count is shortened or worded by `followersText`.
  return (
    <Pressable
      onPress={onPress}
      role="checkbox"
      aria-checked={on}
      aria-label={`${mark} ${name}, ${kind}, ${followers} followers`}
      style={({ pressed }) => [styles.row, on && styles.rowOn, pressed && styles.pressed]}
    >
      <BuzzGlyph e={card} size={44} r={12} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.facts}>
          <Text {...dense} style={styles.kind}>
            {kind}
          </Text>
          <Text {...dense} numberOfLines={1} style={styles.followers}>
            {followersText(followers)}
          </Text>
        </View>
      </View>
      <Text {...dense} style={[styles.mark, on && styles.markOn]}>
        {mark}
      </Text>
    </Pressable>
  );
}

/**
 * `rowOn` and `markOn` change colours only, so ticking a row leaves its border width and padding
 * as they were.
 */
const useStyles = makeStyles((c) => ({
  waiting: { marginTop: 24 },
  empty: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
  group: { gap: 8 },
  label: { fontFamily: F.heavy, fontSize: 16, color: c.text },
  row: {
    minHeight: 66,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderWidth: 1.5,
    borderRadius: radius.lg,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  rowOn: { borderColor: c.primary, backgroundColor: c.greenSoft },
  pressed: { opacity: 0.7 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: F.heavy, fontSize: 15, color: c.text },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  kind: {
    flexShrink: 0,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 6,
    overflow: 'hidden',
    fontFamily: F.heavy,
    fontSize: 11,
    color: c.onPurpleSoft,
    backgroundColor: c.purpleSoft,
  },
  followers: { flexShrink: 1, fontFamily: F.semi, fontSize: 12, color: c.textMuted },
  mark: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: radius.pill,
    overflow: 'hidden',
    fontFamily: F.heavy,
    fontSize: 13,
    color: c.textInverse,
    backgroundColor: c.text,
  },
  markOn: { color: c.onPrimary, backgroundColor: c.primary },
}));
