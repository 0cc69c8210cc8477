/*
 * Shows a small card asking for the user's gender, with a close button. The card keeps no state of
 * its own and can't hide itself: a press on the button only calls onDismiss, and the card goes
 * when its parent stops rendering it.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { IconClose } from '@/art/glyphs';
import { useCalm } from '@/ui/calm';
import { liveWords } from '@/ui/liveWords';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/**
 * Both animations are built once, when the module loads. In calm mode the card gets undefined
 * instead, so it comes and goes without moving.
 */
const arriving = FadeIn.duration(220);
const leaving = FadeOut.duration(160);

export function GenderPromptCard({ onDismiss }: { onDismiss: () => void }) {
  const styles = useStyles();
  const { onBlueSoft } = useColors();
  const calm = useCalm();
  return (
    <Animated.View entering={calm ? undefined : arriving} exiting={calm ? undefined : leaving} style={styles.card}>
      <Emoji e="👋" size={28} />
      <View {...liveWords} style={styles.words}>
        <Text style={styles.title}>One quick thing</Text>
        <Text style={styles.line}>Add your gender below. "Prefer not to say" is a perfectly good answer.</Text>
      </View>
      <Pressable
        role="button"
        aria-label="Dismiss"
        hitSlop={6}
        onPress={() => {
          haptic.tick();
          onDismiss();
        }}
        style={styles.close}
      >
        <IconClose size={18} color={onBlueSoft} />
      </Pressable>
    </Animated.View>
  );
}

/**
 * The card has no padding on the right because the button brings its own: an icon of 18 centred in
 * 44 leaves 13 on each side.
 */
const useStyles = makeStyles((c) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 14, paddingVertical: 8, borderRadius: radius.lg, backgroundColor: c.blueSoft },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontFamily: F.heavy, fontSize: 15, color: c.onBlueSoft },
  line: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.onBlueSoft },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
