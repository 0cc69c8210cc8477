import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { mayLeaveTableBelow } from '@/nav/leaveTableBelow';
import { isRoomGame, roomRoute } from '@/nav/roomGames';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { usePoll } from '@/ui/usePoll';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { useAlone } from '@/ui/useAlone';
import { roomEntrance } from '../entry/roomEntrance';
import { InvitesApi } from '../InvitesApi';
import { roomHref } from '../openRoom';
import type { RoomInvite } from '../roomRecords';
import { isRoomGoneError } from '../roomState';
import { ago } from '../roomTexts';
import { GamePicture } from './GamePicture';
import { type InboxTone, useInboxTones } from './inboxTones';

const SHOWN = 3;
const POLL_MS = 20_000;

interface InviteInboxProps {
  tone?: InboxTone;
  style?: StyleProp<ViewStyle>;
}

/** Whoever calls again into the same room sends the same invite at a later time. */
const callOf = ({ id, createdAt }: RoomInvite) => `${id} ${createdAt}`;

/** Friends who wait in a room; nothing when nobody does. */
export function InviteInbox({ tone = 'light', style }: InviteInboxProps) {
  const calm = useCalm();
  const { head } = useInboxTones()[tone];
  const { data = [], silent } = useLoad('invites:inbox', InvitesApi.inbox);
  usePoll(silent, POLL_MS);
  const [handled, setHandled] = useState<readonly string[]>([]);
  const [drop] = useState(() => (invite: RoomInvite) => setHandled((old) => [...old, callOf(invite)]));

  const waiting = data.filter((invite) => invite.status === 'pending' && !invite.outgoing && !handled.includes(callOf(invite))).slice(0, SHOWN);
  // The next invite moves up under the finger that has answered one.
  const pointerEvents = useArrivalTouch(waiting.map(({ id }) => id).join(), DOUBLE_TAP_MS);
  if (waiting.length === 0) return null;
  return (
    <Animated.View
      pointerEvents={pointerEvents}
      entering={calm ? undefined : FadeIn.duration(220)}
      exiting={calm ? undefined : FadeOut.duration(160)}
      style={[styles.block, style]}
    >
      <Text accessibilityRole="header" style={[styles.head, { color: head }]}>
        Game invites
      </Text>
      {waiting.map((invite) => (
        <InviteCardRow key={invite.id} invite={invite} tone={tone} onHandled={drop} />
      ))}
    </Animated.View>
  );
}

interface InviteCardRowProps {
  invite: RoomInvite;
  tone: InboxTone;
  onHandled: (invite: RoomInvite) => void;
}

function InviteCardRow({ invite, tone, onHandled }: InviteCardRowProps) {
  const { id, game, mode, emoji, title, createdAt, other } = invite;
  const { card, line, ink, dim } = useInboxTones()[tone];
  const { busy, alone } = useAlone<'join' | 'decline'>();

  const join = async () => {
    const enter = roomEntrance('push');
    if (!(await mayLeaveTableBelow(roomRoute(game, invite.code)))) return;
    try {
      const room = await InvitesApi.accept(id);
      sfx.play('pop');
      if (room.joinedChannel) toast.ok('You joined the group to enter court', '⚖️');
      onHandled(invite);
      if (isRoomGame(room.game) && room.code) await enter(roomHref(room.game, room.code));
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not join'));
      // Without a line the friend still waits.
      if (isRoomGoneError(error)) onHandled(invite);
    }
  };
  const decline = async () => {
    try {
      await InvitesApi.decline(id);
      haptic.tick();
      sfx.play('tap', 0.6);
      onHandled(invite);
    } catch {
      toast.err('Could not decline. Try again.');
    }
  };

  return (
    <View style={[styles.card, { borderColor: line, backgroundColor: card }]}>
      <View style={styles.top}>
        <Avatar seed={other.username} url={other.avatarUrl} size={44} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[styles.who, { color: ink }]}>
            @{other.username} invited you
          </Text>
          <View style={styles.game}>
            <GamePicture game={game} mode={mode} emoji={emoji} size={24} />
            <Text numberOfLines={1} style={[styles.title, { color: dim }]}>
              {title} · {ago(createdAt)}
            </Text>
          </View>
        </View>
      </View>
      <View style={styles.buttons}>
        <PressScale
          aria-label={`Decline invite from ${other.username}`}
          aria-busy={busy === 'decline'}
          feedback="none"
          disabled={busy !== false}
          onPress={() => void alone(decline, 'decline')}
          style={[styles.button, styles.outlined, { borderColor: line }]}
        >
          {busy === 'decline' ? <ThinkingDots color={ink} /> : <Text style={[styles.label, { color: ink }]}>Not now</Text>}
        </PressScale>
        <PressScale
          aria-label={`Join ${title} with ${other.username}`}
          aria-busy={busy === 'join'}
          feedback="none"
          disabled={busy !== false}
          onPress={() => void alone(join, 'join')}
          style={[styles.button, styles.green]}
        >
          {busy === 'join' ? <ThinkingDots color="#081216" /> : <Text style={[styles.label, styles.onGreen]}>Join</Text>}
        </PressScale>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  head: { fontFamily: F.display, fontSize: 18 },
  card: { gap: 10, padding: 12, borderRadius: radius.lg, borderWidth: 1 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  who: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20 },
  game: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, fontFamily: F.semi, fontSize: 13 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm },
  outlined: { borderWidth: 1.5 },
  green: { backgroundColor: C.green },
  label: { fontFamily: F.heavy, fontSize: 15 },
  onGreen: { color: '#081216' },
});
