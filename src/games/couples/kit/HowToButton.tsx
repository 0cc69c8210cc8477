/*
 * Shows the rules of a game as a numbered list in an alert, either from the header button or from
 * a direct call to showHowTo. The button works out the language first, from the player's own
 * languages and then from what the game offers, and passes it on.
 */
import { Pressable, Text } from 'react-native';
import { useSession } from '@/core/session/SessionProvider';
import { sheet } from '@/ui/layers/sheetQueue';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { couplesEntry } from '../registry';
import { howToSteps } from '../rules/howTo';
import { gameLang } from '../rules/languages';
import { cardLang } from './c2Lang';
import { makeCouplesStyles } from './theme';

export function showHowTo(game: string, lang = 'en'): void {
  const steps = howToSteps(game, lang);
  // A game without steps opens nothing at all, so callers needn't check first.
  if (!steps) return;
  // Two steps become "1. …", an empty line, "2. …". An entry that isn't in the registry is titled
  // "Couples".
  void sheet.alert(`How to play · ${couplesEntry(game)?.name ?? 'Couples'}`, steps.map((step, i) => `${i + 1}. ${step}`).join('\n\n'));
}

/** The "?" of a game's header. */
export function HowToButton({ game }: { game: string }) {
  const styles = useStyles();
  const { me } = useSession();
  // The language is settled at the press, not at mount, so it follows a change of the session's
  // languages.
  const open = () => {
    haptic.tick();
    showHowTo(game, gameLang(game, cardLang(me?.languages)));
  };
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="How to play" hitSlop={10} onPress={open} style={styles.button}>
      <Text maxFontSizeMultiplier={1.1} style={styles.mark}>
        ?
      </Text>
    </Pressable>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, borderWidth: 1, borderColor: c.line, backgroundColor: c.glass2 },
  mark: { fontFamily: F.black, fontSize: 18, color: c.text },
}));
