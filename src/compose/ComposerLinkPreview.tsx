import { View } from 'react-native';
import { firstLink } from '@/core/posts/links';
import { LinkCard } from '@/feed/LinkCard';
import { useSettled } from './useSettled';

interface ComposerLinkPreviewProps {
  text: string;
  /** The link whose card was removed. */
  dismissed: string | null;
  onDismiss: (url: string) => void;
  maxWidth?: number;
}

const SETTLE_MS = 500;
const BELOW = { marginBottom: 8 };

/** The card of the first link, as soon as it is typed to its end. */
export function ComposerLinkPreview({ text, dismissed, onDismiss, maxWidth = 9999 }: ComposerLinkPreviewProps) {
  const link = firstLink(text);
  const settled = useSettled(link, SETTLE_MS);
  if (!link || link !== settled || link === dismissed) return null;
  return (
    <View style={BELOW}>
      <LinkCard url={link} instanceId="composer" variant="composer" maxWidth={maxWidth} onRemove={() => onDismiss(link)} />
    </View>
  );
}
