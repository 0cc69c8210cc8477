/*
 * Shows the featured drop on top and below it a tablist with the live, upcoming and past drops. A
 * ticking clock is the source of everything here: on each change the drops are sorted into lists
 * again, and the hero, the rows and the polling follow from those. The only choice the user makes
 * is which list is open. New data comes from the parent, through `ask` and `onEntered`.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { ShopDrop } from '@/core/rest/apiShop';
import { fitOne } from '@/ui/fitText';
import { useCountdownNow } from '@/ui/screenHooks';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F, radius, typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePoll } from '@/ui/usePoll';
import { DropHero } from '../drops/DropHero';
import { type DropKind, dropLists } from '../drops/dropTexts';
import type { Giveaway } from '../giveaway/giveaway';
import { MiniDrop } from '../drops/MiniDrop';
import { NoDropCard } from '../drops/NoDropCard';

/**
 * `kind` doubles as the key into the sorted lists. Each kind needs an entry here, because the text
 * for an empty list is looked up without a fallback.
 */
const LISTS: { kind: DropKind; label: string; none: string }[] = [
  { kind: 'live', label: 'Live', none: 'Nothing is open right now.' },
  { kind: 'upcoming', label: 'Upcoming', none: 'The next drop is still being wrapped.' },
  { kind: 'past', label: 'Results', none: 'No winners yet. Could be you.' },
];

interface DropsSectionProps {
  drops: readonly ShopDrop[];
  /** Some drops stand for one. */
  giveaways?: readonly Giveaway[];
  rules: string;
  onEntered: () => void;
  /** Asks the server for the drops. */
  ask: () => Promise<unknown>;
}

const OPENING_POLL_MS = 3000;

/** The drop of the hour, then all of them. They change lists by the clock. */
export function DropsSection({ drops, giveaways, rules, onEntered, ask }: DropsSectionProps) {
  const styles = useStyles();
  // The clock is given the latest end of all drops. The leading 0 covers an empty list, where
  // Math.max would yield -Infinity, and `|| 0` keeps one unreadable date from turning the result
  // into NaN.
  const now = useCountdownNow(Math.max(0, ...drops.map(({ ends_at }) => Date.parse(ends_at) || 0)));
  const [asked] = useKeyedState(drops, now);
  const lists = dropLists(drops, now, asked);
  const [kind, setKind] = useState<DropKind>('live');
  // Undefined when nothing is live; the card without a drop then takes the place of the hero, and
  // names the next drop if there is one.
  const [featured] = lists.live;
  const [next] = lists.upcoming;
  // True while the first upcoming drop has reached its start but is still listed as upcoming. A
  // drop due at 12:00:00 that is still there at 12:00:01 meets the condition; once it has moved to
  // another list, a next one due at 13:00 does not.
  usePoll(ask, OPENING_POLL_MS, next !== undefined && Date.parse(next.starts_at) <= now);
  // Undefined without a match, also while the giveaways have not arrived; the drop is then shown
  // as an ordinary one.
  const giveawayOf = ({ id }: ShopDrop) => giveaways?.find(({ dropId }) => dropId === id);
  return (
    <>
      {featured ? <DropHero key={featured.id} d={featured} rules={rules} onEntered={onEntered} giveaway={giveawayOf(featured)} /> : <NoDropCard upcoming={next} rules={rules} />}
      {drops.length > 0 && (
        <View style={styles.block}>
          <View role="tablist" style={styles.segments}>
            {LISTS.map((list) => (
              <Pressable
                key={list.kind}
                role="tab"
                aria-selected={kind === list.kind}
                aria-label={list.label}
                onPress={() => {
                  haptic.tick();
                  setKind(list.kind);
                }}
                style={[styles.segment, kind === list.kind && styles.chosen]}
              >
                <Text {...fitOne(0.7)} style={[styles.label, kind === list.kind && styles.chosenLabel]}>
                  {list.label}
                </Text>
              </Pressable>
            ))}
          </View>
          {lists[kind].map((drop) => {
            // The featured drop is in the live list too, so it gets a row here besides the hero.
            const giveaway = giveawayOf(drop);
            return <MiniDrop key={drop.id} d={drop} kind={kind} giveawayId={giveaway?.id} prize={giveaway?.prize.title} />;
          })}
          {lists[kind].length === 0 && <Text style={styles.none}>{LISTS.find((list) => list.kind === kind)!.none}</Text>}
        </View>
      )}
    </>
  );
}

/**
 * `chosen` and `chosenLabel` only override colours, so they must come after the base style in the
 * arrays above.
 */
const useStyles = makeStyles((c) => ({
  block: { gap: 12 },
  segments: { flexDirection: 'row', padding: 4, borderRadius: radius.md, backgroundColor: c.surface },
  segment: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, borderRadius: radius.sm },
  chosen: { backgroundColor: c.text },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.textMuted },
  chosenLabel: { color: c.textInverse },
  none: { ...typo.caption, paddingVertical: 16, textAlign: 'center', color: c.textMuted },
}));
