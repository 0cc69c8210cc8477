/*
 * Confirms that a card was sent, with a badge that springs in, a halo that spreads behind it, the
 * number reached and some faces. Two shared values drive the motion and are started once the view
 * is mounted; in calm mode the picture is still from the start. Both buttons only call back, so
 * the parent decides what follows.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { liveWords } from '@/ui/liveWords';
import { C, F } from '@/ui/tokens';
import type { ShareFriend } from './loadFriends';

interface SentStateProps {
  count: number;
  /**
   * May be empty although count isn't; the row of faces is then left out.
   */
  friends: readonly ShareFriend[];
  onDone: () => void;
  onMore: () => void;
}

const GREEN = '#58CC02';
const spreading = { duration: 520, easing: Easing.out(Easing.cubic) };

export function SentState({ count, friends, onDone, onMore }: SentStateProps) {
  const calm = useCalm();
  // Starts at full size when calm, because the effect then returns early and would leave a badge
  // of size 0 unseen.
  const badge = useSharedValue(calm ? 1 : 0);
  const halo = useSharedValue(0);
  useEffect(() => {
    if (calm) return;
    // Damping this low for the stiffness lets the badge shoot past full size and settle back.
    badge.set(withSpring(1, { damping: 10, stiffness: 220, mass: 1 }));
    // Waits 120 ms so the badge leads, and ends after 640 ms.
    halo.set(withDelay(120, withTiming(1, spreading)));
  }, [calm, badge, halo]);
  const springing = useAnimatedStyle(() => ({ transform: [{ scale: badge.get() }] }));
  // The halo grows from 0.8 to 1.4 while fading from 0.75 to 0.15, so a faint rim remains around
  // the badge. Calm mode ignores the shared value and uses fixed numbers.
  const fading = useAnimatedStyle(() => ({
    opacity: calm ? 0.35 : 0.75 - 0.6 * halo.get(),
    transform: [{ scale: calm ? 1 : 0.8 + 0.6 * halo.get() }],
  }));
  return (
    <View {...liveWords} style={styles.column}>
      <View style={styles.stage}>
        <Animated.View style={[styles.halo, fading]} />
        <Animated.View style={[styles.badge, springing]}>
          <Icon name="check" size={40} color={C.ink} weight="bold" />
        </Animated.View>
      </View>
      <Text style={styles.title}>{`Sent to ${count} ${count === 1 ? 'friend' : 'friends'} 🎉`}</Text>
      <Text style={styles.line}>Your card just landed in their DMs. Now wait for the "rematch?" texts.</Text>
      {friends.length > 0 && (
        <View style={styles.faces}>
          {friends.slice(0, 6).map(({ id, username, avatar }, i) => (
            <View key={id} style={i > 0 && styles.over}>
              <Avatar seed={username} url={avatar} size={36} />
            </View>
          ))}
        </View>
      )}
      <Button3D label="Done" onPress={onDone} style={styles.wide} />
      <Button3D label="Send to more" tone="ghost" onPress={onMore} style={styles.wide} />
    </View>
  );
}

/**
 * Faces after the first overlap by 10, so the six shown at most take 36 + 5 × 26 = 166 in width.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10, paddingTop: 12 },
  stage: { width: 120, height: 110, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: 84, height: 84, borderRadius: 42, backgroundColor: GREEN },
  badge: { width: 76, height: 76, alignItems: 'center', justifyContent: 'center', borderRadius: 38, backgroundColor: GREEN },
  title: { fontFamily: F.display, fontSize: 23, textAlign: 'center', color: C.white },
  line: { fontFamily: F.semi, fontSize: 14, lineHeight: 20, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  faces: { flexDirection: 'row', marginVertical: 6 },
  over: { marginLeft: -10 },
  wide: { alignSelf: 'stretch' },
});
