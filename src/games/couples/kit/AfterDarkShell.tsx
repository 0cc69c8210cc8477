/*
 * Frames an after-dark game and lets it appear only after each gate has passed: the couples gate,
 * then the consent pages if the game needs them, then a stored or fresh consent. That consent goes
 * to the game through a render function, and its safe word to the bar below the game. The bar
 * either pauses locally with a confirm sheet or leaves the pause to its caller.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { fitOne } from '@/ui/fitText';
import { GlassHeader } from '@/ui/GlassHeader';
import { sheet } from '@/ui/layers/sheetQueue';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { AfterDarkCheck } from './AfterDarkCheck';
import { Aura } from './Aura';
import { type AfterDarkConsent, loadConsent } from './consentStore';
import { HeatConsentGate } from './ConsentWalk';
import { CouplesGate } from './CouplesGate';
import { Hand } from './Hand';
import { HowToButton } from './HowToButton';
import { endNow } from './leaveGuard';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT } from './theme';

interface AfterDarkShellProps {
  title: string;
  subtitle?: string;
  /** For its how-to button. */
  game?: string;
  /** Whether its cards need the consent pages. */
  adult?: boolean;
  /**
   * A function rather than plain nodes, so a game is built only once a consent exists and can rely
   * on having it.
   */
  children: (consent: AfterDarkConsent) => ReactNode;
}

/** Around every after-dark game: who may play, what they agreed on, and a way to stop that is always in sight. */
export function AfterDarkShell({ title, subtitle = 'Couples · 18+', game, adult = true, children }: AfterDarkShellProps) {
  // With adult set to false only the consent pages are skipped; the safe word check is still asked
  // when nothing is stored.
  const { bg } = useCT();
  // Read from the store once, on mount. Afterwards the check passes its result straight to
  // setConsent, which swaps the check for the game without reading the store again.
  const [consent, setConsent] = useState(loadConsent);
  return (
    <CouplesGate>
      <HeatConsentGate need={adult}>
        {consent ? (
          <FocusScreen style={{ backgroundColor: bg }}>
            <Aura intensity={0.8} />
            <View style={styles.game}>{children(consent)}</View>
            <SafeWordBar safe={consent.safe} />
            <GlassHeader title={title} subtitle={subtitle} fav={false} scrim={bg} right={game ? <HowToButton game={game} /> : undefined} />
          </FocusScreen>
        ) : (
          <AfterDarkCheck onDone={setConsent} />
        )}
      </HeatConsentGate>
    </CouplesGate>
  );
}

/** Pauses everything, whatever is on the table; the game beneath stays as it was. On two phones the room does it, with `onPause`. */
export function SafeWordBar({ safe, onPause }: { safe: string; onPause?: () => void }) {
  const bar = useStyles();
  const { rose } = useCT();
  const { bottom } = useSafeAreaInsets();
  // It comes where the game was started.
  const pointerEvents = useArrivalTouch(true, DOUBLE_TAP_MS);
  // With onPause the caller takes over completely: no sound, sheet or ending happens here. Without
  // it the sheet is awaited, and the game ends only on the confirm answer.
  const pause = async () => {
    haptic.tap();
    if (onPause) {
      onPause();
      return;
    }
    cpPlay('neutral', undefined, true);
    const over = await sheet.confirm({
      title: `“${safe}” — paused`,
      message: 'Take a breath. Check in with each other. No explanations needed.',
      confirmLabel: 'End the game',
      cancelLabel: 'We are good — resume',
    });
    if (over) endNow();
  };
  return (
    <View style={[bar.bar, { paddingBottom: bottom + 10 }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Safe word ${safe}. Pauses the game${onPause ? ' on both phones' : ''}`}
        onPress={() => void pause()}
        style={({ pressed }) => [bar.pill, { pointerEvents }, pressed && bar.pressed]}
      >
        <Hand color={rose} />
        <Text {...fitOne()} style={bar.text}>{`Safe word: ${safe}`}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The game takes the height the bar leaves over. A minHeight of 0 lets it shrink below its
 * content, so a tall game does not push the bar off the screen.
 */
const styles = StyleSheet.create({ game: { flex: 1, minHeight: 0 } });

/**
 * With box-none the strip beside the pill lets touches through to what lies beneath, while the
 * pill itself still takes them.
 */
const useStyles = makeCouplesStyles((c) => ({
  bar: { alignItems: 'center', paddingTop: 6, paddingHorizontal: 16, pointerEvents: 'box-none' },
  pill: {
    minHeight: 46,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: `${c.rose}59`,
    backgroundColor: c.glass2,
  },
  pressed: { opacity: 0.85 },
  text: { flexShrink: 1, fontFamily: F.bold, fontSize: 14, letterSpacing: 0.2, color: c.text },
}));
