import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, LinearTransition } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { useCalm } from '@/ui/calm';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { GameAvatar } from './GameAvatar';
import type { LobbyPlayer } from './lobbyRules';
import { seatIdentity } from './seatIdentity';

interface PlayerRowProps {
  player: LobbyPlayer;
  seat: number;
  isMe: boolean;
  isHost: boolean;
  noReady: boolean;
  onKick?: (player: LobbyPlayer) => void;
}

type Badge = readonly [word: string, look: 'host' | 'ready' | 'quiet'];

function badgeOf({ bot, ready, online }: LobbyPlayer, isHost: boolean, noReady: boolean): Badge {
  if (isHost) return ['HOST', 'host'];
  if (bot) return ['BOT ✓', 'ready'];
  if (noReady) return ['IN', 'ready'];
  if (ready) return ['READY ✓', 'ready'];
  return [online === false ? 'AWAY' : 'NOT READY', 'quiet'];
}

export const PlayerRow = memo(function PlayerRow({ player, seat, isMe, isHost, noReady, onKick }: PlayerRowProps) {
  const calm = useCalm();
  const { color, mascot } = seatIdentity(seat);
  const { id, name, label, photo, bot, online } = player;
  const [word, look] = badgeOf(player, isHost, noReady);
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(180)} layout={calm ? undefined : LinearTransition.duration(180)} style={styles.row}>
      <GameAvatar
        id={id}
        size={36}
        mascot={player.mascot ?? mascot}
        photo={photo}
        color={player.color ?? color}
        bot={bot}
        offline={online === false}
      />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {isMe ? `${name} (you)` : name}
        </Text>
        {label && (
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        )}
      </View>
      <Text maxFontSizeMultiplier={1.2} style={[styles.badge, styles[look]]}>
        {word}
      </Text>
      {onKick && !isMe && (
        <Pressable
          role="button"
          aria-label={`Remove ${name}`}
          hitSlop={8}
          onPress={() => {
            haptic.tap();
            onKick(player);
          }}
          style={styles.kick}
        >
          <Icon name="close" size={17} color="rgba(255,255,255,0.7)" />
        </Pressable>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    minHeight: 52,
    paddingLeft: 10,
    paddingRight: 10,
    borderRadius: radius.md,
    backgroundColor: '#20303B',
  },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: '#FFFFFF' },
  label: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.78)' },
  badge: {
    flexShrink: 0,
    paddingHorizontal: 9,
    borderRadius: 11,
    overflow: 'hidden',
    fontFamily: F.black,
    fontSize: 11,
    lineHeight: 22,
    letterSpacing: 0.5,
  },
  host: { backgroundColor: '#FFC21A', color: '#081216' },
  ready: { backgroundColor: 'rgba(88,204,2,0.2)', color: '#A5ED6E' },
  quiet: { backgroundColor: 'rgba(255,255,255,0.1)', color: 'rgba(255,255,255,0.78)' },
  kick: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center', marginHorizontal: -6 },
});
