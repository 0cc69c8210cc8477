/*
 * Chooses at most one card for a message and draws it. The checks run in a fixed order and the
 * first match returns: court verdict, room invite, channel invite, product, quoted post, and last
 * the link. A message with both a product and a link therefore shows the product alone.
 */
import { createElement, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChannelInviteCard } from '@/feed/ChannelInviteCard';
import { LinkCard } from '@/feed/LinkCard';
import { QuotedCard } from '@/feed/QuotedCard';
import { ProductMessageCard } from '@/shop/share/ProductMessageCard';
import type { ChatMessage } from '../messages/chatMessage';
import { courtVerdictBubble } from './courtVerdictBubble';
import { roomInviteCard } from './roomInviteCard';

interface MessageCardsProps {
  m: ChatMessage;
  mine: boolean;
  link: string | null;
  /** Which kind of chat it stands in. */
  chat?: 'dm' | 'ch';
  onLongPress?: () => void;
}

/** What a message shares or leads to. */
export function MessageCards({ m, mine, link, chat = 'dm', onLongPress }: MessageCardsProps) {
  const { channelInvite, court, invite, product } = m.media_meta ?? {};
  // The function may give no component; then the checks below go on as if there were no verdict.
  // The room invite works the same way.
  const verdict = court && courtVerdictBubble();
  // The fallback holds an empty box of fixed size while the component suspends, so the row already
  // has a height.
  if (verdict) return <Suspense fallback={<View style={styles.verdict} />}>{createElement(verdict, { meta: court })}</Suspense>;
  const inviteCard = invite && roomInviteCard();
  if (inviteCard) return <Suspense fallback={<View style={styles.room} />}>{createElement(inviteCard, { invite, mine })}</Suspense>;
  if (channelInvite) return <ChannelInviteCard card={channelInvite} mine={mine} />;
  if (product) {
    return <ProductMessageCard productId={product.id} initial={m.product_card} mine={mine} onLongPress={onLongPress} />;
  }
  if (m.post_card) {
    return (
      <View style={styles.post}>
        <QuotedCard q={m.post_card} />
      </View>
    );
  }
  // The id joins chat and message, as in dm:7, which keeps equal message ids of the two kinds of
  // chat apart. A message that still has a delivery state doesn't fetch a missing preview.
  return link && <LinkCard url={link} preview={m.link_preview} instanceId={`${chat}:${m.id}`} mine={mine} fetchMissing={!m.delivery} />;
}

const styles = StyleSheet.create({
  room: { width: 240, height: 106 },
  verdict: { width: 280, height: 380 },
  // The card keeps a distance from the words of a post; here the column does.
  post: { width: 270, maxWidth: '100%', marginTop: -10 },
});
