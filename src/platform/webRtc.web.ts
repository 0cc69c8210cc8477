/**
 * Hands the app's media calls straight to the browser's own WebRTC objects.
 */
export const newPeerConnection = (configuration: RTCConfiguration): RTCPeerConnection => new RTCPeerConnection(configuration);

export const openMedia = (constraints: MediaStreamConstraints): Promise<MediaStream> => navigator.mediaDevices.getUserMedia(constraints);

export const streamOf = (tracks: MediaStreamTrack[]): MediaStream => new MediaStream(tracks);

export const forgetStream = (_stream: MediaStream | null): void => {};

/**
 * Empty when the browser reports no capabilities for video, so callers needn't check for null.
 */
export const videoCodecs = (): RTCRtpCodec[] => RTCRtpSender.getCapabilities('video')?.codecs ?? [];
