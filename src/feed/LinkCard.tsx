import { memo } from 'react';
import { useWindowDimensions } from 'react-native';
import type { LinkPreview } from '@/core/posts/links';
import { ProductMessageCard } from '@/shop/share/ProductMessageCard';
import { DomainCard, Loading } from './linkCards/DomainCard';
import { FileVideoCard } from './linkCards/FileVideoCard';
import type { LinkCardVariant } from './linkCards/linkCardPieces';
import { linkedProduct } from './linkCards/linkedProduct';
import { useLinkPreview } from './linkCards/linkPreview';
import { PageCard } from './linkCards/PageCard';
import { VideoLinkCard } from './linkCards/VideoLinkCard';

interface LinkCardProps {
  /** As `firstLink` finds it. */
  url: string;
  preview?: LinkPreview | null;
  /** Names the card's player: an id of its message or post. */
  instanceId: string;
  variant?: LinkCardVariant;
  /** In a bubble of the user's own. */
  mine?: boolean;
  maxWidth?: number;
  /** Whether to ask the server when no preview is given. */
  fetchMissing?: boolean;
  onRemove?: () => void;
}

const MAX_WIDTH = 520;

/** What a link leads to, as a card under its text. */
export const LinkCard = memo(function LinkCard({
  url,
  preview: given,
  instanceId,
  variant = 'chat',
  mine = false,
  maxWidth,
  fetchMissing = true,
  onRemove,
}: LinkCardProps) {
  const window = useWindowDimensions();
  const composer = variant === 'composer';
  const product = composer ? null : linkedProduct(url);
  const { preview, blocked, loading } = useLinkPreview(url, given, fetchMissing && !product);
  const page = Math.min(MAX_WIDTH, window.width - 32);
  const width = Math.min(page, maxWidth ?? (variant === 'feed' ? page : Math.min(300, 0.72 * window.width)));

  if (blocked) return null;
  if (product) return <ProductMessageCard productId={product} mine={mine} />;
  if (!preview) {
    if (loading) return <Loading url={url} width={width} onRemove={onRemove} />;
    return composer ? null : <DomainCard url={url} width={width} mine={mine} />;
  }
  const { video } = preview;
  if (video && video.kind !== 'file') {
    return <VideoLinkCard {...{ preview, video, width, instanceId, composer, onRemove }} />;
  }
  if (video && !composer) return <FileVideoCard {...{ preview, width, instanceId }} videoUrl={video.url} />;
  return <PageCard {...{ preview, width, variant, mine, onRemove }} />;
});
