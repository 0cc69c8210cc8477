import { Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { ChatPoll } from '@/core/chat/chatPoll';
import type { PollTally } from '@/core/records/post';
import { serverNow } from '@/core/serverClock';
import { ChatApi } from '../ChatApi';
import { castVote } from '@/feed/castVote';
import { PollView } from '@/feed/PollView';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';

const fading = FadeIn.duration(160);

interface ChatPollBubbleProps {
  channelId: string;
  messageId: string;
  meta: ChatPoll;
  poll?: PollTally | null;
  /** Whether the user is a member. */
  canVote: boolean;
  /** Nobody votes in the group any more. */
  archived?: boolean;
  mine: boolean;
  /** The server hasn't stored the message yet. */
  pending: boolean;
  /** Puts the tally into the message. */
  onPoll: (messageId: string, tally: PollTally) => void;
}

const uncounted = ({ options, endsAt }: ChatPoll): PollTally => ({
  counts: options.map(() => 0),
  total: 0,
  mine: null,
  ends_at: endsAt ?? '',
  closed: endsAt !== null && Date.parse(endsAt) <= serverNow(),
});

/** A poll among the messages of a group. */
export function ChatPollBubble({ channelId, messageId, meta, poll, canVote, archived = false, mine, pending, onPoll }: ChatPollBubbleProps) {
  const styles = useStyles();
  const [busy, setBusy] = useKeyedState(messageId, false);
  const tally = poll ?? uncounted(meta);

  const vote = async (option: number) => {
    if (pending) return;
    setBusy(true);
    await castVote(
      tally,
      option,
      (counted) => onPoll(messageId, counted),
      () => ChatApi.vote(channelId, messageId, option, meta.options.length),
    );
    setBusy(false);
  };
  return (
    <Animated.View entering={fading} style={[styles.card, mine && styles.mine]}>
      <Text style={[styles.tag, mine && styles.mineTag]}>📊 POLL</Text>
      <Text style={styles.question}>{meta.question}</Text>
      <PollView
        id={messageId}
        options={meta.options}
        poll={tally}
        canVote={canVote && !archived && !pending}
        busy={busy}
        onVote={(option) => void vote(option)}
        hint={canVote ? undefined : 'Join to vote'}
      />
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  card: {
    width: 270,
    maxWidth: '100%',
    gap: 8,
    padding: 12,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderBottomWidth: 3,
    borderColor: c.purple,
    backgroundColor: c.surface,
  },
  mine: { borderColor: c.green },
  tag: { ...typo.overline, color: c.onPurpleSoft },
  mineTag: { color: c.onGreenSoft },
  question: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
}));
