/*
 * Lays out the buttons of a running call in a panel above the bottom inset. It holds no call
 * state: what the buttons show comes in as props and each press goes out through a callback,
 * except for the audio button, which works on the route state itself. When visible turns false,
 * the bar stays mounted but takes no touches, and outOfReach is told as well.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { outOfReach } from '@/ui/layers/outOfReach';
import { AudioRouteButton } from '../audio/AudioRouteButton';
import type { AudioRouteState } from '../audio/useAudioRoute';
import { CALL } from './callColors';
import { CtrlButton } from './CtrlButton';
import { useBarFade } from './useBarFade';

interface ControlBarProps {
  visible?: boolean;
  /**
   * Lights the button when the microphone is off, whereas the camera button is lit when the camera
   * is on.
   */
  muted: boolean;
  cameraOn: boolean;
  /**
   * Holds back both camera buttons while the camera changes; muting and hanging up stay possible.
   */
  cameraBusy: boolean;
  audio: AudioRouteState;
  onMute: () => void;
  onCamera: () => void;
  /** Missing while the own camera shows nothing. */
  onFlip?: () => void;
  onEnd: () => void;
}

/** The buttons of a call, at the bottom edge. Touches beside them reach the picture. */
export function ControlBar({ visible = true, muted, cameraOn, cameraBusy, audio, onMute, onCamera, onFlip, onEnd }: ControlBarProps) {
  // The inset is added to the bar's own distance: an inset of 34 gives a padding of 52, and none
  // gives 18.
  const { bottom } = useSafeAreaInsets();
  const fading = useBarFade(visible, 40);
  return (
    <Animated.View pointerEvents={visible ? 'box-none' : 'none'} {...outOfReach(!visible)} style={[styles.edge, { paddingBottom: bottom + 18 }, fading]}>
      <View style={styles.bar}>
        <CtrlButton icon={muted ? 'mic-off' : 'mic'} label={muted ? 'Unmute' : 'Mute'} caption={muted ? 'Unmute' : 'Mute'} on={muted} onPress={onMute} />
        <CtrlButton
          icon={cameraOn ? 'video' : 'video-off'}
          label={cameraOn ? 'Turn camera off' : 'Turn camera on'}
          caption="Camera"
          on={cameraOn}
          disabled={cameraBusy}
          onPress={onCamera}
        />
        {onFlip && <CtrlButton icon="flip-camera" label="Flip camera" caption="Flip" disabled={cameraBusy} onPress={onFlip} />}
        <AudioRouteButton state={audio} />
        <CtrlButton icon="phone-end" label="Hang up" caption="End" danger onPress={onEnd} />
      </View>
    </Animated.View>
  );
}

/**
 * The edge spans the full width, which is why it must be 'box-none' while visible. In the bar each
 * button takes an equal share, so four become narrower when the flip button joins them.
 */
const styles = StyleSheet.create({
  edge: { position: 'absolute', right: 0, bottom: 0, left: 0, paddingHorizontal: 14 },
  bar: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 14, paddingHorizontal: 8, borderRadius: 30, backgroundColor: CALL.panel },
});
