/*
 * Shows a page's live chat, with a way into its voice room if it has one. Data goes before an
 * error: while there is any, the panel is drawn even if an error is set too. The note needs an
 * error without data, and the skeleton stands in when there is neither.
 */
import type { Href } from 'expo-router';
import { isVoiceChannel } from '@/channels/channelRules';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { BUZZ_ADDA_LABELS } from '../../adda/addaLabels';
import { BuzzLivePanel } from '../../live/BuzzLivePanel';
import { useLiveChat } from '../../live/useLiveChat';
import { EntityList } from '../EntityList';
import { TabSkeleton } from '../header/PageSkeletons';
import { channelPath } from '../linkedChannel';
import { PageNote } from '../PageRow';
import type { TabProps } from './tabProps';

/** What is on at a page right now. */
export function LiveTab({ page, frame }: TabProps) {
  const { slug, name, linked_channel } = page.entity;
  const { data, error, refresh, send: onLiveSend } = useLiveChat(slug);
  // The linked channel counts only if it is a voice channel and the app has a screen for its path.
  // Otherwise the panel gets no voice name and `onVoice` does nothing.
  const room = linked_channel && isVoiceChannel(linked_channel) && hasScreen(channelPath(linked_channel)) ? linked_channel : null;
  const top = data ? (
    <BuzzLivePanel
      slug={slug}
      name={name}
      labels={BUZZ_ADDA_LABELS}
      chatLive={data.is_live}
      messages={data.messages}
      onSend={onLiveSend}
      voice={room?.name ?? null}
      onVoice={() => room && pushOnce(channelPath(room) as Href)}
    />
  ) : error ? (
    <PageNote text="Couldn't load what's live. Pull to refresh." />
  ) : (
    <TabSkeleton />
  );
  return <EntityList {...frame} top={top} onReload={() => void refresh()} />;
}
