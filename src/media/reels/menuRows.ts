/*
 * Builds the rows of a post's menu from the post, its ownership and the settings as they stand.
 * Rows that don't apply become false and are dropped at the end, so the array gives the order on
 * screen. The two settings write to the preferences and rely on being built again with the new
 * values; the others act on the post, and `say` tells how that went.
 */
import type { IconName } from '@/art/Icon';
import type { Post } from '@/core/records/post';
import { Api, postShareUrl } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { notInterested } from '@/feed/controls/feedControls';
import { pushOnce } from '@/nav/pushOnce';
import { copyText } from '@/platform/clipboard';
import { haptic } from '@/ui/touch/haptic';
import { VIDEO_QUALITIES, usePrefs } from '@/ui/prefs';
import { canDownload } from '../postOrder';
import { saveToGallery } from '../saveToGallery';

export interface MenuRow {
  label: string;
  icon: IconName;
  /** A setting: it shows where it stands, and the menu stays open. */
  value?: string;
  onPress: () => void;
}

interface MenuSetup {
  post: Post;
  /** The signed-in user wrote it. */
  mine: boolean;
  videoQuality: string;
  autoAdvance: boolean;
  say: (note: string) => void;
  onLeave?: () => void;
}

const REPORT_REASON = 'Something else';

/** What else can be done with a full-screen post. */
export function menuRows({ post, mine, videoQuality, autoAdvance, say, onLeave }: MenuSetup): MenuRow[] {
  // Read without subscribing, which is enough for the setters. What the rows show comes from the
  // arguments, so the caller has to pass current values.
  const prefs = usePrefs.getState();
  const hasVideo = post.media.some(({ type }) => type === 'video');
  // An unknown id gives -1: the label falls back to the first quality, and a press picks (-1 + 1)
  // % n = 0, the first as well. From the last one it also wraps to the first.
  const quality = VIDEO_QUALITIES.findIndex(({ id }) => id === videoQuality);

  const rows: (MenuRow | false)[] = [
    !mine && {
      label: 'Not interested',
      icon: 'not-interested',
      onPress: () => {
        haptic.tap();
        // Not waited for: the note appears at once.
        void notInterested(post);
        say('Got it. Fewer posts like this.');
      },
    },
    hasVideo && {
      label: 'Quality',
      icon: 'settings',
      value: (VIDEO_QUALITIES[quality] ?? VIDEO_QUALITIES[0]!).label,
      onPress: () => {
        haptic.tick();
        prefs.setVideoQuality(VIDEO_QUALITIES[(quality + 1) % VIDEO_QUALITIES.length]!.id);
      },
    },
    hasVideo && {
      label: 'Auto-advance',
      icon: 'play-forward',
      value: autoAdvance ? 'Enabled' : 'Disabled',
      onPress: () => {
        haptic.tick();
        prefs.setAutoAdvance(!autoAdvance);
      },
    },
    {
      label: 'Go to post',
      icon: 'comment',
      onPress: () => {
        haptic.tap();
        // Runs before the push, while the viewer is still in front.
        onLeave?.();
        pushOnce(`/post/${encodeURIComponent(post.id)}`);
      },
    },
    canDownload({ mine, anonymous: post.anonymous }) && {
      label: 'Download',
      icon: 'download',
      onPress: () => {
        haptic.tap();
        saveToGallery(post).then(say, (error) => say(failureText(error, 'Could not save')));
      },
    },
    {
      label: 'Copy link',
      icon: 'link',
      onPress: async () => {
        const copied = await copyText(postShareUrl(post.id));
        // Felt only once the copy has worked, not at the press.
        if (copied) haptic.success();
        say(copied ? 'Link copied' : 'Could not copy the link');
      },
    },
    !mine && {
      label: 'Report post',
      icon: 'flag',
      onPress: () => {
        haptic.tap();
        // Both outcomes are handled here, so a refusal doesn't end as an unhandled rejection.
        Api.report(post.id, REPORT_REASON).then(
          () => say('Reported. Thanks!'),
          () => say('Could not report. Try again.'),
        );
      },
    },
  ];
  return rows.filter((row) => row !== false);
}
