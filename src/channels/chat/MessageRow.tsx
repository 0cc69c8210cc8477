import { View } from 'react-native';
import { sameId } from '@/chat/messages/dmRules';
import type { ChatRow } from '@/chat/kit/ChatList';
import { DaySeparator } from '@/chat/kit/DaySeparator';
import { NewDivider } from '@/chat/kit/NewDivider';
import { SystemLine } from '@/chat/kit/SystemLine';
import { Bubble, type BubbleProps } from './Bubble';

interface MessageRowProps extends Omit<BubbleProps, 'm' | 'mine' | 'showName' | 'last' | 'animate' | 'flash'> {
  row: ChatRow;
  /** Those above and below it. */
  earlier?: ChatRow;
  later?: ChatRow;
  firstUnread: string | null;
  /** The message that came last, while the chat was open. */
  arrived: string | null;
  /** The message that the reader was taken to. */
  flashed: string | null;
}

/** Something that happened ends a run of messages, whoever did it. */
const isLine = (row?: ChatRow) => row?.kind === 'msg' && row.m.media_meta?.system !== undefined;

/** A message, something that happened to the group, or the beginning of a day. */
export function MessageRow({ row, earlier, later, firstUnread, arrived, flashed, ...bubble }: MessageRowProps) {
  if (row.kind === 'day') return <DaySeparator label={row.label} />;
  const { m, top, bottom } = row;
  if (isLine(row)) return <SystemLine text={m.content} />;
  // One box: an inverted list turns the order of its rows' parts around.
  return (
    <View>
      {m.id === firstUnread && <NewDivider />}
      <Bubble
        {...bubble}
        m={m}
        mine={sameId(m.sender_id, bubble.myId)}
        showName={top || isLine(earlier)}
        last={bottom || isLine(later)}
        animate={m.delivery === 'sending' || m.id === arrived}
        flash={m.id === flashed}
      />
    </View>
  );
}
