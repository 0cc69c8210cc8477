/*
 * Puts together a new post from text, kind, media and tagged pages, held in a writing store and a
 * media tray that last as long as the screen. The parts on the screen share these two, so a change
 * in one, such as going anonymous, hides or swaps others. `sendPost` gives back whether the post
 * went out; that sets `posted`, and an effect closes the screen once it is also in focus. The
 * route params decide whether the post quotes another or is a hot take.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { UIGlyph } from '@/art/UIGlyph';
import { composeMax, paramAnonAllowed, paramEntity, paramKind } from '@/buzz/hotTake';
import { useLoad } from '@/core/cache/useLoad';
import { defaultCommunityId } from '@/core/posts/defaultCommunity';
import { Api } from '@/core/rest/Api';
import { useSession } from '@/core/session/SessionProvider';
import { useLeaveQuestion } from '@/nav/useLeaveQuestion';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen, useNavFocused } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { KeyboardScreen } from '@/ui/keyboard';
import { dropQuestions } from '@/ui/layers/sheetQueue';
import { makeStyles } from '@/ui/theme';
import { postType, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { AnonymousRow } from './AnonymousRow';
import { BuzzTags } from './buzzTags/BuzzTags';
import { useComposerBuzz } from './buzzTags/useComposerBuzz';
import { ComposeFooter } from './ComposeFooter';
import { ComposeHeader } from './ComposeHeader';
import { KindChooser } from './KindChooser';
import { LengthMeter } from './LengthMeter';
import { PollEditor } from './PollEditor';
import { TEXT_MAX } from './postKinds';
import { PostLink } from './PostLink';
import { PostText } from './PostText';
import { QuoteUnderPost } from './QuoteUnderPost';
import { sendPost } from './sendPost';
import { StarterRail } from './StarterRail';
import { TopicRail } from './TopicRail';
import { createMediaTray } from './tray/mediaTray';
import { MediaTrayView } from './tray/MediaTrayView';
import { WordSuggest } from './WordSuggest';
import { createWriting } from './writing';

const leave = () => goBack('/');

const THROW_AWAY = {
  title: 'Throw this post away?',
  message: 'It isn’t saved anywhere else.',
  confirmLabel: 'Throw away',
  cancelLabel: 'Keep writing',
};
const LEAVE_SENDING = {
  title: 'Leave while it’s being sent?',
  message: 'It goes out all the same. If that fails, what you wrote is gone.',
  confirmLabel: 'Leave',
  cancelLabel: 'Stay',
};

/** Writing a new post. */
export function Compose() {
  const styles = useStyles();
  const params = useLocalSearchParams();
  // Expo Router gives a repeated param as an array, which counts as no quote here.
  const quotedPostId = typeof params.quote === 'string' ? params.quote : undefined;
  // Null for a usual post. When set, it makes the post a hot take: the title, the length limit,
  // the attached page and the offer to post anonymously all depend on it.
  const entity = params.hotTake === '1' ? paramEntity(params) : null;
  const max = composeMax(entity !== null, TEXT_MAX);

  const { me } = useSession();
  const communities = useLoad('communities', Api.communities);
  // Made in a lazy initializer, so the store and what is written in it survive each render. The
  // kind is taken from the params once; after that it belongs to the store.
  const [writing] = useState(() => createWriting({ kind: paramKind(params) }));
  const [tray] = useState(createMediaTray);
  // Fields are selected one by one, so that a change elsewhere in the store, such as the caret
  // moving, doesn't render the whole screen.
  const kind = useStore(writing, (state) => state.kind);
  const text = useStore(writing, (state) => state.text);
  const buzz = useComposerBuzz(text, { attached: entity ? [entity] : [] });
  const anonymous = useStore(writing, (state) => state.anonymous);
  const hasMedia = useStore(tray.uploads.store, ({ items }) => items.length > 0);
  // Poll options count as well as the text, and blanks alone don't: an empty text with the options
  // '' and 'Yes' gives true, a text of spaces with no options gives false.
  const hasWords = useStore(writing, ({ options }) => [text, ...options].some((words) => words.trim() !== ''));
  const isPoll = kind === 'poll';
  useNavContent('compose', true);

  const [posted, setPosted] = useState(false);
  const { busy: sending, alone } = useAlone();
  const send = async () => {
    // A post that went out can stay on the screen for a while, for instance under a call, and must
    // not be sent a second time.
    if (posted) return;
    const communityId = defaultCommunityId(communities.data?.communities);
    // The reload isn't awaited: this attempt goes on without an id, and a later one can find the
    // community.
    if (!communityId) void communities.reload();
    const { loading } = communities;
    // False leaves the screen and all that was written in place, so the user can try again.
    setPosted(
      await sendPost({
        writing: writing.getState(),
        tray,
        quotedPostId,
        entities: buzz.ids,
        hotTakeSlug: entity?.slug,
        communityId,
        communitiesLoading: loading,
      }),
    );
  };
  // Going back from under another screen, say a call, would close that one.
  const done = useNavFocused() && posted;
  // Focus and `posted` may come in either order. If the post goes out while a call covers the
  // screen, this runs when the screen is in focus again.
  useEffect(() => {
    if (!done) return;
    // Whoever is just being asked whether to leave needn't answer any more.
    dropQuestions();
    leave();
  }, [done]);

  // Asks only while there is something to lose. A chosen kind or a tag alone doesn't count, and
  // once `posted` is true the effect above can leave without a question.
  useLeaveQuestion((hasWords || hasMedia) && !posted, sending ? LEAVE_SENDING : THROW_AWAY);

  // Polls aren't offered while the post is anonymous, and the anonymous switch isn't shown in a
  // poll, so the two can't be combined from here. Switching to a poll turns off adding and pasting
  // images but leaves the tray as it is: the note explains what stays behind, and the media are
  // there again if the writer goes back to another kind.
  return (
    <FocusScreen style={styles.screen}>
      <ComposeHeader title={entity ? 'New hot take' : 'New post'} onClose={leave} />
      <KeyboardScreen
        style={styles.fill}
        contentContainerStyle={styles.page}
        footer={
          <>
            <WordSuggest writing={writing} max={max} onPage={buzz.addPick} />
            {!hasMedia && <StarterRail writing={writing} />}
            <ComposeFooter kind={kind} sending={sending} onAddMedia={isPoll ? undefined : () => void tray.addMedia()} onSend={() => void alone(send)} />
          </>
        }
      >
        <KindChooser value={kind} onChange={(next) => writing.setState({ kind: next })} polls={!anonymous} />
        <View style={styles.author}>
          <Avatar seed={anonymous ? 'anonymous' : me?.username || 'you'} url={anonymous ? null : me?.avatar_url} size={36} />
          <Text {...fitOne()} style={styles.name}>
            {anonymous ? 'Anonymous' : me?.display_name || `@${me?.username ?? 'you'}`}
          </Text>
          {entity && (
            <View style={styles.about}>
              <UIGlyph e={entity.emoji ?? '🔥'} size={16} />
              <Text {...fitOne()} style={styles.aboutName}>
                {entity.name}
              </Text>
            </View>
          )}
        </View>
        <View style={styles.words}>
          <PostText writing={writing} max={max} onImage={isPoll ? undefined : tray.addPasted} />
          <LengthMeter writing={writing} max={max} />
        </View>
        {isPoll && <PollEditor writing={writing} />}
        {isPoll && (hasMedia || quotedPostId) && <Text style={styles.note}>A poll goes out on its own, without photos or a quote.</Text>}
        <MediaTrayView tray={tray} />
        {quotedPostId && !isPoll && <QuoteUnderPost id={quotedPostId} />}
        {!anonymous && <BuzzTags text={text} buzz={buzz} />}
        <PostLink writing={writing} />
        {entity && !isPoll && paramAnonAllowed(params, true) && <AnonymousRow writing={writing} />}
        {!anonymous && <TopicRail writing={writing} />}
        <Text style={styles.rules}>Tease the habit, never the body, faith, caste, family or money.</Text>
      </KeyboardScreen>
    </FocusScreen>
  );
}

/**
 * The page puts 14 between its children; the margin of -4 on `words` brings the text to 10 below
 * the author, the same distance as between the text and its meter.
 */
const useStyles = makeStyles((c) => ({
  screen: { flex: 1, backgroundColor: c.bg },
  fill: { flex: 1 },
  page: { gap: 14, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 24 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { ...postType.name, flex: 1, color: c.text },
  about: {
    maxWidth: '55%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: radius.pill,
    backgroundColor: c.surface,
  },
  aboutName: { ...typo.captionStrong, flexShrink: 1, color: c.text },
  words: { gap: 10, marginTop: -4 },
  note: { ...typo.caption, color: c.textMuted },
  rules: { ...typo.caption, padding: 12, borderRadius: radius.sm, color: c.textMuted, backgroundColor: c.surface2 },
}));
