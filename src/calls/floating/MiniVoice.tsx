/*
 * Lays out a voice call as a single row: avatar, title over a second line, then the mute and
 * hang-up buttons. It keeps no state of its own; what it shows comes in as props, and presses go
 * out through onMute and onEnd.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CallIcon } from '@/art/CallIcon';
import { Avatar } from '@/ui/Avatar';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { CALL } from '../chrome/callColors';
import { CallPress } from '../chrome/CallPress';
import { CallTimer } from '../chrome/CallTimer';

interface MiniVoiceProps {
  /**
   * Seeds the avatar only; the text in the row is `title`.
   */
  name: string;
  /** The name as it is written. */
  title: string;
  avatarUrl: string | null;
  startedAt: number | null;
  /**
   * While this isn't empty it takes the place of the timer, so an empty string is what lets the
   * running time show.
   */
  status: string;
  muted: boolean;
  onMute: () => void;
  onEnd: () => void;
}

/** A voice call in one row. */
export function MiniVoice({ name, title, avatarUrl, startedAt, status, muted, onMute, onEnd }: MiniVoiceProps) {
  // The mute button names what a press will do, not the present state: muted gives the label
  // 'Unmute', the crossed-out icon and dark ink on white.
  return (
    <View style={styles.row}>
      <Avatar seed={name} url={avatarUrl} size={36} />
      <View style={styles.words}>
        <Text {...dense} numberOfLines={1} style={styles.name}>
          {title}
        </Text>
        {status ? (
          <Text {...dense} numberOfLines={1} style={styles.status}>
            {status}
          </Text>
        ) : (
          <CallTimer startedAt={startedAt} style={styles.status} />
        )}
      </View>
      <CallPress label={muted ? 'Unmute' : 'Mute'} selected={muted} onPress={onMute} style={[styles.button, muted && styles.on]}>
        <CallIcon name={muted ? 'mic-off' : 'mic'} size={20} color={muted ? CALL.ink : CALL.white} />
      </CallPress>
      <CallPress label="Hang up" feelOn="heavy" onPress={onEnd} style={[styles.button, styles.end]}>
        <CallIcon name="phone-end" size={20} color={CALL.white} />
      </CallPress>
    </View>
  );
}

/**
 * The row is 'box-none' and the words are 'none', so a touch beside the buttons falls through to
 * whatever lies behind the row, while the buttons still take their own. minWidth 0 lets a long
 * title shrink instead of pushing them out.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10, pointerEvents: 'box-none' },
  words: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  name: { fontFamily: F.bold, fontSize: 14, color: CALL.white },
  status: { fontFamily: F.medium, fontSize: 12, color: CALL.dim, fontVariant: ['tabular-nums'] },
  button: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center', backgroundColor: CALL.glass },
  on: { backgroundColor: CALL.white },
  end: { backgroundColor: CALL.red },
});
