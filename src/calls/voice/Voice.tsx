/*
 * Leads into the voice room of a group. `enter` settles the microphone, joins the channel if one
 * isn't in it yet, and then fetches the grant; `useEntry` runs it and `VoiceFrame` shows the
 * outcome.
 */
import { useLocalSearchParams } from 'expo-router';
import { useChannels } from '@/core/chat/useChannels';
import { Api } from '@/core/rest/Api';
import { useSession } from '@/core/session/SessionProvider';
import { ensureMic } from './microphone';
import { useEntry, VoiceFrame } from './VoiceFrame';

const GUARD = { title: 'Leave the voice room?', message: 'You will be disconnected. Hop back in any time from the group.' };
const HOUSE = { id: 'g', name: 'quipzy', speaking: true, muted: false };

/** The voice room of a group. */
export function Voice() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { me } = useSession();
  const { data } = useChannels();
  const channel = data?.channels.find((one) => one.id === id);
  const enter = async () => {
    const mic = await ensureMic();
    if (!channel?.joined) await Api.joinChannel(id);
    return { grant: await Api.voice(id), mic };
  };
  // Entry waits for the channel list: before `data` is there `channel` is undefined, and `enter`
  // would ask to join a group that one may already be in.
  const state = useEntry(id, data !== undefined, enter, 'Could not join voice');
  return (
    <VoiceFrame
      {...state}
      title={channel?.name ?? 'voice'}
      connecting="Connecting…"
      people={[{ id: 'me', name: me?.username ?? 'you', speaking: false, muted: true, me: true }, HOUSE]}
      guard={GUARD}
    />
  );
}
