import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import type { MessageMeta } from '@/core/records/message';
import type { RoomStatus } from '@/core/records/roomStatus';
import { mayLeaveTableBelow } from '@/nav/leaveTableBelow';
import { isRoomGame, type RoomGame } from '@/nav/roomGames';
import { toast } from '@/ui/layers/toastStore';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { useAlone } from '@/ui/useAlone';
import { useKeyedState } from '@/ui/useKeyedState';
import { roomEntrance } from '../entry/roomEntrance';
import { inviteCardA11y, inviteCardEmoji, inviteCardView } from '../inviteCardView';
import { InvitesApi } from '../InvitesApi';
import { roomHref } from '../openRoom';
import { rematchFromRoom } from '../rematch/startRematch';
import { isRoomGoneError } from '../roomState';
import { GamePicture } from './GamePicture';

export interface InviteCardProps {
  invite: NonNullable<MessageMeta['invite']> & { mode?: string | null };
  /** I sent it. */
  mine: boolean;
}

/** What the card has found out since the message came. */
interface Closed {
  status: RoomStatus;
  winner: string | null;
  member: boolean;
}
type Game = Pick<InviteCardProps['invite'], 'mode' | 'title'>;

const COURT = 'You joined the group to enter court';

/** An invitation to a room, as it stands in a chat. */
export const InviteCard = memo(function InviteCard({ invite, mine }: InviteCardProps) {
  const styles = useStyles();
  const { text, textMuted } = useColors();
  const { busy, alone } = useAlone<'main' | 'again'>();
  // A room that was over may be open again after a rematch: its chat brings the news.
  const [closed, setClosed] = useKeyedState<Closed | null>(invite.status, null);
  const [played, setPlayed] = useState<Game | null>(null);
  const { id, code } = invite;
  const game = isRoomGame(invite.game) ? invite.game : null;
  const known = { ...invite, ...played, ...closed };
  const { title, mode = null } = known;
  const view = inviteCardView(known, mine);
  const { button, note, dim, status } = view;

  const close = (now: RoomStatus = 'ended', winner: string | null = null, member = false) => {
    haptic.error();
    setClosed({ status: now, winner, member });
    if (now === 'expired') toast.info('This invite expired', '⌛');
    else toast.info('This game has ended', '🏁');
  };
  /** Asks how the room is now. The card of one that is over closes. */
  const isOpen = async (room: RoomGame): Promise<boolean> => {
    const info = await InvitesApi.room(room, code).catch(() => null);
    if (info?.status === 'ended' || info?.status === 'expired') {
      close(info.status, info.winner, info.member);
      return false;
    }
    if (info?.title) setPlayed({ mode: info.mode, title: info.title });
    return true;
  };
  const accept = async (room: RoomGame): Promise<boolean> => {
    try {
      const { joinedChannel } = await InvitesApi.accept(id);
      if (joinedChannel) toast.ok(COURT, '⚖️');
      return true;
    } catch (error) {
      const words = failureText(error, '');
      if (/no longer active/i.test(words)) return isOpen(room);
      if (isRoomGoneError(error)) close(/expired/i.test(words) ? 'expired' : 'ended');
      else {
        haptic.error();
        toast.err(words || 'This invite is no longer active');
      }
      return false;
    }
  };

  const press = async () => {
    if (!game || !button?.enabled) return;
    const enter = roomEntrance('push');
    // Friends who read that somebody is joining wait for them.
    if (!(await mayLeaveTableBelow(roomHref(game, code)))) return;
    const isKnown = mine || button.action === 'open' || button.action === 'rejoin';
    if (await (isKnown ? isOpen(game) : accept(game))) await enter(roomHref(game, code));
  };

  const playAgain = async () => {
    if (!game) return;
    haptic.tap();
    const enter = roomEntrance('push');
    if (!(await mayLeaveTableBelow())) return;
    try {
      const next = await rematchFromRoom(game, code);
      if (!next) toast.info('Play again needs at least one friend from that game', '👥');
      else if (next.code) {
        if (!next.existing && next.invited) toast.ok(`Invited ${next.invited} to play again`, '🔁');
        await enter(roomHref(next.game as RoomGame, next.code));
      } else toast.info("This game can't be replayed from here", '🎮');
    } catch (error) {
      haptic.error();
      toast.err(isRoomGoneError(error) ? 'That room is gone. Start a new game from Play.' : failureText(error, 'Could not start a rematch'));
    }
  };

  const dead = !game || !button?.enabled;
  return (
    <View style={[styles.card, mine ? styles.mine : styles.theirs, dim && styles.dim]}>
      <PressScale
        aria-label={inviteCardA11y(title, code, view)}
        aria-disabled={dead}
        scaleTo={0.98}
        feedback="none"
        disabled={dead || busy !== false}
        onPress={() => void alone(press, 'main')}
        style={styles.main}
      >
        <View style={styles.top}>
          <View style={dim && styles.faded}>
            <GamePicture game={invite.game} mode={mode} emoji={inviteCardEmoji(invite.game, mode, invite.emoji)} size={38} />
          </View>
          <View style={styles.words}>
            <Text style={styles.kicker}>{mine ? 'YOU INVITED' : 'GAME INVITE'}</Text>
            <Text numberOfLines={2} style={[styles.title, dim && styles.muted]}>
              {title}
            </Text>
            {note && (
              <Text numberOfLines={1} style={[styles.note, status === 'in_progress' && styles.live]}>
                {status === 'in_progress' && '● '}
                {note}
              </Text>
            )}
          </View>
        </View>
        <View style={styles.bottom}>
          <Text style={[styles.code, dim && styles.struck]}>{code}</Text>
          {button ? (
            <View style={[styles.pill, !button.enabled && styles.off]}>
              {busy === 'main' ? (
                <ThinkingDots color="#081216" />
              ) : (
                <Text style={[styles.pillText, !button.enabled && styles.muted]}>{button.label}</Text>
              )}
            </View>
          ) : (
            <View aria-hidden style={styles.line}>
              <Icon name="lock" size={15} color={textMuted} weight="fill" />
              <Text style={styles.closed}>Closed</Text>
            </View>
          )}
        </View>
      </PressScale>
      {view.playAgain && game && (
        <PressScale
          aria-label={`Play ${title} again with the same group`}
          feedback="none"
          disabled={busy !== false}
          onPress={() => void alone(playAgain, 'again')}
          style={styles.again}
        >
          {busy === 'again' ? (
            <ThinkingDots color={text} />
          ) : (
            <View style={styles.line}>
              <Icon name="refresh" size={17} color={text} weight="bold" />
              <Text style={styles.againText}>Play again</Text>
            </View>
          )}
        </PressScale>
      )}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  card: { width: 240, maxWidth: '100%', padding: 12, gap: 10, borderRadius: radius.lg },
  mine: { borderBottomRightRadius: 6, backgroundColor: c.blueSoft },
  theirs: { borderBottomLeftRadius: 6, backgroundColor: c.surface },
  dim: { backgroundColor: c.surface2 },
  main: { gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  faded: { opacity: 0.55 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.8, color: c.textMuted },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 20, color: c.text },
  muted: { color: c.textMuted },
  note: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 17, color: c.textMuted },
  live: { color: c.onPrimarySoft },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  code: { fontFamily: F.black, fontSize: 14, letterSpacing: 2.4, color: c.text },
  struck: { textDecorationLine: 'line-through', opacity: 0.6 },
  pill: { minWidth: 76, minHeight: 36, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, backgroundColor: c.primary },
  off: { backgroundColor: c.surface2 },
  pillText: { fontFamily: F.black, fontSize: 14, color: c.onPrimary },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  closed: { fontFamily: F.heavy, fontSize: 13, color: c.textMuted },
  again: { minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: c.elevated },
  againText: { fontFamily: F.heavy, fontSize: 14, color: c.text },
}));
