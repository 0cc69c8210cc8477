import type * as Protocol from '@livekit/protocol';
import type * as Rtc from 'werift';

/** What a meeting works with. Both are large, and load with the first one. */
export interface Tools {
  lk: typeof Protocol;
  rtc: typeof Rtc;
}

export type Send = (message: Protocol.SignalResponse['message']) => void;

export interface Published {
  info: Protocol.TrackInfo;
  source: Rtc.MediaStreamTrack;
}

interface ForwardingOptions {
  tools: Tools;
  send: Send;
  /** Names the person in what others get from them. */
  sid: string;
  /** Sound and pictures of whoever may not speak go nowhere. */
  maySpeak: () => boolean;
  onPublished: (track: Published) => void;
  /** Between 0 and 1. */
  onLoudness: (level: number) => unknown;
  log: (line: string) => void;
}

const AUDIO_LEVEL = 'urn:ietf:params:rtp-hdrext:ssrc-audio-level';
const SILENCE = 127;

export type Forwarding = ReturnType<typeof createForwarding>;

/** The two connections of one phone: what it sends, and what it gets of the others. */
export function createForwarding({ tools: { lk, rtc }, send, sid, maySpeak, onPublished, onLoudness, log }: ForwardingOptions) {
  const config = {
    codecs: {
      audio: [new rtc.RTCRtpCodecParameters({ mimeType: 'audio/opus', clockRate: 48000, channels: 2, payloadType: 111 })],
      video: [
        new rtc.RTCRtpCodecParameters({
          mimeType: 'video/VP8',
          clockRate: 90000,
          payloadType: 96,
          rtcpFeedback: [{ type: 'nack' }, { type: 'nack', parameter: 'pli' }, { type: 'goog-remb' }],
        }),
      ],
    },
    headerExtensions: { audio: [rtc.useSdesMid(), rtc.useAudioLevelIndication()], video: [rtc.useSdesMid()] },
    iceServers: [],
    bundlePolicy: 'max-bundle' as const,
  };
  const incoming = new rtc.RTCPeerConnection(config);
  const outgoing = new rtc.RTCPeerConnection(config);
  const announced: Protocol.TrackInfo[] = [];
  const published: Published[] = [];
  /** What this phone hears the others by. */
  const ears: { unSubscribe: () => void }[] = [];
  let open = true;
  let answered = () => {};
  let offers = Promise.resolve();

  const trickle = (target: Protocol.SignalTarget) => (candidate?: Rtc.RTCIceCandidate) => {
    if (candidate) send({ case: 'trickle', value: new lk.TrickleRequest({ candidateInit: JSON.stringify(candidate.toJSON()), target }) });
  };
  outgoing.createDataChannel('_reliable', { ordered: true });
  outgoing.createDataChannel('_lossy', { ordered: true, maxRetransmits: 0 });
  outgoing.onIceCandidate.subscribe(trickle(lk.SignalTarget.SUBSCRIBER));
  incoming.onIceCandidate.subscribe(trickle(lk.SignalTarget.PUBLISHER));

  incoming.onTrack.subscribe((source) => {
    // Told again with each offer.
    if (published.some((known) => known.source.id === source.id)) return;
    const at = announced.findIndex(({ type }) => (type === lk.TrackType.AUDIO) === (source.kind === 'audio'));
    const [info] = at < 0 ? [] : announced.splice(at, 1);
    if (!info) return;
    if (source.kind === 'audio') {
      source.onReceiveRtp.subscribe((_, extensions) => {
        const said = extensions?.[AUDIO_LEVEL] as { level?: number } | undefined;
        if (said && maySpeak()) onLoudness((SILENCE - (said.level ?? SILENCE)) / SILENCE);
      });
    }
    const track = { info, source };
    published.push(track);
    onPublished(track);
  });

  /** One at a time: the phone answers each before the next. */
  function offer(): void {
    offers = offers
      .then(async () => {
        if (!open) return;
        const answer = new Promise<void>((resolve) => (answered = resolve));
        await outgoing.setLocalDescription(await outgoing.createOffer());
        send({ case: 'offer', value: new lk.SessionDescription({ type: 'offer', sdp: outgoing.localDescription!.sdp }) });
        await answer;
      })
      .catch((error: Error) => log(`500 meeting offer: ${error.stack}`));
  }

  return {
    published,
    offer,

    announce(request: Protocol.AddTrackRequest, trackSid: string): void {
      const { type, name, source, muted, width, height, stream, cid } = request;
      const mimeType = type === lk.TrackType.AUDIO ? 'audio/opus' : 'video/vp8';
      const track = new lk.TrackInfo({ sid: trackSid, type, name, source, muted, width, height, stream, mimeType });
      announced.push(track);
      send({ case: 'trackPublished', value: new lk.TrackPublishedResponse({ cid, track }) });
    },

    async takeOffer({ sdp, id }: Protocol.SessionDescription): Promise<void> {
      await incoming.setRemoteDescription({ type: 'offer', sdp });
      await incoming.setLocalDescription(await incoming.createAnswer());
      send({ case: 'answer', value: new lk.SessionDescription({ type: 'answer', sdp: incoming.localDescription!.sdp, id }) });
    },

    async takeAnswer({ sdp }: Protocol.SessionDescription): Promise<void> {
      await outgoing.setRemoteDescription({ type: 'answer', sdp }).finally(answered);
    },

    async takeCandidate({ target, candidateInit }: Protocol.TrickleRequest): Promise<void> {
      const connection = target === lk.SignalTarget.PUBLISHER ? incoming : outgoing;
      // Some come for a connection that is over.
      await connection.addIceCandidate(JSON.parse(candidateInit)).catch(() => {});
    },

    /** Passes on what somebody else sends; the offer that tells of it comes after. */
    hear(from: { sid: string; mayBeHeard: () => boolean; refresh: (source: Rtc.MediaStreamTrack) => void }, { info, source }: Published): void {
      const out = new rtc.MediaStreamTrack({ kind: source.kind });
      out.id = info.sid;
      const sender = outgoing.addTrack(out, new rtc.MediaStream({ id: `${from.sid}|${info.sid}`, tracks: [out] }));
      const ear = source.onReceiveRtp.subscribe((packet) => {
        if (from.mayBeHeard()) out.writeRtp(packet.clone());
      });
      ears.push(ear);
      // Whoever comes late sees black until the next whole picture.
      if (source.kind === 'video') sender.onPictureLossIndication.subscribe(() => from.refresh(source));
    },

    refresh(source: Rtc.MediaStreamTrack): void {
      const receiver = incoming.getReceivers().find(({ track }) => track?.id === source.id);
      if (open && source.ssrc !== undefined) void receiver?.sendRtcpPLI(source.ssrc);
    },

    sid,
    mayBeHeard: maySpeak,

    async close(): Promise<void> {
      open = false;
      for (const ear of ears) ear.unSubscribe();
      answered();
      await Promise.all([incoming.close(), outgoing.close()]);
    },
  };
}
