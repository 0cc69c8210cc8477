/*
 * Draws one friend as a checkbox: avatar, name, a dot when active and a tick when chosen. Whether
 * it is chosen is decided by the parent, and a tap only reports the friend's id, so one handler
 * can serve a whole grid.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import type { ShareFriend } from './loadFriends';

interface FriendTileProps {
  friend: ShareFriend;
  width: number;
  chosen: boolean;
  onToggle: (id: string) => void;
}

const GREEN = '#8EE35A';
const arriving = ZoomIn.duration(160);

/**
 * With memo, a tile renders again only when a prop changes identity or its calm setting changes.
 */
export const FriendTile = memo(function FriendTile({ friend: { id, username, avatar, active }, width, chosen, onToggle }: FriendTileProps) {
  const calm = useCalm();
  // The ring takes 9 of the width, 2 of padding and 2.5 of border on both sides, so 14 leaves a
  // little air. A tile of 66 gets an avatar of 52; from 72 up it stays at 58.
  const size = Math.min(58, width - 14);
  return (
    <Pressable
      role="checkbox"
      aria-checked={chosen}
      accessibilityLabel={`@${username}${active ? ', active now' : ''}`}
      onPress={() => onToggle(id)}
      style={[styles.tile, { width }]}
    >
      <View style={[styles.ring, chosen && styles.chosenRing]}>
        <Avatar seed={username} url={avatar} size={size} />
        {active && <View style={styles.active} />}
        {chosen && (
          <Animated.View entering={calm ? undefined : arriving} style={styles.check}>
            <Icon name="check" size={13} color={C.ink} weight="bold" />
          </Animated.View>
        )}
      </View>
      <Text {...dense} numberOfLines={1} style={[styles.name, chosen && styles.chosenName]}>
        {username}
      </Text>
    </Pressable>
  );
});

/**
 * The ring keeps a transparent border while unchosen, so choosing colours it without moving
 * anything.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 4, paddingVertical: 6 },
  ring: { padding: 2, borderRadius: 40, borderWidth: 2.5, borderColor: 'transparent' },
  chosenRing: { borderColor: GREEN },
  active: { position: 'absolute', right: 4, top: 4, width: 12, height: 12, borderRadius: 6, borderWidth: 2, borderColor: C.ink2, backgroundColor: GREEN },
  check: { position: 'absolute', right: -2, bottom: -2, width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 11, backgroundColor: GREEN },
  name: { maxWidth: '100%', fontFamily: F.semi, fontSize: 12, color: 'rgba(255,255,255,0.82)' },
  chosenName: { fontFamily: F.heavy, color: GREEN },
});
