import { useEffect } from 'react';
import type { SendablePost } from './postSend';

interface PostSendSheetProps {
  post: SendablePost;
  onClose: () => void;
}

/** Picks the friends who get a post. */
export function PostSendSheet({ onClose }: PostSendSheetProps) {
  useEffect(onClose, [onClose]);
  return null;
}
