import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pressHaptic } from '@/ui/touch/haptic';
import { usePrefs } from '@/ui/prefs';
import { C, typo } from '@/ui/tokens';
import { fmtTime } from '../mediaLabels';
import { RoundButton } from '../RoundButton';
import { vc } from '../videoStyles';
import { nextRate } from './playbackRules';
import { ScrubBar } from './ScrubBar';
import type { StagePlayer } from './useStagePlayer';
import { VideoShade } from './VideoShade';

interface StageControlsProps {
  label: string;
  player: StagePlayer;
  skipSeconds: number;
  /** Any touch of a control. */
  onUse: () => void;
  onClose: () => void;
  footer?: ReactNode;
}

export function StageControls({ label, player, skipSeconds, onUse, onClose, footer }: StageControlsProps) {
  const { playing, muted, seconds, duration, skip } = player;
  const { top, bottom } = useSafeAreaInsets();
  const [rate, setRate] = useState(1);
  const using = (action: () => void) => () =>
    pressHaptic(() => {
      onUse();
      action();
    });
  const speedUp = () => {
    const next = nextRate(rate);
    setRate(next);
    player.video.setRate(next);
  };
  return (
    <View style={[styles.layout, { paddingTop: top + 10, paddingBottom: bottom + 14 }]}>
      <VideoShade strong />
      <View style={styles.top}>
        <RoundButton icon="close" label="Close" size={40} onPress={onClose} />
        <Text numberOfLines={1} style={styles.title}>
          {label}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Speed ${rate}`}
          hitSlop={4}
          onPress={using(speedUp)}
          style={[styles.rate, vc.center, vc.glass]}
        >
          <Text style={[vc.text, vc.digits]}>{rate}×</Text>
        </Pressable>
        <RoundButton
          icon={muted ? 'speaker-off' : 'speaker'}
          label={muted ? 'Unmute' : 'Mute'}
          size={40}
          onPress={using(() => usePrefs.getState().setVideoMuted(!muted))}
        />
      </View>

      <View style={styles.middle}>
        <RoundButton icon="play-forward" mirrored label={`Back ${skipSeconds} seconds`} size={52} onPress={using(() => skip(-skipSeconds))}>
          <Text style={styles.small}>{skipSeconds}</Text>
        </RoundButton>
        <RoundButton icon={playing ? 'pause' : 'play'} label={playing ? 'Pause' : 'Play'} size={76} onPress={using(player.togglePlay)} />
        <RoundButton icon="play-forward" label={`Forward ${skipSeconds} seconds`} size={52} onPress={using(() => skip(skipSeconds))}>
          <Text style={styles.small}>{skipSeconds}</Text>
        </RoundButton>
      </View>

      <View style={styles.bottom}>
        <View style={styles.times}>
          <Text style={[vc.text, vc.digits]}>{fmtTime(seconds)}</Text>
          <Text style={[vc.text, vc.digits]}>{fmtTime(duration)}</Text>
        </View>
        <ScrubBar
          played={player.played}
          buffered={player.buffered}
          value={`${fmtTime(seconds)} of ${fmtTime(duration)}`}
          onSkip={(way) => skip(way * skipSeconds)}
          onScrub={(share, final) => {
            onUse();
            player.scrub(share, final);
          }}
        />
        {footer && <View style={styles.footer}>{footer}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layout: { flex: 1, justifyContent: 'space-between', paddingHorizontal: 16, pointerEvents: 'box-none' },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'box-none' },
  title: { ...typo.headline, flex: 1, color: C.white, pointerEvents: 'none' },
  rate: { minWidth: 52, height: 40, paddingHorizontal: 10, borderRadius: 20 },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 36, pointerEvents: 'box-none' },
  small: { ...typo.captionStrong, fontSize: 11, lineHeight: 13, color: C.white },
  bottom: { pointerEvents: 'box-none' },
  times: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
  footer: { marginTop: 10 },
});
