/*
 * Sends a post to picked friends, or out of the app as a link. PostSendSheet owns the chosen ids:
 * SendTargets reports a tap, pickTarget makes the next list, and the count and the button's label
 * follow from it. SendSheet does the drawing and calls `send` with the note. The ways out go
 * straight to the browser, the clipboard or the system and are then logged.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { POST_SHARE_LIMITS } from '@/core/posts/shareRules';
import { postShareUrl } from '@/core/rest/Api';
import { openUrl } from '@/platform/browser';
import { toast } from '@/ui/layers/toast';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { sfx } from '@/ui/sound/sfx';
import { useColors } from '@/ui/theme';
import { copyLink } from '../openLink';
import type { SendablePost } from './postSend';
import { postSendLabel, postSentToast } from './postSendText';
import { PostShareApi } from './PostShareApi';
import { pickTarget, SendSheet } from './SendSheet';
import { Quick } from './SendSheetPieces';
import { SendTargets } from './SendTargets';
import { postShareText, sharePost } from './sharePost';

interface PostSendSheetProps {
  post: SendablePost;
  onClose: () => void;
}

const MAX_HEIGHT = 660;
const { maxFriends, noteMax } = POST_SHARE_LIMITS;

/** Picks the friends who get a post, or a way out of the app. */
export function PostSendSheet({ post, onClose }: PostSendSheetProps) {
  const window = useWindowDimensions();
  // A window 700 high gives 616; from 750 on it stays at 660.
  const height = Math.min(MAX_HEIGHT, 0.88 * window.height);
  const frame = useDraggedSheet(onClose, 0.6 * height);
  const [chosen, setChosen] = useState<readonly string[]>([]);

  // Returns the sound and the toast as a function, so that SendSheet can hold them back when the
  // session has changed meanwhile. An error from the request is left for SendSheet to show.
  const send = async (note: string) => {
    const result = await PostShareApi.send(post.id, chosen, note);
    return () => {
      sfx.play('whoosh');
      toast.ok(postSentToast(result), '📨');
    };
  };
  return (
    <SendSheet
      frame={frame}
      height={height}
      thumb={{ url: post.thumb, size: 44 }}
      title="Send to friends"
      subtitle={post.content?.trim() || `A post by @${post.username}`}
      searchLabel="Search friends"
      targets={(query) => (
        <SendTargets query={query} chosen={chosen} onToggle={(id) => setChosen(pickTarget(chosen, id, maxFriends, 'friends'))} onLeave={frame.close} />
      )}
      count={chosen.length}
      waysOut={<WaysOut post={post} />}
      noteMax={noteMax}
      sendLabel={postSendLabel(chosen.length)}
      send={send}
      failure="Could not send this post"
    />
  );
}

function WaysOut({ post }: { post: SendablePost }) {
  const { greenSoft, blueSoft, yellowSoft } = useColors();
  const url = postShareUrl(post.id);
  // Logs a share only when it resolves to true, so one that comes to nothing is not counted.
  const out = (via: string, share: () => Promise<boolean>) => async () => {
    if (await share()) PostShareApi.logExternal(post.id, via);
  };
  // Encoded, because an & or # in the post's words would otherwise cut the text short.
  const whatsApp = () => openUrl(`https://wa.me/?text=${encodeURIComponent(postShareText(post, url))}`);
  return (
    <>
      <Quick emoji="💬" label="WhatsApp" tint={greenSoft} onPress={out('whatsapp', whatsApp)} />
      <Quick icon="link" label="Copy link" tint={blueSoft} onPress={out('link', () => copyLink(url))} />
      <Quick icon="share" label="More" tint={yellowSoft} onPress={out('system', () => sharePost(post))} />
    </>
  );
}
