import { useWindowDimensions } from 'react-native';
import { useStore } from 'zustand';
import type { AidProps } from './aids';
import { ComposerLinkPreview } from './ComposerLinkPreview';

/** The card of the post's first link. Polls and takes without a name go out without one. */
export function LinkAid({ writing }: AidProps) {
  const { width } = useWindowDimensions();
  const { kind, anonymous, text, dismissedLink } = useStore(writing);
  if (kind === 'poll' || anonymous) return null;
  return (
    <ComposerLinkPreview
      text={text}
      dismissed={dismissedLink}
      onDismiss={(link) => writing.setState({ dismissedLink: link })}
      maxWidth={width - 32}
    />
  );
}
