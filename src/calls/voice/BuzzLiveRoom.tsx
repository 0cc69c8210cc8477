/*
 * Takes a page's id to its live voice room. `enter` asks for a grant, `useEntry` runs it and keeps
 * the outcome, and that state is spread into `VoiceFrame`, which draws the wait, the failure or
 * the room. The grant also decides whether a raised hand can be answered: without `can_let_speak`
 * no `onAnswer` is passed down.
 */
import { useLocalSearchParams } from 'expo-router';
import { BuzzLiveApi } from '@/buzz/live/BuzzLiveApi';
import { failureText } from '@/core/failureText';
import { useSession } from '@/core/session/SessionProvider';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { micOk } from './microphone';
import { useEntry, VoiceFrame } from './VoiceFrame';
import type { StagePerson } from './voiceRoom';

const GUARD = { title: 'Leave the live?', message: 'You can hop back in from the page while it is live.' };

/** The voice room of a page that is live. Its crew speaks; others listen, and may raise a hand. */
export function BuzzLiveRoom() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { me } = useSession();
  const enter = async () => {
    const grant = await BuzzLiveApi.join(id);
    // For a grant without `can_speak`, `&&` stops before `micOk`, so the microphone isn't even
    // checked and `mic` is false.
    return { grant, mic: grant.can_speak && (await micOk()) };
  };
  const state = useEntry(id, true, enter, 'Could not join the live');
  const grant = state?.entry?.grant;
  const answer = async ({ id: person, name }: StagePerson) => {
    haptic.tap();
    try {
      await BuzzLiveApi.letSpeak(id, person);
      toast.ok(`@${name} can speak now.`, '🎙️');
    } catch (error) {
      toast.err(failureText(error, 'Could not let them speak'));
    }
  };
  return (
    <VoiceFrame
      {...state}
      title={grant?.title || 'Live'}
      connecting="Connecting..."
      people={[{ id: 'me', name: me?.username ?? 'you', speaking: false, muted: true, me: true }]}
      guard={GUARD}
      onAnswer={grant?.can_let_speak ? (person) => void answer(person) : undefined}
    />
  );
}
