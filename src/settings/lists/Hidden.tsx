/*
 * Sets up UndoList for the posts that the user has hidden, with lines that open the post itself.
 * Press-in prepares the post under the same id that the finished press then pushes.
 */
import type { Href } from 'expo-router';
import { Pressable } from 'react-native';
import { route } from '@/core/rest/route';
import { unhidePost } from '@/feed/controls/feedControls';
import { FeedControlsApi } from '@/feed/controls/FeedControlsApi';
import { preparePost } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { timeAgo } from '@/ui/format';
import { Entry } from './Entry';
import { UndoList } from './UndoList';

/**
 * Takes the post's id in the place of postId, so 'p1' leads to /post/p1.
 */
const postScreen = route`/post/${'postId'}`;

/**
 * An entry without hidden_at gets no time: the `&&` skips timeAgo, and Entry then leaves out the
 * remark together with its dot.
 */
export function Hidden() {
  return (
    <UndoList
      title="Hidden posts"
      state="hidden"
      cacheKey="me:hidden"
      load={FeedControlsApi.hidden}
      errorTitle="Couldn't load hidden posts"
      empty={{
        rasa: 'adbhuta',
        title: 'Nothing hidden',
        body: 'Hide a post or tap Not interested from its ··· menu. It shows up here so you can bring it back.',
      }}
      note="Hidden posts stay out of your feeds. Not interested also shows you fewer posts on that topic for a few weeks."
      placeholder={{ circle: 40, bar: '60%' }}
      renderEntry={({ id, username, avatar_url, hidden_at, snippet }) => (
        <Pressable
          role="button"
          aria-label={`Open hidden post by @${username}`}
          onPressIn={() => preparePost(id)}
          onPress={() => pushOnce(postScreen(id) as Href)}
        >
          <Entry username={username} avatarUrl={avatar_url} avatarSize={40} after={hidden_at && timeAgo(hidden_at)} snippet={snippet} />
        </Pressable>
      )}
      undo={{
        label: 'Unhide',
        a11y: ({ username }) => `Unhide post by @${username}`,
        run: unhidePost,
        // Takes no entry, unlike its counterparts for accounts: what returns is a post, so the
        // message names nobody.
        done: () => ({ text: 'Back in your feed', emoji: '👀' }),
        failed: 'Could not unhide',
      }}
    />
  );
}
