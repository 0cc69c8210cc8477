/*
 * Shows one match in a draggable bottom sheet, from who it is down to what can be done about it.
 * What appears hangs on two things: `revealed` decides between name and mystery, and
 * `afterRevealActions` decides which of playing and opening lines are offered. The shared topics
 * are worked out once and feed the headline, the opening lines and the pills. The sheet holds no
 * match state itself: taps go out through `actions` and `onReact`, and new props bring the result
 * back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { Icon } from '@/art/Icon';
import { sharedBuzzChips } from '@/buzz/buzzLabels';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import type { RoastQuota } from '@/core/records/roastQuota';
import { TopicPill } from '@/feed/topics/TopicChip';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { PressScale } from '@/ui/touch/PressScale';
import { C, radius, tierFor, typo } from '@/ui/tokens';
import type { CardTile, RoastKind } from '../cardRules';
import { isFriendsId } from '../friendVibe';
import { matchPctOf } from '../matchPct';
import { afterRevealActions, matchIcebreakers, REVEAL_AT, revealLine, toReveal } from '../matchRules';
import { MysteryAvatar } from '../radar/MysteryAvatar';
import { sharedTopics, vibeLine } from '../radar/radarRules';
import { canPlayXox } from '../quickGame';
import { RevealInfo, RevealProgress } from '../RevealProgress';
import type { MatchActions } from '../useMatchActions';
import { Ring } from './Ring';
import { RoastCardTiles } from './RoastCardTiles';

interface MatchSheetProps {
  /**
   * The whole suggestion is passed back to the actions, not just its id.
   */
  match: MatchSuggestion;
  quota: RoastQuota | null;
  /** "sending", or what the server said to a hi. */
  hi: string | undefined;
  /**
   * Topics in this list get a bonus of 2 in the ranking, but a topic the two don't share is not
   * added.
   */
  myTopics: readonly string[];
  /**
   * Overlap needed for a reveal. The progress bar and the line under it both use this value, so
   * they can't disagree.
   */
  revealAt?: number;
  /**
   * Results of these calls aren't awaited here; the presses drop the promise with `void`.
   * `snooze`, `block` and `report` are offered only when `isFriendsId` says no to the match's id.
   */
  actions: Pick<MatchActions, 'sayHi' | 'snooze' | 'block' | 'report' | 'icebreak' | 'play'>;
  onReact: (tile: CardTile, kind: RoastKind) => void;
  onClose: () => void;
}

/** One match: what the two share, the card to roast, and what one can do next. */
export function MatchSheet({ match, quota, hi, myTopics, revealAt = REVEAL_AT, actions, onReact, onClose }: MatchSheetProps) {
  const sheet = useDraggedSheet(onClose);
  // `alias` stands in for the name while the match is hidden, and 'Mystery roaster' stands in for
  // a missing alias.
  const { revealed, username, alias } = match;
  // Holds six slugs at the most, strongest first. The order counts, because `vibeLine` builds its
  // sentence from the first one alone and falls back to a plain line when the list is empty.
  const topics = sharedTopics(match, myTopics);
  // `sendNow` switches several things together. When it is set, the hi button goes away, the
  // heading and icon speak of sending, and a tapped line is passed to `icebreak` with true.
  // Otherwise the same lines are offered for copying. Change these together, or the label will
  // promise something other than the tap does.
  const next = afterRevealActions(match, hi);
  // Any status besides 'new' and 'roasted' counts as already asked, so a status added later
  // disables the hi button too. While `hi` is 'sending' the button is also disabled, and that
  // label wins over 'HI SENT'.
  const isAsked = match.status !== 'new' && match.status !== 'roasted';
  // `names` are the chips to show and `more` is how many are left over. With 3 left over a last
  // chip reads +3, and the spoken label says 'and 3 more'. Without names the whole group is left
  // out.
  const buzz = sharedBuzzChips(match.shared_buzz);
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close match"
      style={styles.sheet}
      grabber="rgba(255,255,255,0.3)"
      head={
        <View style={styles.head}>
          {revealed ? <Avatar seed={username} url={match.avatar_url} size={56} ring={tierFor(match.label).colors} /> : <MysteryAvatar seed={match.id} size={56} />}
          <View style={styles.words}>
            <View style={styles.row}>
              <Text numberOfLines={2} style={styles.name}>
                {revealed ? `@${username}` : (alias ?? 'Mystery roaster')}
              </Text>
              {!revealed && <RevealInfo />}
            </View>
            <Text style={styles.line}>{vibeLine(match, topics)}</Text>
          </View>
          <Ring pct={matchPctOf(match)} size={72} />
        </View>
      }
    >
      <ScrollView contentContainerStyle={styles.body}>
        {!revealed && (
          <View>
            <RevealProgress n={match.overlap_count} of={revealAt} />
            <Text style={styles.line}>{revealLine(toReveal(match, revealAt))}</Text>
          </View>
        )}
        <RoastCardTiles card={match.card} reacted={match.reacted} quota={quota} mystery={!revealed} onReact={onReact} humour={match.humour} trust={match.trust} />
        {revealed && !next.sendNow && (
          <Button3D label={hi === 'sending' ? 'SAYING HI…' : isAsked ? 'HI SENT' : 'SAY HI'} disabled={hi === 'sending' || isAsked} onPress={() => void actions.sayHi(match)} />
        )}
        {next.play && canPlayXox() && <Button3D label="PLAY XOX" tone="blue" onPress={() => void actions.play(match)} />}
        {next.icebreakers && (
          <View style={styles.group}>
            <Text style={styles.kicker}>{next.sendNow ? 'SEND AN OPENING LINE' : 'COPY AN OPENING LINE'}</Text>
            {matchIcebreakers(match, topics).map((text) => (
              <PressScale key={text} feedback="tick" accessibilityRole="button" onPress={() => void actions.icebreak(match, text, next.sendNow)} style={styles.opener}>
                <Text style={styles.openerText}>{text}</Text>
                <Icon name={next.sendNow ? 'send' : 'copy'} size={18} color={C.white} />
              </PressScale>
            ))}
          </View>
        )}
        {topics.length > 0 && (
          <View style={styles.wrap}>
            {topics.map((slug) => (
              <TopicPill key={slug} slug={slug} tone="dark" size="sm" />
            ))}
          </View>
        )}
        {buzz.names.length > 0 && (
          <View accessible accessibilityLabel={`You both buzz about ${buzz.names.join(', ')}${buzz.more ? ` and ${buzz.more} more` : ''}`} style={styles.group}>
            <Text style={styles.kicker}>You both buzz about</Text>
            <View style={styles.wrap}>
              {[...buzz.names, ...(buzz.more ? [`+${buzz.more}`] : [])].map((name) => (
                <Text key={name} numberOfLines={1} style={styles.chip}>
                  {name}
                </Text>
              ))}
            </View>
          </View>
        )}
        {!isFriendsId(match.id) && (
          <View style={styles.last}>
            {(
              [
                ['Snooze', actions.snooze],
                ['Block', actions.block],
                ['Report', actions.report],
              ] as const
            ).map(([label, act]) => (
              <PressScale key={label} accessibilityRole="button" onPress={() => void act(match)} style={styles.quiet}>
                <Text style={styles.line}>{label}</Text>
              </PressScale>
            ))}
          </View>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * `words` takes the room left between picture and ring, and its `minWidth` of 0 lets a long name
 * wrap instead of pushing the ring out. The openers and the quiet buttons are at least 48 high, so
 * they stay easy to hit.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: C.ink2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  words: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...typo.headline, flexShrink: 1, color: C.white },
  line: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  body: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  group: { gap: 8 },
  kicker: { ...typo.overline, color: 'rgba(255,255,255,0.72)' },
  opener: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingHorizontal: 14, paddingVertical: 8, borderRadius: radius.md, backgroundColor: C.ink3 },
  openerText: { ...typo.caption, flex: 1, fontSize: 14, color: C.white },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { ...typo.captionStrong, maxWidth: 200, paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.md, overflow: 'hidden', color: C.white, backgroundColor: C.ink3 },
  last: { flexDirection: 'row', justifyContent: 'space-around' },
  quiet: { minHeight: 48, minWidth: 80, alignItems: 'center', justifyContent: 'center' },
});
