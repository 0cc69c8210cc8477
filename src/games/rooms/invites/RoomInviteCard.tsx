import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { enter } from '../entry/entrances';
import { INVITE_WORDING, inviteKicker, primaryLabelFor, squadOffered } from '../roomLinks';
import { ShareInviteRow } from '../share/ShareInviteRow';
import { CodeTiles } from './CodeTiles';
import { type InviteTone, useInviteTones } from './inviteTones';
import { SquadLink } from './SquadLink';
import { useInviteSheet } from './useInviteSheet';
import type { SharedRoom } from './useRoomShare';

interface RoomInviteCardProps extends SharedRoom {
  tone?: InviteTone;
  /** Colours in place of the tone's: of the kicker, the card and its outline. */
  accent?: string;
  surface?: string;
  line?: string;
  /** Lies behind everything. */
  backdrop?: ReactNode;
  hint?: string;
  kicker?: string;
  /** Whether squads are offered. */
  squad?: boolean;
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** All the ways to get friends into a room. */
export function RoomInviteCard({
  tone = 'dark',
  accent,
  surface,
  line,
  backdrop,
  hint = INVITE_WORDING.defaultHint,
  kicker,
  squad = true,
  compact = false,
  style,
  children,
  ...room
}: RoomInviteCardProps) {
  const calm = useCalm();
  const look = useInviteTones()[tone];
  const { open, sheet } = useInviteSheet(room);
  const { game, code, title, emoji, mode, pitch, extra } = room;
  const edge = line ?? look.line;
  return (
    <Animated.View
      entering={calm ? undefined : enter()}
      style={[styles.card, compact && styles.tight, { borderColor: edge, backgroundColor: surface ?? look.card }, style]}
    >
      {backdrop && <View style={styles.backdrop}>{backdrop}</View>}
      <Text {...fitOne(0.7)} style={[styles.kicker, { color: accent ?? look.accent }]}>
        {kicker ?? inviteKicker(title, emoji)}
      </Text>
      <CodeTiles code={code} size={compact ? 34 : 42} />
      <Text aria-hidden style={[styles.copy, { color: look.hint }]}>
        ⧉ {INVITE_WORDING.copyHint}
      </Text>
      <Text numberOfLines={compact ? 1 : undefined} style={[styles.hint, { color: look.hint }]}>
        {hint}
      </Text>
      <Button3D
        label={primaryLabelFor(game)}
        accessibilityLabel="Invite friends from Quipzy"
        tone={game === 'couples' ? 'purple' : look.button}
        onPress={open}
        style={styles.wide}
      />
      <View style={styles.wide}>
        <ShareInviteRow share={{ game, code, title, emoji, mode: mode ?? undefined, pitch, extra }} color={look.link} line={edge} />
      </View>
      {squad && squadOffered(game) && <SquadLink game={game} code={code} color={look.link} />}
      {children}
      {sheet}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, padding: 16, borderRadius: radius.lg, borderWidth: 1 },
  tight: { gap: 7, padding: 12 },
  backdrop: { ...StyleSheet.absoluteFill, borderRadius: radius.lg, overflow: 'hidden', pointerEvents: 'none' },
  kicker: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.9 },
  copy: { marginTop: -4, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9 },
  hint: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 19, textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
});
