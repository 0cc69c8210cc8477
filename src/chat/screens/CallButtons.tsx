/*
 * Draws a voice and a video button and reports the choice as a boolean, leaving the start of the
 * call to whoever passes `onCall`.
 */
import { Pressable } from 'react-native';
import { CallIcon } from '@/art/CallIcon';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { minTouch } from '@/ui/tokens';

interface CallButtonsProps {
  name: string;
  onCall: (video: boolean) => void;
}

export function CallButtons({ name, onCall }: CallButtonsProps) {
  const styles = useStyles();
  const { text } = useColors();
  // One flag picks the key, label, icon and argument, so they can't disagree: `false` gives
  // "Voice", the phone icon and `onCall(false)`.
  return [false, true].map((video) => (
    <Pressable
      key={String(video)}
      role="button"
      aria-label={`${video ? 'Video' : 'Voice'} call @${name}`}
      onPress={() => {
        haptic.tap();
        onCall(video);
      }}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <CallIcon name={video ? 'video' : 'phone'} size={21} color={text} />
    </Pressable>
  ));
}

const useStyles = makeStyles(() => ({
  button: { width: minTouch - 4, height: minTouch, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
}));
