/*
 * Asks the server whether sharing purchases is possible and still off, and only then shows a card
 * with the question. The state runs from loading to ask or hidden; agreeing leads through saving
 * to on, or back to ask if saving fails. Declining hides the card.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { failureText } from '@/core/failureText';
import { Api } from '@/core/rest/Api';
import { toast } from '@/ui/layers/toast';
import { makeStyles } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';

/**
 * Nothing is drawn for loading and hidden; ask and saving share one layout, and on replaces it
 * with the confirmation.
 */
type State = 'loading' | 'hidden' | 'ask' | 'saving' | 'on';

/** Asks once after a purchase whether friends may see such things. On a dark page. */
export function SharePurchasesPrompt() {
  const styles = useStyles();
  const [state, setState] = useState<State>('loading');
  useEffect(() => {
    // Cleared on unmount, so that an answer arriving late no longer sets state.
    let open = true;
    // The question needs available to be true and sharePurchases false. A failed request hides the
    // card without a message, since the buyer hasn't asked for anything yet.
    Api.shopPrivacy().then(
      ({ available, sharePurchases }) => open && setState(available && !sharePurchases ? 'ask' : 'hidden'),
      () => open && setState('hidden'),
    );
    return () => {
      open = false;
    };
  }, []);

  const allow = async () => {
    haptic.tap();
    // Set before the request, because this state disables both buttons and so keeps a second tap
    // from sending it again.
    setState('saving');
    try {
      await Api.setShopPrivacy(true);
      setState('on');
    } catch (error) {
      // Back to the question, so the buyer can try again after reading the message.
      setState('ask');
      toast.err(failureText(error, 'Could not save'));
    }
  };
  // Changes local state only: no request is sent, and the setting on the server stays as it was.
  const decline = () => {
    haptic.tick();
    setState('hidden');
  };

  if (state === 'loading' || state === 'hidden') return null;
  // The same animated card stays mounted from ask through saving to on, so it fades in once and
  // only its content changes.
  return (
    <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(150)} style={styles.card}>
      {state === 'on' ? (
        <Text style={styles.words}>Done. Friends can now see what you get. Change it anytime in Settings → Privacy.</Text>
      ) : (
        <>
          <Text style={styles.title}>Let friends see you got this?</Text>
          <Text style={styles.words}>
            Friends see the item and when. Never the price, size, colour or address. You can turn it off anytime in Settings → Privacy.
          </Text>
          <View style={styles.buttons}>
            <PressScale feedback="none" aria-label="Not now" disabled={state === 'saving'} onPress={decline} style={styles.button}>
              <Text style={styles.label}>Not now</Text>
            </PressScale>
            <PressScale
              feedback="none"
              aria-label="Yes, show my purchases to friends"
              disabled={state === 'saving'}
              onPress={() => void allow()}
              style={[styles.button, styles.yes]}
            >
              <Text style={[styles.label, styles.yesLabel]}>{state === 'saving' ? 'Saving…' : 'Yes, show friends'}</Text>
            </PressScale>
          </View>
        </>
      )}
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { alignSelf: 'stretch', gap: 8, padding: 16, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.1)' },
  title: { ...typo.headline, color: c.white },
  words: { fontFamily: F.medium, fontSize: 14, lineHeight: 20, color: 'rgba(255,255,255,0.8)' },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 4 },
  button: { flex: 1, minHeight: minTouch, alignItems: 'center', justifyContent: 'center', padding: 8, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.14)' },
  yes: { backgroundColor: c.white },
  label: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: c.white },
  yesLabel: { color: c.ink },
}));
