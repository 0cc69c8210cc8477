/*
 * Lets the player pick friends and send them the card. The list is loaded through useLoad, split
 * into sections and shown as tiles, while the chosen ids live here and go to onSend together.
 * Loading, failure and an empty list take the place of search, grid and send button. Once at least
 * one friend was reached, the whole pane gives way to SentState, from which the player can finish
 * or start another round.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming, ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Mascot, rasaForError } from '@/art/mascot/Mascot';
import { useLoad } from '@/core/cache/useLoad';
import { filterByName } from '@/core/sharePicks';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { TypingInput } from '@/ui/TypingInput';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useLoop } from '@/ui/useLoop';
import { FriendTile } from './FriendTile';
import { loadFriends, type ShareFriend } from './loadFriends';
import { PaneHead } from './PaneHead';
import { SentState } from './SentState';

interface FriendsPaneProps {
  busy: boolean;
  /** How many it reached. */
  onSend: (ids: readonly string[]) => Promise<number>;
  onBack: () => void;
  onDone: () => void;
}

interface Sent {
  /**
   * May be smaller than the number chosen, in which case friends is empty.
   */
  count: number;
  /** Nobody's face shows when it isn't known whom it missed. */
  friends: readonly ShareFriend[];
}

/**
 * Used both in the tile width and in the grid style. Were the two to differ, a row could grow too
 * wide and push its last tile onto the next line.
 */
const GAP = 6;
const RECENT = 8;
const arriving = ZoomIn.duration(160);

/** Whom the card goes to. */
export function FriendsPane({ busy, onSend, onBack, onDone }: FriendsPaneProps) {
  const { width } = useWindowDimensions();
  const { data: friends, loading, error, reload } = useLoad('share:friends', loadFriends);
  const [query, setQuery] = useState('');
  // Kept as ids, apart from the search, so a friend hidden by the query stays chosen and still
  // counts on the button.
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [sent, setSent] = useState<Sent | null>(null);

  const toggle = (id: string) => {
    haptic.tick();
    // Works from the latest state rather than the rendered one, so two quick taps both count.
    setChosen((ids) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id]));
  };
  const send = async () => {
    const count = await onSend(chosen);
    // When nobody was reached the pane stays as it was, with the choice intact for another try.
    if (count === 0) return;
    haptic.success();
    // Only a number comes back, not who was reached. If 3 of 4 got the card, showing four faces
    // would be wrong, so none are shown.
    setSent({ count, friends: count < chosen.length ? [] : (friends ?? []).filter(({ id }) => chosen.includes(id)) });
  };

  const columns = width >= 600 ? 6 : width >= 420 ? 5 : 4;
  // Shares out what remains after 36 for the sides and the gaps between columns. A window of 390
  // has 4 columns: (390 - 36 - 18) / 4 = 84. Beyond 720 tiles stop growing, at (720 - 36 - 30) / 6
  // = 109.
  const tile = (Math.min(width, 720) - 36 - GAP * (columns - 1)) / columns;

  // Has to stay below the hooks, which React needs in the same order on every render.
  if (sent) {
    // The choice is emptied as well, or the next round would begin with the friends who just got
    // the card. The search text is left alone.
    const more = () => {
      setChosen([]);
      setSent(null);
    };
    return <SentState {...sent} onDone={onDone} onMore={more} />;
  }
  return (
    <View style={styles.pane}>
      <PaneHead
        title="Send to friends"
        onBack={onBack}
        right={
          chosen.length > 0 && (
            <Animated.Text entering={arriving} style={styles.count}>
              {chosen.length} selected
            </Animated.Text>
          )
        }
      />
      {loading ? (
        <Loading tile={tile} columns={columns} />
      ) : !friends ? (
        <Message rasa={rasaForError(error)} size={110} title="Couldn't load your friends" line={error}>
          <Button3D label="Try again" tone="white" size="sm" onPress={() => void reload()} />
        </Message>
      ) : friends.length === 0 ? (
        <Message rasa="hasya" size={120} title="No friends yet" line="Invite some from Roast Match: people who laugh at the same memes as you.">
          <Button3D
            label="Open Roast Match"
            icon={<Icon name="radar" size={20} color={C.ink} />}
            onPress={() => {
              onDone();
              pushOnce('/radar');
            }}
          />
        </Message>
      ) : (
        <>
          <View style={styles.search}>
            <Icon name="search" size={18} color="rgba(255,255,255,0.6)" />
            <TypingInput
              value={query}
              onChangeText={setQuery}
              placeholder="Search friends"
              placeholderTextColor="rgba(255,255,255,0.55)"
              accessibilityLabel="Search friends"
              autoCapitalize="none"
              autoCorrect={false}
              keyboardAppearance="dark"
              style={styles.input}
            />
            {query !== '' && (
              <Pressable accessibilityRole="button" accessibilityLabel="Clear search" hitSlop={12} onPress={() => setQuery('')}>
                <Icon name="close-circle" size={20} color="rgba(255,255,255,0.7)" />
              </Pressable>
            )}
          </View>
          <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">
            {sectionsOf(friends, query).map(({ title, people }) => (
              <View key={title}>
                <Text style={styles.section}>{title}</Text>
                <View style={styles.grid}>
                  {people.map((friend) => (
                    <FriendTile key={friend.id} friend={friend} width={tile} chosen={chosen.includes(friend.id)} onToggle={toggle} />
                  ))}
                </View>
                {people.length === 0 && <Text style={styles.line}>{`No friend called “${query.trim()}”`}</Text>}
              </View>
            ))}
          </ScrollView>
          <Button3D
            label={chosen.length > 0 ? `Send to ${chosen.length}` : 'Pick friends'}
            disabled={chosen.length === 0}
            loading={busy}
            onPress={() => void send()}
          />
        </>
      )}
    </View>
  );
}

interface FriendSection {
  title: string;
  people: ShareFriend[];
}

/**
 * Builds what the grid shows. A search gives one section even when nobody matches, because the
 * pane hangs its "No friend called" line on that empty section; without a search, empty sections
 * are removed.
 */
function sectionsOf(friends: ShareFriend[], query: string): FriendSection[] {
  if (query.trim()) return [{ title: 'RESULTS', people: filterByName(friends, query, ({ username }) => username) }];
  // Takes the first eight with a recent chat in the order they arrive; nothing is sorted here, so
  // the order of the loaded list decides who they are.
  const recent = friends.filter(({ recentAt }) => recentAt > 0).slice(0, RECENT);
  // Recent friends beyond the eighth land here, so of 12 recent ones 8 come first and 4 follow
  // below, and nobody is listed twice.
  const others = friends.filter((friend) => !recent.includes(friend));
  return [
    { title: 'RECENT CHATS', people: recent },
    { title: recent.length > 0 ? 'ALL FRIENDS' : 'FRIENDS', people: others },
  ].filter(({ people }) => people.length > 0);
}

interface MessageProps {
  rasa: React.ComponentProps<typeof Mascot>['rasa'];
  size: number;
  title: string;
  /**
   * Takes null because the error of useLoad is passed straight in.
   */
  line: string | null;
  children?: React.ReactNode;
}

function Message({ rasa, size, title, line, children }: MessageProps) {
  return (
    <View style={styles.message}>
      <Mascot rasa={rasa} size={size} />
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.line}>{line}</Text>
      {children}
    </View>
  );
}

/**
 * Stands in for the grid with two rows of blank tiles, in the same columns and tile width as the
 * real ones, so that little moves when the friends arrive.
 */
function Loading({ tile, columns }: { tile: number; columns: number }) {
  const glow = useSharedValue(0);
  // Runs from 0 to 1 and back, 750 ms each way, without end.
  useLoop(() => glow.set(withRepeat(withTiming(1, { duration: 750 }), -1, true)), [glow], [], { forever: true });
  // Swings between 0.45 and 0.85, so the blanks never vanish entirely.
  const pulsing = useAnimatedStyle(() => ({ opacity: 0.45 + 0.4 * glow.get() }));
  // Must follow the avatar size in FriendTile, or the faces would change size on arrival.
  const disc = Math.min(58, tile - 14);
  return (
    <Animated.View accessible accessibilityRole="progressbar" accessibilityLabel="Loading friends" style={[styles.grid, pulsing]}>
      {Array.from({ length: 2 * columns }, (_, i) => (
        <View key={i} style={[styles.ghost, { width: tile }]}>
          <View style={[styles.blank, { width: disc, height: disc, borderRadius: disc / 2 }]} />
          <View style={[styles.blank, { width: 0.6 * tile, height: 10, borderRadius: 5 }]} />
        </View>
      ))}
    </Animated.View>
  );
}

/**
 * The pane may shrink and the list stops at 380, which keeps the send button below the scrolling
 * part instead of at its end.
 */
const styles = StyleSheet.create({
  pane: { gap: 10, flexShrink: 1 },
  count: { fontFamily: F.heavy, fontSize: 13, color: '#8EE35A' },
  search: { height: 46, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14, borderRadius: 15, backgroundColor: 'rgba(255,255,255,0.1)' },
  input: { flex: 1, height: 46, fontFamily: F.semi, fontSize: 16, color: C.white, outlineStyle: 'solid', outlineWidth: 0 },
  scroll: { maxHeight: 380 },
  section: { marginTop: 6, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.6)' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  message: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  title: { fontFamily: F.display, fontSize: 20, textAlign: 'center', color: C.white },
  line: { marginVertical: 4, fontFamily: F.semi, fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  ghost: { alignItems: 'center', gap: 8, paddingVertical: 8 },
  blank: { backgroundColor: 'rgba(255,255,255,0.14)' },
});
