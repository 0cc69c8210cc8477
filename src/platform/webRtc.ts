import * as WebRtc from '@livekit/react-native-webrtc';

/** Media between two phones. The phone's library speaks as browsers do, under the same types. */

export const newPeerConnection = (configuration: RTCConfiguration): RTCPeerConnection =>
  new WebRtc.RTCPeerConnection(configuration as object) as unknown as RTCPeerConnection;

/** Opens the microphone, the camera or both. Rejects when one of them can't be had. */
export async function openMedia(constraints: MediaStreamConstraints): Promise<MediaStream> {
  try {
    return (await WebRtc.mediaDevices.getUserMedia(constraints as object)) as unknown as MediaStream;
  } catch (refusal) {
    // The library's own refusals are no errors, and would be reported without their words.
    const { name, message } = refusal as Error;
    throw Object.assign(new Error(message), { name });
  }
}

export const streamOf = (tracks: MediaStreamTrack[]): MediaStream =>
  new WebRtc.MediaStream(tracks as never) as unknown as MediaStream;

/** Lets go of a stream that is no longer shown; its tracks go on. */
export const forgetStream = (stream: MediaStream | null): void => (stream as unknown as WebRtc.MediaStream | null)?.release(false);

export const videoCodecs = (): RTCRtpCodec[] =>
  WebRtc.RTCRtpSender.getCapabilities('video').codecs as unknown as RTCRtpCodec[];
