import { View } from 'react-native';
import { CallBubble } from '@/calls/CallBubble';
import { callLineOf } from '../messages/callLines';
import type { ChatMessage } from '../messages/chatMessage';
import { dmStatus, sameId } from '../messages/dmRules';
import { DaySeparator } from '../kit/DaySeparator';
import { DmBubble } from '../kit/DmBubble';
import { NewDivider } from '../kit/NewDivider';
import type { ChatRow } from '../kit/ChatList';
import type { ThreadState } from './threadState';

export interface MessageRowProps extends Pick<ThreadState, 'seenUpTo' | 'deliveredUpTo' | 'firstUnread'> {
  row: ChatRow;
  me: string;
  peerName: string;
  /** What is being searched for. */
  q: string;
  /** The message that the reader was taken to. */
  flashed: string | null;
  onLongPress: (message: ChatMessage) => void;
  /** These three are missing while the two can't write to each other, or can't call. */
  onReply?: (message: ChatMessage) => void;
  onReact?: (message: ChatMessage, emoji: string | null) => void;
  onCall?: (video: boolean) => void;
  onRetry: (message: ChatMessage) => void;
}

/** A message, a call or the beginning of a day. */
export function MessageRow({ row, firstUnread, ...rest }: MessageRowProps) {
  if (row.kind === 'day') return <DaySeparator label={row.label} />;
  // One box: an inverted list turns the order of its rows' parts around.
  return (
    <View>
      {row.key === firstUnread && <NewDivider />}
      <Said m={row.m} bottom={row.bottom} {...rest} />
    </View>
  );
}

type SaidProps = Omit<MessageRowProps, 'row' | 'firstUnread'> & { m: ChatMessage; bottom: boolean };

function Said({ m, me, peerName, seenUpTo, deliveredUpTo, flashed, onCall, ...bubble }: SaidProps) {
  const mine = sameId(m.sender_id, me);
  // One that didn't get through is a message like any other, to be sent again.
  const call = m.deleted_at || m.delivery === 'failed' ? null : callLineOf(m);
  if (call) return <CallBubble line={call} mine={mine} at={m.created_at} peerName={peerName} onCall={onCall} />;
  return <DmBubble {...bubble} m={m} me={me} mine={mine} status={dmStatus(m, seenUpTo, deliveredUpTo)} flash={flashed === m.id} />;
}
