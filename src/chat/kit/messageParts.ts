import { firstLink } from '@/core/posts/links';
import { textWithoutCardLink } from '@/feed/textWithoutCardLink';
import type { ChatMessage } from '../messages/chatMessage';
import { dmKind, dmPreview } from '../messages/dmPreview';
import { parseReplyQuote, type ReplyQuote } from '../messages/replyQuote';
import { courtVerdictBubble } from './courtVerdictBubble';
import { roomInviteCard } from './roomInviteCard';

interface MessageParts {
  quote: ReplyQuote | null;
  /** Without what its cards already say. */
  text: string;
  /** Shown as a card. */
  link: string | null;
}

/** What a one-to-one message is made of, beside its media. */
export function messageParts(m: ChatMessage): MessageParts {
  const { quote, body } = parseReplyQuote(m.content);
  const { product, post, channelInvite, court, invite } = m.media_meta ?? {};
  if (product || post) return { quote, text: (product ?? post)?.note ?? '', link: null };
  if ((invite && roomInviteCard()) || (court && courtVerdictBubble())) return { quote, text: '', link: null };

  // Null is the word that there is none: its sender took it off.
  const hasCard = m.link_preview !== null && m.payload?.linkPreview !== false;
  const link = dmKind(m) === 'text' && hasCard ? firstLink(body) : null;
  const text = textWithoutCardLink(body, link).trim();
  if (channelInvite) return { quote, text: text === `Join #${channelInvite.name} on Quipzy` ? '' : text, link: null };

  const empty = !text && !link && !m.media_url;
  return { quote, text: empty ? dmPreview({ ...m, content: body }, false) : text, link };
}
