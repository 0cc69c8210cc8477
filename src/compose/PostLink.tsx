import { useWindowDimensions } from 'react-native';
import { useStore } from 'zustand';
import { ComposerLinkPreview } from './ComposerLinkPreview';
import type { WritingStore } from './writing';

/** The card of the post's first link. Polls and takes without a name go out without one. */
export function PostLink({ writing }: { writing: WritingStore }) {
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
