/*
 * Draws a squad's week and carries out what a member can do: open the chat, start or join the game
 * night, vote on keeping the squad, report or block someone, and leave. The squad comes in as a
 * prop from the 'roast:squad' cache entry. Votes are painted into that entry at once and sent
 * through keepVotes, while the other actions call the server first and then reload. A poll picks
 * up what the others do, but it pauses while a vote is pending.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { invalidate, patchCached } from '@/core/cache/responseCache';
import { failureText } from '@/core/failureText';
import { route } from '@/core/rest/route';
import { createWishes } from '@/core/wishes';
import { blockBy } from '@/feed/controls/blocking';
import { openRoom } from '@/games/rooms/openRoom';
import { createRoom } from '@/games/rooms/rematch/createRoom';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { isRoomGame, roomRoute } from '@/nav/roomGames';
import { sameScreen } from '@/nav/sameScreen';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { minTouch, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { usePoll } from '@/ui/usePoll';
import { RoastApi } from '../RoastApi';
import { keepLine, type RoastSquadGroup, type RoastSquadMember, type RoastSquadState, squadEndsLine } from '../roastSquad';
import { askReportReason } from '../threads/reportReasons';

/** Others start the game night, and vote, while one looks. */
const POLL_MS = 5000;
const chatScreen = route`/channel/${'id'}`;

interface SquadWeekProps {
  squad: RoastSquadGroup;
  endsAt: string;
  /**
   * Loads the parent's state again. When the answer holds no squad any more, as after leaving, the
   * parent replaces this view.
   */
  reload: () => Promise<void>;
}

/**
 * Lives outside the component, so a pending vote doesn't depend on one mounted view. Wishes are
 * kept by squad id: while one vote is being sent a newer one waits, and it goes out after the
 * reply. That way the last choice is also the last to reach the server.
 */
const keepVotes = createWishes<boolean>({
  async send(id, flag) {
    await RoastApi.squadKeep(id, flag);
  },
  // Paints the vote before the server has answered.
  show: (_id, flag) =>
    patchCached(['roast:squad'], (state: RoastSquadState) => {
      // The squad may be gone from the cache by the time a vote is shown, and then there is
      // nothing to patch.
      if (!state.squad) return state;
      // The vote is stored twice: myKeep drives the radio buttons, and the member's own keep
      // drives the member row and the line that sums up the votes. Patching just one would make
      // them disagree on screen.
      const members = state.squad.members.map((member) => (member.me ? { ...member, keep: flag } : member));
      return { ...state, squad: { ...state.squad, myKeep: flag, members } };
    }),
});

/** The squad that somebody is in: its people, its game night, and whether it stays. */
export function SquadWeek({ squad, endsAt, reload }: SquadWeekProps) {
  const styles = useStyles();
  const { id, channelId, kept, prompt, members, myKeep, game } = squad;
  // Guards the start button alone. Without it a second tap during createRoom would make a second
  // room for the same night.
  const { busy: starting, alone } = useAlone();
  // A vote on its way isn't taken back by an older answer.
  usePoll(async () => keepVotes.pending(id) === undefined && reload(), POLL_MS);

  // Hands over the current vote along with the wanted one. A failed vote is swallowed here, and
  // the reload afterwards brings back what the server holds. With two quick taps the first call
  // finds the second vote still pending and skips its reload, so one reload happens, after the
  // last reply.
  async function keep(flag: boolean): Promise<void> {
    haptic.tick();
    await keepVotes.ask(id, myKeep, flag).catch(() => {});
    // The last yes keeps the squad: only the server knows.
    if (keepVotes.pending(id) === undefined) await reload();
  }

  // The order matters: the room must exist before the squad is told its code, and the squad is
  // told before this user enters. If telling them fails, the room isn't opened and the toast
  // appears.
  async function gameNight(): Promise<void> {
    haptic.tap();
    // Taken before the first await, so that it remembers the screen of the tap. Whoever has moved
    // on by the time the room is ready isn't pulled into it, and the squad isn't told of it
    // either.
    const stillHere = sameScreen();
    try {
      const code = await createRoom('party', '', {});
      // An empty code counts as a failure and ends in the same toast as a thrown error.
      if (!code) throw new Error('Could not start a game');
      if (stillHere()) {
        await RoastApi.squadGame(id, 'party', code);
        // Not awaited, so entering the room doesn't wait for the list to load.
        void reload();
        openRoom('party', code);
      }
    } catch (failure) {
      toast.err(failureText(failure, 'Could not start game night'));
    }
  }

  // Nothing is sent unless the user confirms. Leaving the squad also ends the squad chat, so the
  // cached channels are dropped before the reload takes this view away.
  async function leave(): Promise<void> {
    const isSure = await sheet.confirm({ title: 'Leave this squad?', message: 'You leave the squad chat too. You can opt in again next week.', confirmLabel: 'Leave', destructive: true });
    if (!isSure) return;
    try {
      await RoastApi.squadAction(id, 'leave');
      invalidate('channels');
      await reload();
    } catch (failure) {
      toast.err(failureText(failure, 'Could not leave'));
    }
  }

  // Needs no reload, because reporting someone leaves the squad as it is.
  async function report(user: string, reason: string): Promise<void> {
    try {
      await RoastApi.squadAction(id, 'report', user, reason);
      toast.info('Thanks. We will take a look.', '');
    } catch (failure) {
      toast.err(failureText(failure, 'Could not report'));
    }
  }
  // The request runs inside blockBy, which is also given the user's id. Blocking takes the user
  // out of the squad, so the channels and the squad are refreshed here just as in leave.
  async function block(user: string): Promise<void> {
    try {
      await blockBy(() => RoastApi.squadAction(id, 'block', user), user);
      toast.info('Blocked. You left the squad.', '');
      invalidate('channels');
      await reload();
    } catch (failure) {
      toast.err(failureText(failure, 'Could not block'));
    }
  }
  // Reporting asks for a reason first and sends nothing until one is given, while blocking starts
  // from the tap itself. The user's own row is disabled, so this menu opens for other members
  // only.
  const openMember = ({ id: user, username }: RoastSquadMember) =>
    sheet.actions({
      title: `@${username}`,
      message: 'They never learn that you reported or blocked them.',
      options: [
        { label: 'Report', icon: 'flag', onPress: () => askReportReason(`@${username}`, (reason) => report(user, reason)) },
        { label: 'Block and leave squad', icon: 'block', destructive: true, onPress: () => block(user) },
      ],
    });

  // A running game replaces the start button only if it is a room game whose screen this app
  // knows. Otherwise the start button is offered, provided the party screen is known. A kept squad
  // loses the vote card, as there is nothing left to decide.
  return (
    <>
      <View style={styles.card}>
        <Text style={styles.kicker}>{kept ? 'YOUR SQUAD (KEPT)' : "THIS WEEK'S SQUAD"}</Text>
        <Text style={styles.prompt}>{prompt}</Text>
        <Text style={styles.quiet}>{kept ? 'You all voted to keep it. It is a normal group now.' : squadEndsLine(endsAt)}</Text>
      </View>
      <View style={styles.card}>
        {members.map((member) => (
          <MemberRow key={member.id} m={member} onPress={openMember} />
        ))}
      </View>
      <Button3D label="OPEN SQUAD CHAT" accessibilityLabel="Open squad chat" disabled={!channelId} onPress={() => channelId && pushOnce(chatScreen(channelId) as Href)} />
      {game && isRoomGame(game.game) && hasScreen(roomRoute(game.game, game.code)) ? (
        <Button3D label={`JOIN GAME NIGHT (${game.code})`} tone="white" onPress={() => isRoomGame(game.game) && openRoom(game.game, game.code)} />
      ) : (
        hasScreen(roomRoute('party', 'CODE')) && <Button3D label="START GAME NIGHT" tone="white" loading={starting} onPress={() => void alone(gameNight)} />
      )}
      {!kept && (
        <View style={styles.card}>
          <Text style={styles.kicker}>KEEP THE SQUAD AFTER SUNDAY?</Text>
          <Text style={styles.quiet}>{keepLine(members)}. Everyone has to say yes.</Text>
          <View accessibilityRole="radiogroup" style={styles.row}>
            {[true, false].map((flag) => {
              // The strict comparison leaves both choices unchecked when myKeep is neither true
              // nor false.
              const checked = myKeep === flag;
              return (
                <PressScale key={String(flag)} accessibilityRole="radio" aria-checked={checked} onPress={() => void keep(flag)} style={[styles.choice, checked && styles.on]}>
                  <Text style={[styles.choiceText, checked && styles.onText]}>{flag ? 'Keep' : 'Let it end'}</Text>
                </PressScale>
              );
            })}
          </View>
        </View>
      )}
      <PressScale hitSlop={8} accessibilityRole="button" onPress={() => void leave()} style={styles.leave}>
        <Text style={styles.danger}>Leave squad</Text>
      </PressScale>
    </>
  );
}

/**
 * The user's own row reads 'You', can't be pressed and has no menu icon.
 */
const MemberRow = memo(function MemberRow({ m, onPress }: { m: RoastSquadMember; onPress: (member: RoastSquadMember) => void }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { me, username, avatarUrl, alias, keep } = m;
  // A yes is shown, but a no and a missing vote look the same. An alias with a yes gives "alias ·
  // wants to keep"; with neither the text is empty and its line is left out.
  const about = [alias, keep && 'wants to keep'].filter(Boolean).join(' · ');
  return (
    <PressScale disabled={me} accessibilityRole="button" accessibilityLabel={me ? 'You' : `@${username}, ${alias}. Report or block`} onPress={() => onPress(m)} style={styles.member}>
      <Avatar seed={username} url={avatarUrl} size={44} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {me ? 'You' : `@${username}`}
        </Text>
        {about !== '' && <Text style={styles.quiet}>{about}</Text>}
      </View>
      {!me && <Icon name="more" size={20} color={textMuted} />}
    </PressScale>
  );
});

/**
 * on and onText are listed after the plain choice styles and so override their colours. minWidth 0
 * lets a long name shrink and be cut off instead of pushing the menu icon out of the row.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 8, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  kicker: { ...typo.overline, color: c.textMuted },
  prompt: { ...typo.title3, color: c.text },
  quiet: { ...typo.caption, color: c.textMuted },
  row: { flexDirection: 'row', gap: 8 },
  choice: { flex: 1, minHeight: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, backgroundColor: c.surface2 },
  choiceText: { ...typo.captionStrong, fontSize: 15, color: c.text },
  on: { backgroundColor: c.greenSoft },
  onText: { color: c.onGreenSoft },
  member: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  words: { flex: 1, minWidth: 0 },
  name: { ...typo.headline, fontSize: 16, color: c.text },
  leave: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
  danger: { ...typo.captionStrong, color: c.danger },
}));
