import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { GameIllustration } from '@/games/play/art/GameIllustration';
import { openSnapshot } from '@/games/saves/openSnapshot';
import { dismissSnapshot, forgetRoom } from '@/games/saves/saveStore';
import { type GameSnapshot, savedAgo } from '@/games/saves/snapshot';
import { useDockSpace } from '@/nav/dockSpace';
import { bannerBottomIn, bannerBottomOut } from '@/ui/layers/bannerMotion';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { InvitesApi } from '../InvitesApi';
import { roomGateClosed } from '../roomState';

/** The tab bar, and air around it. */
const ABOVE_TABS = 64 + 30 + 10;

/** A phone that was off hasn't heard that its room has closed. A match that has ended is still worth going back to. */
async function forgetIfClosed({ kind, key, code }: GameSnapshot): Promise<void> {
  if (kind !== 'room' || !code) return;
  const room = await InvitesApi.room(key.replace('room:', ''), code).catch(() => null);
  if (roomGateClosed(room)) forgetRoom(code);
}

interface ResumeCardProps {
  offer: GameSnapshot;
  /** The height of the squad's dock, which it stands on; 0 for none. */
  dock: number;
}

/** Offers the way back into a room or a game that was left. */
export function ResumeCard({ offer, dock }: ResumeCardProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { bottom } = useSafeAreaInsets();
  // Each look at what there is brings a new offer.
  const [now] = useKeyedState(offer, Date.now);
  const { kind, code, route, title, emoji, savedAt } = offer;
  const isRoom = kind === 'room';
  const heading = isRoom ? `Rejoin room ${code ?? ''}`.trim() : 'Continue your game?';
  const sub = isRoom ? `${title} is still live` : `${title} · saved ${savedAgo(savedAt, Math.max(now, savedAt))}`;
  const foot = Math.max(bottom, 10) + ABOVE_TABS + (dock > 0 ? dock + 10 : 0);
  const [height, setHeight] = useState(0);
  useEffect(() => void forgetIfClosed(offer), [offer]);
  useEffect(() => {
    useDockSpace.setState({ card: height && foot + height });
    return () => useDockSpace.setState({ card: 0 });
  }, [foot, height]);
  return (
    <Animated.View
      entering={bannerBottomIn}
      exiting={bannerBottomOut}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.card, { bottom: foot }]}
    >
      <PressScale
        aria-label={`${heading}. ${sub}`}
        feedback="thud"
        onPress={() => openSnapshot(offer)}
        style={styles.main}
      >
        <View style={styles.badge}>
          <GameIllustration href={route} emoji={emoji ?? (isRoom ? '📡' : '🎮')} size={38} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.title}>
            {heading}
          </Text>
          <Text numberOfLines={2} style={styles.sub}>
            {sub}
          </Text>
        </View>
        <View style={styles.pill}>
          <Text maxFontSizeMultiplier={1.2} style={styles.pillText}>
            {isRoom ? 'Rejoin' : 'Continue'}
          </Text>
        </View>
      </PressScale>
      <Pressable
        role="button"
        aria-label="Discard"
        hitSlop={12}
        onPress={() => {
          haptic.tick();
          dismissSnapshot(offer);
        }}
        style={styles.close}
      >
        <Icon name="close" size={17} color={textMuted} />
      </Pressable>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  card: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 8,
    borderRadius: radius.lg,
    backgroundColor: c.elevated,
    boxShadow: '0 6px 20px rgba(0,0,0,0.28)',
  },
  main: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 64, paddingLeft: 8, paddingRight: 6 },
  badge: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: c.surface2, overflow: 'hidden' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, letterSpacing: -0.3, color: c.text },
  sub: { fontFamily: F.semi, fontSize: 11.5, lineHeight: 16, letterSpacing: -0.1, color: c.textMuted },
  pill: { width: 80, minHeight: 36, alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill, backgroundColor: c.primary },
  pillText: { fontFamily: F.black, fontSize: 13.5, color: c.onPrimary },
  close: { width: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
