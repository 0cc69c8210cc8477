import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName } from '@/art/Icon';
import { pressHaptic } from '@/ui/haptic';
import { usePrefs } from '@/ui/prefs';
import { C, typo } from '@/ui/tokens';
import { ScrubBar } from './ScrubBar';
import { VideoShade } from './VideoShade';
import { fmtTime } from './mediaLabels';
import type { StagePlayer } from './useStagePlayer';
import { vc } from './videoStyles';

interface StageControlsProps {
  label: string;
  player: StagePlayer;
  skipSeconds: number;
  /** Any touch of a control. */
  onUse: () => void;
  onClose: () => void;
  footer?: ReactNode;
}

const RATES = [1, 1.25, 1.5, 2, 0.5];

export function StageControls({ label, player, skipSeconds, onUse, onClose, footer }: StageControlsProps) {
  const { playing, muted, seconds, duration, skip } = player;
  const { top, bottom } = useSafeAreaInsets();
  const [rate, setRate] = useState(1);
  const using = (action: () => void) => () =>
    pressHaptic(() => {
      onUse();
      action();
    });
  const nextRate = () => {
    const next = RATES[(RATES.indexOf(rate) + 1) % RATES.length]!;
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
          onPress={using(nextRate)}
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

interface RoundButtonProps {
  icon: IconName;
  label: string;
  size: number;
  mirrored?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

function RoundButton({ icon, label, size, mirrored, onPress, children }: RoundButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={Math.max(0, (48 - size) / 2)}
      onPress={onPress}
      style={({ pressed }) => [
        { width: size, height: size, borderRadius: size / 2, opacity: pressed ? 0.7 : 1 },
        vc.center,
        vc.glass,
      ]}
    >
      <Icon name={icon} weight={size > 40 ? 'fill' : 'regular'} mirrored={mirrored} size={children ? 20 : size / 2} color={C.white} />
      {children}
    </Pressable>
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
