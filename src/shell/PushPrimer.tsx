/*
 * Shows a card about notifications whenever the push store says one is open, and nothing
 * otherwise. The store's value picks the card: 'soft' leads on to the phone's own permission
 * question, 'nudge' to the phone's settings. Either way the card is closed through the store, so
 * this component keeps no state of its own.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Mascot } from '@/art/mascot/Mascot';
import { askOsPermission, closePrime, openOsSettings, usePushPrime } from '@/core/push/push';
import { bannerBottomIn } from '@/ui/layers/bannerMotion';
import { Button3D } from '@/ui/Button3D';
import { haptic } from '@/ui/touch/haptic';
import { OverlayModal } from '@/ui/layers/overlay';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

/**
 * The keys are the values that prime.open can take, so a new kind of prompt needs a card here
 * under the same name. An empty points list leaves out the whole block, with its margins. The
 * literal types from 'as const' let rasa fit the mascot's prop.
 */
const CARDS = {
  soft: {
    rasa: 'shringara',
    title: "Don't miss the roast 🔥",
    text: 'Only the good stuff. You pick what buzzes in Settings, and we stay quiet at night.',
    points: [
      '📞 Calls from friends, even when the app is closed',
      '💬 DMs the second they land',
      '🎮 Game invites before the room fills up',
    ],
    label: 'TURN ON',
    a11y: 'Turn on notifications',
  },
  nudge: {
    rasa: 'karuna',
    title: 'Notifications are off',
    text: 'Friends are calling and texting, but your phone stays silent. Switch them on in Settings.',
    points: [],
    label: 'OPEN SETTINGS',
    a11y: 'Open settings',
  },
} as const;

/** Asks for notices at a good moment, before the phone itself does. */
export function PushPrimer({ uid }: { uid: string | null }) {
  const styles = useStyles();
  const open = usePushPrime((prime) => prime.open);
  if (!open) return null;
  const { rasa, title, text, points, label, a11y } = CARDS[open];

  // The card closes before the next step, so it doesn't stand under the system's question or wait
  // there when the user returns from the settings. The value of open belongs to this render, so
  // the choice below still holds after closePrime has changed the store.
  const accept = () => {
    haptic.tick();
    closePrime();
    if (open === 'soft') void askOsPermission(uid);
    else openOsSettings();
  };
  // The system's close request, such as Android's back key, does the same as "Not now": it closes
  // the card and asks for nothing.
  return (
    <OverlayModal transparent onRequestClose={closePrime}>
      <Animated.View entering={FadeIn.duration(180)} style={styles.scrim}>
        <Animated.View entering={bannerBottomIn} style={styles.card} accessibilityViewIsModal aria-modal>
          <Mascot rasa={rasa} size={128} />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>{text}</Text>
          {points.length > 0 && (
            <View style={styles.points}>
              {points.map((point) => (
                <Text key={point} style={styles.point}>
                  {point}
                </Text>
              ))}
            </View>
          )}
          <Button3D label={label} accessibilityLabel={a11y} onPress={accept} style={styles.button} />
          <Pressable role="button" aria-label="Not now" hitSlop={10} onPress={closePrime}>
            <Text style={styles.later}>Not now</Text>
          </Pressable>
        </Animated.View>
      </Animated.View>
    </OverlayModal>
  );
}

/**
 * The card fills the width inside the scrim's padding up to its limit: a 360 wide screen leaves
 * 360 - 2 * 24 = 312, while an 800 wide one stops at 380.
 */
const useStyles = makeStyles((c) => ({
  scrim: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: c.overlay },
  card: {
    width: '100%',
    maxWidth: 380,
    padding: 22,
    gap: 10,
    alignItems: 'center',
    borderRadius: radius.xl,
    borderWidth: 1.5,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  title: { fontFamily: F.display, fontSize: 24, color: c.text, textAlign: 'center' },
  text: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textMuted, textAlign: 'center' },
  points: { alignSelf: 'stretch', gap: 6, marginVertical: 4 },
  point: { fontFamily: F.bold, fontSize: 14, lineHeight: 20, color: c.text },
  button: { alignSelf: 'stretch' },
  later: { padding: 6, fontFamily: F.bold, fontSize: 14, color: c.textMuted },
}));
