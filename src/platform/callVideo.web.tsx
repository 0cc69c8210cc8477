/*
 * Shows a call's streams in a browser, picture and sound through separate elements. Both
 * components hand their stream to useStream, which attaches it once the element is mounted and
 * again when the stream changes.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CallVideoProps } from './callVideo';

const filling = { width: '100%', height: '100%', objectFit: 'cover' } as const;
const mirrored = { ...filling, transform: 'scaleX(-1)' };

function useStream<Element extends HTMLMediaElement>(stream: MediaStream) {
  const element = useRef<Element>(null);
  useEffect(() => {
    // A live stream is an object without an address, so it is set on the element itself, not
    // through `src`.
    if (element.current) element.current.srcObject = stream;
  }, [stream]);
  return element;
}

/** Silent: the sound of a call has an element of its own, which stays when pictures come and go. */
export function CallVideo({ stream, mirror = false, style }: CallVideoProps) {
  const element = useStream<HTMLVideoElement>(stream);
  return (
    <View style={[styles.frame, style]}>
      <video ref={element} autoPlay playsInline muted style={mirror ? mirrored : filling} />
    </View>
  );
}

export const CallSound = ({ stream }: { stream: MediaStream }) => <audio ref={useStream<HTMLAudioElement>(stream)} autoPlay />;

/**
 * Clips the picture to the frame, for instance at rounded corners from `style`.
 */
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
