import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { POST_SHARE_LIMITS } from '@/core/posts/shareRules';
import { postShareUrl } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { toggleCapped } from '@/core/sharePicks';
import { openUrl } from '@/platform/browser';
import { Image } from '@/platform/image';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { failureText } from '@/core/failureText';
import { copyLink } from '../openLink';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import type { SendablePost } from './postSend';
import { postSendLabel, postSentToast } from './postSendText';
import { PostShareApi } from './PostShareApi';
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
  const styles = useStyles();
  const { textSubtle, placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const window = useWindowDimensions();
  const height = Math.min(MAX_HEIGHT, 0.88 * window.height);
  const frame = useDraggedSheet(0.6 * height, onClose);

  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [note, setNote] = useState('');
  const [busy, setBusy] = useState(false);

  const toggle = (id: string) => {
    const { list, capped } = toggleCapped(chosen, id, maxFriends);
    if (capped) {
      haptic.warn();
      return toast.info(`Up to ${maxFriends} friends at a time.`);
    }
    haptic.tick();
    setChosen(list);
  };

  const send = async () => {
    if (chosen.length === 0 || busy) return;
    const stillSigned = sameSession();
    setBusy(true);
    try {
      const result = await PostShareApi.send(post.id, chosen, note);
      if (!stillSigned()) return;
      sfx.play('whoosh');
      haptic.success();
      toast.ok(postSentToast(result), '📨');
      frame.close();
    } catch (error) {
      if (!stillSigned()) return;
      haptic.error();
      toast.err(failureText(error, 'Could not send this post'));
    }
    setBusy(false);
  };

  const typing = { keyboardAppearance, placeholderTextColor: placeholder };
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close"
      head={
        <View style={styles.head}>
          {post.thumb !== null && <Image source={post.thumb} contentFit="cover" style={styles.thumb} />}
          <View style={styles.words}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              Send to friends
            </Text>
            <Text numberOfLines={1} style={styles.subtitle}>
              {post.content?.trim() || `A post by @${post.username}`}
            </Text>
          </View>
        </View>
      }
      style={[styles.sheet, { height }]}
    >
      <View style={styles.search}>
        <Icon name="search" size={18} color={textSubtle} />
        <TypingInput
          {...typing}
          value={query}
          onChangeText={setQuery}
          placeholder="Search friends"
          autoCapitalize="none"
          autoCorrect={false}
          aria-label="Search friends"
          style={styles.searchText}
        />
      </View>
      <SendTargets query={query} chosen={chosen} onToggle={toggle} onLeave={frame.close} />
      {chosen.length === 0 ? (
        <WaysOut post={post} />
      ) : (
        <TypingInput
          {...typing}
          value={note}
          onChangeText={setNote}
          placeholder="Add a note"
          multiline
          maxLength={noteMax}
          aria-label="Note"
          style={styles.note}
        />
      )}
      <Button3D label={postSendLabel(chosen.length)} disabled={chosen.length === 0} loading={busy} onPress={() => void send()} />
    </BottomSheet>
  );
}

function WaysOut({ post }: { post: SendablePost }) {
  const styles = useStyles();
  const { greenSoft, blueSoft, yellowSoft } = useColors();
  const url = postShareUrl(post.id);
  const out = (via: string, share: () => Promise<boolean>) => async () => {
    if (await share()) PostShareApi.logExternal(post.id, via);
  };
  const whatsApp = () => openUrl(`https://wa.me/?text=${encodeURIComponent(postShareText(post, url))}`);
  return (
    <View style={styles.ways}>
      <Quick emoji="💬" label="WhatsApp" tint={greenSoft} onPress={out('whatsapp', whatsApp)} />
      <Quick icon="link" label="Copy link" tint={blueSoft} onPress={out('link', () => copyLink(url))} />
      <Quick icon="share" label="More" tint={yellowSoft} onPress={out('system', () => sharePost(post))} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: { paddingHorizontal: 16 },
  head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
  thumb: { width: 44, height: 44, borderRadius: radius.sm, backgroundColor: c.mediaPlaceholder },
  words: { flex: 1 },
  title: { ...typo.title3, color: c.text },
  subtitle: { ...typo.caption, color: c.textMuted },
  search: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginVertical: 12,
    paddingHorizontal: 14,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
  },
  searchText: { flex: 1, height: 44, fontFamily: F.semi, fontSize: 16, color: c.text, outlineStyle: 'solid', outlineWidth: 0 },
  ways: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 12 },
  note: {
    minHeight: 48,
    maxHeight: 88,
    marginVertical: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
