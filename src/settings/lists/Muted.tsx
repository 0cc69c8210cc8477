/*
 * Sets up UndoList for muted accounts, with lines that open the person's profile. That stays
 * useful after muting, because the posts leave the feeds but can still be seen there.
 */
import { Pressable } from 'react-native';
import { unmuteUser } from '@/feed/controls/feedControls';
import { FeedControlsApi } from '@/feed/controls/FeedControlsApi';
import { openProfile } from '@/profile/openProfile';
import { Entry } from './Entry';
import { UndoList } from './UndoList';

/**
 * The lines are links here, whereas those of blocked accounts can't be pressed.
 */
export function Muted() {
  return (
    <UndoList
      title="Muted accounts"
      state="muted"
      cacheKey="me:mutes"
      load={FeedControlsApi.mutes}
      errorTitle="Couldn't load muted accounts"
      empty={{
        rasa: 'hasya',
        title: 'No one muted',
        body: "Mute someone from the ··· menu on their post. Their posts leave your feeds and they aren't told.",
      }}
      note="Muted people's posts and reroasts don't show in your feeds. Their profile still shows them. They aren't notified."
      placeholder={{ circle: 44, bar: '50%' }}
      renderEntry={({ username, avatar_url }) => (
        <Pressable role="link" aria-label={`Open @${username} profile`} onPress={() => openProfile(username)}>
          <Entry username={username} avatarUrl={avatar_url} />
        </Pressable>
      )}
      undo={{
        label: 'Unmute',
        // No `confirm` is given below, as unmuting changes what the user's own feeds show and
        // gives the other person no new access.
        a11y: ({ username }) => `Unmute @${username}`,
        run: unmuteUser,
        done: ({ username }) => ({ text: `Unmuted @${username}`, emoji: '🔊' }),
        failed: 'Could not unmute',
      }}
    />
  );
}
