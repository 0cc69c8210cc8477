/*
 * Draws the rows for friend requests, sent or received, and for anonymous requests to people on
 * the leaderboard. The rows hold the buttons and the busy state, while the work itself is done by
 * the request actions. Cancelling or declining a friend request asks for confirmation first;
 * accepting runs at once. Both kinds of row share the same words, plain button and styles, so they
 * line up in one list.
 */
import { Pressable, Text, View } from 'react-native';
import type { LeaderboardRequest } from '@/core/play/leaderboard';
import type { FriendListItem } from '@/core/rest/apiPeople';
import { openProfile } from '@/profile/openProfile';
import { Avatar } from '@/ui/Avatar';
import { Button3D, type Button3DProps } from '@/ui/Button3D';
import { fitLines } from '@/ui/fitText';
import { RankAvatar } from '@/ui/RankAvatar';
import { makeStyles } from '@/ui/theme';
import { postType, typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { acceptRequest, confirmsCancel, confirmsDecline, declineRequest, withdrawAnonymous, withdrawRequest } from './requestActions';

/**
 * Together with GAP it also indents the answer buttons: 48 + 12 = 60 points, which puts them under
 * the name and not under the picture.
 */
const AVATAR = 48;
const GAP = 12;
/** No place among the first three, whose pictures would tell who it is. */
const UNRANKED = 99;

interface RequestRowProps {
  friend: FriendListItem;
  /**
   * Chooses the layout: a sent request has one Cancel button beside the person, a received one has
   * Decline and Accept on a line below.
   */
  sent: boolean;
}

/** Somebody who asked, or was asked. */
export function RequestRow({ friend, sent }: RequestRowProps) {
  const styles = useStyles();
  const { id, username, avatar_url } = friend;
  // Keyed by the friend's id, because the list recycles rows: one that is handed another friend
  // must not keep the previous friend's disabled buttons.
  const [busy, setBusy] = useKeyedState(id, false);
  // Disables the row's buttons until the action is done, which keeps a second tap from sending it
  // again. The action has to handle its own failures, since busy is cleared only after it
  // resolves.
  const run = async (act: (friend: FriendListItem) => Promise<void>) => {
    setBusy(true);
    await act(friend);
    setBusy(false);
  };
  // Busy is set only after the confirmation, so backing out of it leaves the row as it was.
  const cancel = async () => {
    if (await confirmsCancel()) await run(withdrawRequest);
  };
  // Unlike the one for cancelling, this confirmation is given the friend.
  const decline = async () => {
    if (await confirmsDecline(friend)) await run(declineRequest);
  };

  return (
    <View style={[styles.row, !sent && styles.stacked]}>
      <Pressable
        role="link"
        aria-label={`Open @${username}'s profile`}
        onPress={() => openProfile(username)}
        style={({ pressed }) => [styles.person, sent && styles.beside, pressed && styles.pressed]}
      >
        <Avatar seed={username} url={avatar_url} size={AVATAR} />
        <Words name={`@${username}`} line={sent ? 'Waiting for them' : 'Wants to be friends'} />
      </Pressable>
      {sent ? (
        <PlainButton label="Cancel" accessibilityLabel={`Cancel request to @${username}`} disabled={busy} onPress={() => void cancel()} />
      ) : (
        <View style={styles.answers}>
          <PlainButton label="Decline" accessibilityLabel={`Decline @${username}`} disabled={busy} onPress={() => void decline()} style={styles.answer} />
          <Button3D
            size="sm"
            label="Accept"
            accessibilityLabel={`Accept @${username}`}
            disabled={busy}
            onPress={() => void run(acceptRequest)}
            style={styles.answer}
          />
        </View>
      )}
    </View>
  );
}

interface AnonRowProps {
  request: LeaderboardRequest;
  /** Takes the row away. */
  onCancelled: (handle: string) => void;
}

/** Somebody from the leaderboard who was asked and still has no name. */
export function AnonRow({ request, onCancelled }: AnonRowProps) {
  const styles = useStyles();
  // The handle seeds the picture, and the alias is all that is shown or read out. The row has no
  // link to a profile.
  const { handle, alias } = request;
  return (
    <View style={styles.row}>
      <View style={[styles.person, styles.beside]}>
        <RankAvatar rank={UNRANKED} size={AVATAR} seed={handle} anonymous />
        <Words name={alias} line="🏆 from the leaderboard · name unlocks when they accept" />
      </View>
      <PlainButton label="Cancel" accessibilityLabel={`Cancel request to ${alias}`} onPress={() => void withdrawAnonymous(request, onCancelled)} />
    </View>
  );
}

/**
 * The name may take two lines and the line below it wraps freely, so a row can grow beyond its
 * minimum height.
 */
function Words({ name, line }: { name: string; line: string }) {
  const styles = useStyles();
  return (
    <View style={styles.words}>
      <Text {...fitLines(2)} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.line}>{line}</Text>
    </View>
  );
}

/**
 * The props are spread last, so a caller can override the size and tone set here.
 */
const PlainButton = (props: Button3DProps) => <Button3D size="sm" tone="white" {...props} />;

const useStyles = makeStyles((c) => ({
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: GAP, paddingHorizontal: 16, paddingVertical: 10 },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 8 },
  person: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  beside: { flex: 1 },
  pressed: { opacity: 0.6 },
  words: { flex: 1, gap: 1 },
  name: { ...postType.name, color: c.text },
  line: { ...typo.caption, color: c.textMuted },
  answers: { flexDirection: 'row', gap: GAP, paddingLeft: AVATAR + GAP },
  answer: { flex: 1 },
}));
