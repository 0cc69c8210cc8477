import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fmtDuration } from '@/compose/chatMediaText';
import { dense } from '@/ui/fitText';
import { slopFor } from '@/ui/tokens';
import { useVoicePlayer } from './useVoicePlayer';
import { Bars } from './VoiceBars';
import { useVoiceStyles } from './voiceStyles';

interface ActiveVoiceProps {
  mine: boolean;
  uri: string;
  durationMs: number;
  /** The colour of everything on the bubble. */
  fg: string;
  onLongPress?: () => void;
  /** It has ended, or another one has begun. */
  onDone: () => void;
}

/** A voice note that has been opened, with its controls. */
export function ActiveVoice({ mine, uri, durationMs, fg, onLongPress, onDone }: ActiveVoiceProps) {
  const styles = useVoiceStyles();
  const { playing, at, length, speed, progress, toggle, seek, nextSpeed } = useVoicePlayer(uri, durationMs, onDone);
  return (
    <Pressable accessible={false} tabIndex={-1} onLongPress={onLongPress} style={styles.row}>
      <Pressable
        role="button"
        aria-label={playing ? 'Pause' : 'Play'}
        hitSlop={8}
        onPress={toggle}
        onLongPress={onLongPress}
        style={[styles.disc, mine && styles.myDisc]}
      >
        <Icon name={playing ? 'pause' : 'play'} weight="fill" size={18} color={fg} />
      </Pressable>
      <Bars progress={progress} fg={fg} onSeek={seek} />
      <View style={styles.end}>
        <Pressable
          role="button"
          aria-label={`Playback speed ${speed}x`}
          hitSlop={slopFor(20)}
          onPress={nextSpeed}
          onLongPress={onLongPress}
          style={[styles.speed, { borderColor: fg }]}
        >
          <Text {...dense} style={[styles.small, { color: fg }]}>
            {speed}×
          </Text>
        </Pressable>
        <Text {...dense} style={[styles.small, { color: fg }]}>
          {fmtDuration(playing || at > 0 ? at : length)}
        </Text>
      </View>
    </Pressable>
  );
}
