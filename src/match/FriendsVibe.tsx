/*
 * Lists friends with their score and the reason for it, eight at first and the rest on demand.
 * What stands in the section depends on the props in a fixed order: friends if there are any, then
 * placeholders while loading, then a retry line after an error, and last an invitation to find
 * friends. The only state kept here is whether the list is expanded; picking and retrying go back
 * to the parent.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInRight, LinearTransition } from 'react-native-reanimated';
import { RoastBlob } from '@/art/RoastBlob';
import { useDockSpace } from '@/nav/dockSpace';
import { pushOnce } from '@/nav/pushOnce';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { Shimmer } from '@/ui/Shimmer';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius, tierFor, typo } from '@/ui/tokens';
import type { FriendVibe } from './friendVibe';
import { isVeryHot } from './matchRules';

interface FriendsVibeProps {
  /**
   * Shown in the order given. Nothing is sorted here, so the ranking that the heading promises has
   * to be in the list already.
   */
  items: readonly FriendVibe[];
  loading: boolean;
  /**
   * Matters only while `items` is empty and nothing is loading: a failed refresh leaves the known
   * friends on screen.
   */
  error: string | null;
  onPick: (friend: FriendVibe) => void;
  onRetry: () => void;
}

/**
 * The button for the rest appears from the ninth friend on; with exactly 8 there is nothing to
 * expand.
 */
const FEW = 8;

/** The user's friends, by how alike they laugh. */
export function FriendsVibe({ items, loading, error, onPick, onRetry }: FriendsVibeProps) {
  // Survives new items, so a refresh doesn't fold up a list that the user has opened.
  const [expanded, setExpanded] = useState(false);
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        Your friends&apos; vibe
      </Text>
      <Text style={styles.line}>Your crew, ranked by how alike you laugh.</Text>
      {items.length > 0 ? (
        <>
          {(expanded ? items : items.slice(0, FEW)).map((friend, i) => (
            <FriendRow key={friend.other_id} friend={friend} index={i} onPick={onPick} />
          ))}
          {items.length > FEW && (
            <PressScale feedback="tick" accessibilityRole="button" aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.more}>
              <Text style={styles.moreText}>{expanded ? 'SHOW LESS' : `SEE ALL ${items.length}`}</Text>
            </PressScale>
          )}
        </>
      ) : loading ? (
        [0, 1, 2].map((i) => <Shimmer key={i} h={64} r={20} tone="dark" />)
      ) : error ? (
        <PressScale accessibilityRole="button" onPress={onRetry} style={styles.more}>
          <Text style={styles.line}>Couldn&apos;t load your friends. Tap to retry.</Text>
        </PressScale>
      ) : (
        <View style={styles.row}>
          <RoastBlob size={46} mood="wink" />
          <View style={styles.words}>
            <Text style={styles.name}>Add friends to see who laughs like you</Text>
            <Text style={styles.line}>Say hi to a match above, or find your people.</Text>
          </View>
          <Button3D label="FIND" accessibilityLabel="Find friends" size="sm" tone="ghost" onPress={() => pushOnce('/friends')} />
        </View>
      )}
    </View>
  );
}

/**
 * A score of 0 is treated like a missing one: the row shows a faint dash, and a screen reader
 * hears "no shared vibe yet". Without a reason, a hint to react to posts takes its place in plain
 * style.
 */
function FriendRow({ friend, index, onPick }: { friend: FriendVibe; index: number; onPick: (friend: FriendVibe) => void }) {
  const calm = useCalm();
  // Tells whether the dock takes up any height; if so, the row keeps more room at its right.
  const squad = useDockSpace(({ height }) => height > 0);
  const { username, avatar_url: url, score, top_reason: reason, label } = friend;
  const { colors } = tierFor(label);
  // Decides on the coloured border and the avatar's ring together, so a row has both or neither.
  const isStrong = isVeryHot(score);
  // Rows come in one after another, 40 ms apart: index 3 waits 120 ms, and from index 7 on the
  // wait stays at 280 ms, so a long list isn't held up. Calm mode turns off both the entrance and
  // the movement. The border appends `66` to the first tier colour as its opacity, about 40%,
  // which works only if that colour is written as six hex digits.
  return (
    <Animated.View entering={calm ? undefined : FadeInRight.delay(Math.min(index, 7) * 40)} layout={calm ? undefined : LinearTransition.duration(260)}>
      <PressScale
        feedback="tick"
        accessibilityRole="button"
        accessibilityLabel={`@${username}, ${score ? `${score}% vibe` : 'no shared vibe yet'}. ${reason ?? ''}`}
        onPress={() => onPick(friend)}
        style={[styles.row, squad && styles.besideSquad, isStrong && { borderColor: `${colors[0]}66` }]}
      >
        <Avatar seed={username} url={url} size={46} ring={isStrong ? colors : null} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.name}>
            @{username}
          </Text>
          <Text numberOfLines={3} style={reason ? styles.reason : styles.line}>
            {reason ?? 'React to the same posts to see your vibe'}
          </Text>
        </View>
        <Text style={[styles.pct, !score && { opacity: 0.4 }]}>{score ? `${score}%` : '–'}</Text>
      </PressScale>
    </Animated.View>
  );
}

/**
 * `paddingRight` in `besideSquad` is more specific than the row's `padding`, so only the right
 * side grows, from 10 to 28.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 27, color: C.white },
  line: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 68, padding: 10, borderRadius: radius.lg, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.08)', backgroundColor: C.ink2 },
  /** Its faces cling to the edge of the screen. */
  besideSquad: { paddingRight: 28 },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start', gap: 2 },
  name: { ...typo.headline, fontSize: 16, color: C.white },
  reason: { ...typo.caption, paddingHorizontal: 8, paddingVertical: 2, borderRadius: radius.xs, overflow: 'hidden', color: C.white, backgroundColor: 'rgba(255,255,255,0.08)' },
  pct: { fontFamily: F.display, fontSize: 17, color: C.white },
  more: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
  moreText: { ...typo.captionStrong, color: C.white },
});
