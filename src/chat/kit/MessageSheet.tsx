/*
 * Turns a pressed message into the choices that the action sheet offers. Each permission is worked
 * out here from the message's delivery and deletion state, the viewer's id and the handlers that
 * the caller supplied. The chosen action then goes back to the caller with the message attached,
 * except copying, which is done here.
 */
import type { ComponentProps } from 'react';
import { copyText } from '@/platform/clipboard';
import { toast } from '@/ui/layers/toast';
import type { ChatMessage } from '../messages/chatMessage';
import { canDeleteForEveryone } from '../messages/dmRules';
import { parseReplyQuote } from '../messages/replyQuote';
import { reactionOf } from '../messages/useReactions';
import { MessageActions } from './MessageActions';

interface MessageSheetProps extends Pick<ComponentProps<typeof MessageActions>, 'tray' | 'onShowReactions' | 'onClose'> {
  /** The pressed message; null while there is none. */
  message: ChatMessage | null;
  myId: string;
  canMessage: boolean;
  actions: {
    react: (message: ChatMessage, emoji: string | null) => void;
    /** Only where messages can be deleted. */
    deleteForMe?: (message: ChatMessage) => void;
    /**
     * When left out, the choice isn't offered. When given, it still depends on the message having
     * no delivery state and on canDeleteForEveryone.
     */
    deleteForEveryone?: (message: ChatMessage) => void;
  };
  onReply: (message: ChatMessage) => void;
}

/**
 * Deletion is checked first, so leftover content of a deleted message isn't shown. After that the
 * reply's own words come before the whole content, and a message without words is named by whether
 * it has media.
 */
const previewOf = ({ content, deleted_at, media_url }: ChatMessage): string => {
  if (deleted_at) return 'Deleted message';
  return parseReplyQuote(content).body || content || (media_url ? 'Media message' : 'Message');
};

/** What can be done with the pressed message. */
export function MessageSheet({ message, myId, canMessage, actions, onReply, ...sheet }: MessageSheetProps) {
  if (!message) return null;
  const { content, delivery, deleted_at } = message;
  // Reacting and replying share this rule: the chat must allow messages, and the message may be
  // neither deleted nor still carrying a delivery state.
  const answerable = canMessage && !delivery && !deleted_at;
  const copy = async () => {
    // Copies the reply without its quote, or the whole content if no body is left. The toast
    // appears only when copyText reports success.
    if (await copyText(parseReplyQuote(content).body || content)) toast.ok('Copied');
  };
  return (
    <MessageActions
      {...sheet}
      visible
      preview={previewOf(message)}
      myReaction={reactionOf(message, myId)}
      localOnly={delivery !== undefined}
      canReact={answerable}
      canReply={answerable}
      canCopy={content !== '' && !deleted_at}
      canDelete={actions.deleteForMe !== undefined}
      canDeleteForEveryone={actions.deleteForEveryone !== undefined && !delivery && canDeleteForEveryone(message, myId)}
      onReact={(emoji) => actions.react(message, emoji)}
      onReply={() => onReply(message)}
      onCopy={() => void copy()}
      onDeleteForMe={() => actions.deleteForMe?.(message)}
      onDeleteForEveryone={() => actions.deleteForEveryone?.(message)}
    />
  );
}
