import { isObject, type Raw, str } from '@/core/records/readers';
import { toDmPeer } from '@/core/records/conversation';
import { sameId } from '@/chat/messages/dmRules';
import { CallsApi } from '../CallsApi';
import { useCallStore } from '../callStore';
import { prefetchIce } from '../iceServers';
import { answerRing, clearRing, isAnswered, showRing } from '../incomingCall';
import { isCallCode, ringStartedAt } from '../rules/callPath';

/** A friend calls. While the phone is busy with another call, they hear so at once. */
function ring({ code, from, video, group, at }: Raw, myId: string): void {
  if (!isCallCode(code) || !isObject(from) || isAnswered(code)) return;
  const { session, ended } = useCallStore.getState();
  // While the last call still says goodbye, the next one rings on.
  if (session?.code === code || ended) return;
  const { id, username, avatarUrl } = toDmPeer(from);
  if (sameId(id, myId)) return;
  const inGroup = group === true;
  const shown = showRing({ code, video: video === true, group: inGroup, from: { id, username, avatarUrl }, at: ringStartedAt(at, Date.now()) });
  if (shown === 'shown') prefetchIce();
  if (shown !== 'busy' || inGroup) return;
  answerRing(code);
  CallsApi.decline(code).catch(() => {});
}

/** What the inbox's connection brings of calls. */
export const CALL_FRAMES = {
  call_ring: ring,
  call_cancel: ({ code }: Raw): void => {
    if (isCallCode(code)) clearRing(str(code));
  },
};
