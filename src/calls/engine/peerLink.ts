/*
 * Holds the connection between the two phones and negotiates it by offers, answers and candidates,
 * which others carry through `send`. The caller lays out one audio and one video line at the
 * start; the callee finds them in the first offer and hangs its own tracks on them before
 * answering. `tracks` and `quality` are asked at the moment of use, so a change needs only a call
 * to `sendVideo` or `applyQuality`. Candidates wait until a remote description is set, and are
 * added after each offer or answer.
 */
import type { Raw } from '@/core/records/readers';
import { newPeerConnection, streamOf, videoCodecs } from '@/platform/webRtc';
import { encodingsFor, sortCodecs, tuneSdp } from '../media/callMedia';
import type { CallQuality } from '../rules/callQuality';
import { answerApplies, offerDecision } from '../rules/negotiation';
import type { CallFrame } from './signalling';

interface PeerLinkOptions {
  servers: RTCIceServer[];
  /** The caller offers; the callee gives way when both do at once. */
  caller: boolean;
  stream: MediaStream;
  /** What this phone sends now. */
  tracks: () => { audio: MediaStreamTrack | null; video: MediaStreamTrack | null };
  quality: () => CallQuality;
  send: (frame: CallFrame) => void;
  onRemote: (stream: MediaStream) => void;
  onIce: (state: RTCIceConnectionState) => void;
}

export type PeerLink = ReturnType<typeof createPeerLink>;

const CODEC = 'video/VP8';

const preferVp8 = (transceiver: RTCRtpTransceiver): void => {
  try {
    transceiver.setCodecPreferences(sortCodecs(videoCodecs(), CODEC));
  } catch {
    // Older phones choose by themselves.
  }
};

/** The connection between the two phones, and what they agree on for it. */
export function createPeerLink({ servers, caller, stream, tracks, quality, send, onRemote, onIce }: PeerLinkOptions) {
  const connection = newPeerConnection({ iceServers: servers, bundlePolicy: 'max-bundle', iceCandidatePoolSize: 1 });
  // Adding a candidate before there is a remote description would fail, so early ones are kept
  // here.
  const waiting: RTCIceCandidateInit[] = [];
  // Null for the callee until the first offer is taken; until then `sendVideo` does nothing.
  let video: RTCRtpSender | null = null;
  let makingOffer = false;
  let remote: MediaStreamTrack[] = [];

  if (caller) {
    const sending: RTCRtpTransceiverInit = { direction: 'sendrecv', streams: [stream] };
    const own = tracks();
    // A bare kind stands in for a missing track. Both lines thus exist from the first offer, and a
    // camera turned on later needs only `replaceTrack`.
    connection.addTransceiver(own.audio ?? 'audio', sending);
    const pictures = connection.addTransceiver(own.video ?? 'video', sending);
    video = pictures.sender;
    preferVp8(pictures);
  }

  connection.onicecandidate = ({ candidate }) => {
    // A null candidate only marks the end of gathering.
    if (!candidate) return;
    const { candidate: text, sdpMid, sdpMLineIndex } = candidate;
    send({ type: 'ice', candidate: { candidate: text, sdpMid: sdpMid ?? null, sdpMLineIndex: sdpMLineIndex ?? null } });
  };
  connection.ontrack = ({ track }) => {
    // Keeps one track of each kind: with audio `a` and video `v1`, a new `v2` leaves `a` and `v2`.
    remote = [...remote.filter(({ kind, id }) => kind !== track.kind && id !== track.id), track];
    onRemote(streamOf(remote));
  };
  connection.oniceconnectionstatechange = () => onIce(connection.iceConnectionState);

  async function flushCandidates(): Promise<void> {
    if (!connection.remoteDescription) return;
    // Some belong to an offer that gave way; the others count all the same.
    for (const candidate of waiting.splice(0)) await connection.addIceCandidate(candidate).catch(() => {});
  }

  /** Sends pictures as finely as the quality allows. */
  async function applyQuality(): Promise<void> {
    const wanted = quality();
    const parameters = video?.getParameters();
    // 'audio' has no encoding to set; the pictures are stopped by sending null instead.
    if (!video || wanted === 'audio' || !parameters?.encodings?.[0]) return;
    // Changed in place, because `setParameters` wants back the object that `getParameters` gave.
    Object.assign(parameters.encodings[0], encodingsFor(wanted, false)[0]);
    await video.setParameters(parameters).catch(() => {}); // The browser's own choice will do.
  }

  async function attachTracks(): Promise<void> {
    const own = tracks();
    for (const transceiver of connection.getTransceivers()) {
      try {
        // A line that came with the friend's offer starts as receive-only, and the answer would
        // then promise nothing from this phone.
        if (transceiver.direction !== 'sendrecv') transceiver.direction = 'sendrecv';
        // The receiver has a track even before anything arrives, so its kind tells the lines
        // apart.
        if (transceiver.receiver.track?.kind === 'audio') {
          await transceiver.sender.replaceTrack(own.audio);
        } else {
          video = transceiver.sender;
          // Without a camera the sender is still remembered, ready for a later one.
          if (own.video) await video.replaceTrack(own.video);
          preferVp8(transceiver);
        }
      } catch {
        // The other line may still do.
      }
    }
  }

  return {
    connection,
    applyQuality,

    // The first offer is a plain one; once the friend has been heard, a new offer also restarts
    // ICE.
    async offer(iceRestart = connection.remoteDescription !== null): Promise<void> {
      // It may have got lost with the line. Another one would bring other credentials than the answer on its way.
      if (connection.signalingState === 'have-local-offer') return send({ type: 'offer', sdp: connection.localDescription?.sdp });
      // Covers the gap in which the signaling state is still 'stable' though an offer is on its
      // way; `takeOffer` needs it to notice that both sides offer at once.
      makingOffer = true;
      try {
        const offer = await connection.createOffer({ iceRestart });
        await connection.setLocalDescription(offer);
        send({ type: 'offer', sdp: offer.sdp });
      } finally {
        makingOffer = false;
      }
    },

    async takeOffer(sdp: string): Promise<void> {
      const decision = offerDecision({ signalingState: connection.signalingState, makingOffer, polite: !caller });
      if (decision === 'ignore') return;
      // Takes back this phone's own offer, so that the friend's can be set.
      if (decision === 'rollback') await connection.setLocalDescription({ type: 'rollback' }).catch(() => {});
      await connection.setRemoteDescription({ type: 'offer', sdp });
      // Before `createAnswer`, which describes the lines as they stand at that moment.
      await attachTracks();
      const answer = await connection.createAnswer();
      const tuned = { type: 'answer', sdp: tuneSdp(answer.sdp ?? '', quality()) } as const;
      // If the tuned text is refused, the untouched answer is set instead. What is sent must be
      // the one that was set.
      const taken = await connection.setLocalDescription(tuned).then(
        () => tuned,
        async () => {
          await connection.setLocalDescription(answer);
          return answer;
        },
      );
      send({ type: 'answer', sdp: taken.sdp });
      await applyQuality();
      await flushCandidates();
    },

    async takeAnswer(sdp: string): Promise<void> {
      // An offer that was sent twice can be answered twice; by the second answer the state is
      // 'stable' again and no offer is waiting.
      if (!answerApplies(connection.signalingState)) return;
      await connection.setRemoteDescription({ type: 'answer', sdp });
      await applyQuality();
      await flushCandidates();
    },

    async takeCandidate(candidate: Raw): Promise<void> {
      waiting.push(candidate as RTCIceCandidateInit);
      await flushCandidates();
    },

    /** Another camera, or none. */
    sendVideo: async (track: MediaStreamTrack | null): Promise<void> => video?.replaceTrack(track),
  };
}
