/*
 * Turns the pressed message into the preview, flags and handlers that `MessageActions` needs. What
 * is offered depends on whether the two can write to each other, whether the message has a
 * `delivery` state and whether it is deleted. Presses go on to `actions`, or to the parent for a
 * reply or closing.
 */
import { copyText } from '@/platform/clipboard';
import { toast } from '@/ui/toast';
import type { ChatMessage } from '../chatMessage';
import { canDeleteForEveryone } from '../dmRules';
import { MessageActions } from '../kit/MessageActions';
import { parseReplyQuote } from '../replyQuote';
import { reactionOf, type useMessageActions } from './useMessageActions';

interface MessageSheetProps {
  /** The pressed message; null while there is none. */
  message: ChatMessage | null;
  myId: string;
  canMessage: boolean;
  actions: ReturnType<typeof useMessageActions>;
  onReply: (message: ChatMessage) => void;
  onClose: () => void;
}

/**
 * Deletion is checked first, so that left-over content never shows. A reply is shown without its
 * quote, or whole if nothing but the quote is found; a photo without words gives “Media message”.
 */
const previewOf = ({ content, deleted_at, media_url }: ChatMessage): string => {
  if (deleted_at) return 'Deleted message';
  return parseReplyQuote(content).body || content || (media_url ? 'Media message' : 'Message');
};

/** What can be done with the pressed message. */
export function MessageSheet({ message, myId, canMessage, actions, onReply, onClose }: MessageSheetProps) {
  if (!message) return null;
  const { content, delivery, deleted_at } = message;
  // A message with a `delivery` state is treated as local only, so there is nothing yet to react
  // or reply to.
  const answerable = canMessage && !delivery && !deleted_at;
  // Copies the words without the quote, as the preview does, and says “Copied” only once
  // `copyText` reports success.
  const copy = async () => {
    if (await copyText(parseReplyQuote(content).body || content)) toast.ok('Copied');
  };
  return (
    <MessageActions
      visible
      preview={previewOf(message)}
      myReaction={reactionOf(message, myId)}
      localOnly={delivery !== undefined}
      canReact={answerable}
      canReply={answerable}
      canCopy={content !== '' && !deleted_at}
      canDeleteForEveryone={!delivery && canDeleteForEveryone(message, myId)}
      onClose={onClose}
      onReact={(emoji) => actions.react(message, emoji)}
      onReply={() => onReply(message)}
      onCopy={() => void copy()}
      onDeleteForMe={() => actions.deleteForMe(message)}
      onDeleteForEveryone={() => actions.deleteForEveryone(message)}
    />
  );
}
