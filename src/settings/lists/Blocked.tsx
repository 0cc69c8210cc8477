/*
 * Sets up UndoList for blocked accounts: what to load, how a line looks, and what unblocking asks,
 * does and says. The component holds no state of its own and hands all of this over as props.
 */
import { Api } from '@/core/rest/Api';
import { unblockUser } from '@/feed/controls/blocking';
import { sheet } from '@/ui/layers/sheet';
import { Entry } from './Entry';
import { UndoList } from './UndoList';

export function Blocked() {
  return (
    <UndoList
      title="Blocked accounts"
      state="blocked"
      cacheKey="me:blocked"
      load={Api.blocked}
      errorTitle="Couldn't load blocked accounts"
      empty={{ emoji: '🕊️', title: 'No one blocked', body: "Block someone from the ··· menu on their profile. They won't be told." }}
      note="Blocked people can't see your profile, posts on your page, or message you. They aren't notified."
      placeholder={{ circle: 44, bar: '50%' }}
      renderEntry={({ username, avatar_url }) => <Entry username={username} avatarUrl={avatar_url} />}
      undo={{
        label: 'Unblock',
        // The visible label is the same on each line, so the username tells a screen reader whom
        // the button is about.
        a11y: ({ username }) => `Unblock @${username}`,
        // Unblocking asks first, unlike unmuting or unhiding, because it lets the other person
        // find the profile and send requests again.
        confirm: ({ username }) =>
          sheet.confirm({
            title: `Unblock @${username}?`,
            message:
              'They will be able to find your profile and send you a friend request again. Your old friendship is not restored.',
            confirmLabel: 'Unblock',
          }),
        run: unblockUser,
        done: ({ username }) => ({ text: `Unblocked @${username}`, emoji: '🕊️' }),
        failed: 'Could not unblock',
      }}
    />
  );
}
