/*
 * Draws matches as numbered rows, the number being the position in the given array; nothing is
 * sorted here. A revealed match shows username, rank avatar and friend button, while a hidden one
 * shows an alias, a mystery avatar and its progress towards the reveal. The list keeps no match
 * state of its own: taps and friendship changes go up through the callbacks, and rows change when
 * new items come down. Relationships are requested for revealed matches alone.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInRight, LinearTransition } from 'react-native-reanimated';
import { ensureRelationships, type RelationshipState } from '@/core/people/relationships';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { FriendButton } from '@/profile/friends/FriendButton';
import { useCalm } from '@/ui/calm';
import { RankAvatar } from '@/ui/RankAvatar';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, tierFor, typo } from '@/ui/tokens';
import { matchPctOf } from './matchPct';
import { REVEAL_AT, revealLine, toReveal } from './matchRules';
import { MysteryAvatar } from './radar/MysteryAvatar';
import { SCOPE_GREEN } from './radar/ScopeArt';
import { RevealInfo, RevealProgress } from './RevealProgress';

interface TodaysTenProps {
  items: readonly MatchSuggestion[];
  onPick: (match: MatchSuggestion) => void;
  /**
   * Receives the item as it was rendered together with the button's new state; the item itself is
   * not changed here.
   */
  onStatus: (match: MatchSuggestion, state: RelationshipState) => void;
  /**
   * Feeds both the progress display and the line of text below it, so the two agree on the goal.
   */
  revealAt?: number;
}

/**
 * What the friend button falls back on, read from the match record. The status is tested before
 * the incoming flag, so 'hi' with incoming set still gives 'outgoing'.
 */
function startState({ status, incoming }: MatchSuggestion): RelationshipState {
  if (status === 'friends') return 'friends';
  if (status === 'hi') return 'outgoing';
  return incoming ? 'incoming' : 'none';
}

/** Today's matches as a list, best first. */
export function TodaysTen({ items, onPick, onStatus, revealAt = REVEAL_AT }: TodaysTenProps) {
  const calm = useCalm();
  // Hidden matches and those without an other_id add an empty array, which flatMap drops, so no
  // relationship is asked for them. A new items array runs this again.
  useEffect(() => ensureRelationships(items.flatMap(({ revealed, other_id }) => (revealed && other_id ? [other_id] : []))), [items]);
  return (
    <View style={styles.list}>
      {items.map((item, i) => {
        // A revealed match may still lack otherId: its avatar is then seeded with the match id and
        // the friend button is left out.
        const { id, revealed, other_id: otherId } = item;
        // The first tier colour gets '66' appended as hex alpha, about 40% (102 of 255), for the
        // border of a revealed row. That works only with six-digit hex colours.
        const tier = tierFor(item.label);
        const pct = matchPctOf(item);
        // The screen shows the alias of a hidden match, while the accessibility label says
        // 'Mystery match' in its place.
        const name = revealed ? `@${item.username}` : (item.alias ?? 'Mystery roaster');
        // The key ends in 'r' or 'q', so a reveal makes React mount a new row and the entrance
        // plays again. Delays grow by 40 ms a row up to the tenth: index 3 waits 120 ms, index 9
        // and later 360 ms.
        return (
          <Animated.View
            key={`${id}:${revealed ? 'r' : 'q'}`}
            entering={calm ? undefined : FadeInRight.delay(Math.min(i, 9) * 40)}
            layout={calm ? undefined : LinearTransition.duration(260)}
            style={[styles.row, revealed && { borderColor: `${tier.colors[0]}66` }]}
          >
            <PressScale
              accessibilityRole="button"
              accessibilityLabel={`Number ${i + 1}. ${revealed ? name : 'Mystery match'}, ${pct}% match. ${item.top_reason ?? ''}`}
              onPress={() => onPick(item)}
              style={styles.open}
            >
              <Text allowFontScaling={false} style={styles.place}>
                {i + 1}
              </Text>
              {revealed ? <RankAvatar rank={i + 1} seed={otherId ?? id} photoUrl={item.avatar_url} username={item.username} size={46} /> : <MysteryAvatar seed={id} size={46} />}
              <View style={styles.words}>
                <Text numberOfLines={2} style={styles.name}>
                  {name}
                </Text>
                {revealed && item.incoming && <Text style={styles.wants}>Wants to be friends</Text>}
                <Text numberOfLines={3} style={styles.line}>
                  {item.top_reason ?? `${tier.emoji} ${tier.label}`}
                </Text>
                {!revealed && (
                  <>
                    <RevealProgress n={item.overlap_count} of={revealAt} />
                    <Text style={styles.line}>{revealLine(toReveal(item, revealAt))}</Text>
                  </>
                )}
              </View>
            </PressScale>
            <View style={styles.side}>
              <Text style={[styles.pct, revealed && { color: SCOPE_GREEN }]}>{pct}%</Text>
              {!revealed && <RevealInfo size={18} />}
              {revealed && otherId && (
                <FriendButton userId={otherId} username={item.username} noneLabel="Say hi" tone="dark" fallback={startState(item)} onChange={(state) => onStatus(item, state)} />
              )}
            </View>
          </Animated.View>
        );
      })}
    </View>
  );
}

/**
 * Rows have the same border width whether revealed or not, so a reveal changes the colour without
 * shifting the layout. The zero minWidth lets long names shrink rather than push the side column
 * out.
 */
const styles = StyleSheet.create({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, borderRadius: radius.lg, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.08)', backgroundColor: C.ink2 },
  open: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 10 },
  place: { width: 18, fontFamily: F.display, fontSize: 15, color: 'rgba(255,255,255,0.72)', textAlign: 'center' },
  words: { flex: 1, minWidth: 0 },
  name: { ...typo.headline, color: C.white },
  wants: { ...typo.captionStrong, color: C.yellow },
  line: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  side: { alignItems: 'flex-end', gap: 8 },
  pct: { fontFamily: F.display, fontSize: 17, color: 'rgba(255,255,255,0.75)' },
});
