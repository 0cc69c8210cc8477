import { RTCView } from '@livekit/react-native-webrtc';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CallVideoProps {
  stream: MediaStream;
  /** As one sees oneself. */
  mirror?: boolean;
  /** Above other videos. */
  above?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A stream's picture. Its sound plays by itself. */
export const CallVideo = ({ stream, mirror = false, above = false, style }: CallVideoProps) => (
  <RTCView
    streamURL={(stream as unknown as { toURL: () => string }).toURL()}
    objectFit="cover"
    mirror={mirror}
    zOrder={above ? 1 : 0}
    style={style}
  />
);

/** A stream without a picture; phones play it anyway. */
export const CallSound = ({ stream: _stream }: { stream: MediaStream }): ReactNode => null;
