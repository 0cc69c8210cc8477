/*
 * Shows a card that names the missing profile details and opens the settings where they can be
 * added. `missingDetails` decides what is absent, and `detailsText` turns that into words for both
 * the visible and the spoken text. A dismissal is recorded twice: by `remember` for later visits,
 * and in state for the card on screen.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { QZIcon } from '@/art/QZIcon';
import type { OwnProfile } from '@/core/records/profile';
import { isRemembered, remember } from '@/core/remembered';
import { pushOnce } from '@/nav/pushOnce';
import { useCalm } from '@/ui/calm';
import { pressHaptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { detailsText, missingDetails } from './ownNotes';

/**
 * The id in the key keeps one account's dismissal from hiding the card for another. A change to
 * any part of the key would bring the card back for those who had dismissed it.
 */
const dismissedKey = (userId: string) => `profile.detailsPrompt.dismissed.v1.${userId}`;

/** Asks for what games would like to know, until it is there or the user has had enough. */
export function CompleteDetailsCard({ me }: { me: OwnProfile | null }) {
  const styles = useStyles();
  const { sub } = useRM();
  const calm = useCalm();
  // Holds the id of the user who dismissed the card, not a flag, so it no longer matches after a
  // switch of account.
  const [dismissed, setDismissed] = useState<string | null>(null);
  const missing = missingDetails(me);
  // This exit has to stay below the hooks, because React needs the same hooks to run on every
  // render, including those that draw nothing.
  if (!me || missing.length === 0 || dismissed === me.id || isRemembered(dismissedKey(me.id))) return null;

  const details = detailsText(missing);
  const dismiss = () => {
    remember(dismissedKey(me.id));
    // `isRemembered` is a plain call and not a hook, so it is this state change that renders the
    // card away at once.
    setDismissed(me.id);
  };
  // The two pressables are siblings, so dismissing doesn't open the settings as well. When `calm`
  // is set, the card comes and goes without a fade.
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(220)} exiting={calm ? undefined : FadeOut.duration(160)} style={styles.card}>
      <Pressable
        role="button"
        accessibilityLabel={`Add your ${details} for better games. Your birthday stays private. Opens settings`}
        onPress={() => pressHaptic(() => pushOnce('/settings/about'), 'tick')}
        style={({ pressed }) => [styles.body, pressed && styles.pressed]}
      >
        <QZIcon name="target" size={16} />
        <Text numberOfLines={2} maxFontSizeMultiplier={1.4} style={styles.words}>
          Add your {details}
          <Text style={styles.why}> · for better games</Text>
        </Text>
      </Pressable>
      <Pressable role="button" accessibilityLabel="Dismiss" onPress={() => pressHaptic(dismiss, 'tick')} style={styles.close}>
        <Icon name="close" size={16} color={sub} />
      </Pressable>
    </Animated.View>
  );
}

const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    card: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.md, backgroundColor: rm.surface2 },
    body: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 14, paddingVertical: 6 },
    pressed: { opacity: 0.7 },
    words: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: rm.text },
    why: { fontFamily: F.semi, color: rm.sub },
    close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  };
});
