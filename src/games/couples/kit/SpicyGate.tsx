/*
 * Two guards for flirty games, one before and one during play. SpicyGate holds the game back until
 * both partners have ticked their own row, and those rows sit inside CouplesGate, so the age
 * question comes first. SafeWord is the button that ends a running game through endNow. The gate's
 * answers live in component state alone, so mounting it again asks again, while the safe word is
 * read from the stored consent.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { Btn } from './Btn';
import { loadConsent } from './consentStore';
import { coupleScene } from './coupleScene';
import { CoupleIllustration } from './CoupleIllustration';
import { CouplesGate } from './CouplesGate';
import { CouplesPage } from './CouplesPage';
import { lightHaptic } from './feel';
import { Hand } from './Hand';
import { leaveCorner } from './leaveCorner';
import { endNow } from './leaveGuard';
import { loadNames } from './names';
import { Rise } from './Rise';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT, useSSheet } from './theme';

/** Asks both before a flirty game, every time; it keeps nothing. */
export function SpicyGate({ game, children }: { game: string; children: ReactNode }) {
  const s = useSSheet();
  const styles = useStyles();
  const { ink } = useCT();
  // Read once; the names can't change while this page stands.
  const [names] = useState(loadNames);
  // Same order as `names`: index 0 is the first partner's tick.
  const [isIn, setIsIn] = useState<readonly boolean[]>([false, false]);
  // One false is enough to hold the game back. Once both are in, the children replace the age gate
  // as well, which had to let the two through before they could tick anything.
  if (!isIn.includes(false)) return children;

  // From [false, false], join(1) gives [false, true], and then join(0) gives [true, true], which
  // opens the game.
  const join = (who: number) => {
    lightHaptic();
    // A tick can't be taken back here; a second press gives the haptic but no sound and no change.
    // Whoever has second thoughts leaves by "Not tonight".
    if (isIn[who]) return;
    cpPlay('pass', undefined, true);
    // Makes a new array, since React would skip the render if the old one were changed in place.
    setIsIn(isIn.map((on, i) => on || i === who));
  };
  return (
    <CouplesGate>
      <CouplesPage centred>
        <Rise live style={s.card}>
          <CoupleIllustration scene={coupleScene(game)} size={140} />
          <Text style={[s.kicker, s.centred]}>Flirty · 18+</Text>
          <Text role="heading" style={[s.title, s.centred]}>
            {game}
          </Text>
          <Text style={[s.body, s.centred]}>Romantic, flirty, deep — never explicit. Skip any card. The safe word ends it instantly. Nothing is saved or sent.</Text>
          {names.map((name, who) => (
            <Pressable key={who} accessibilityRole="checkbox" aria-checked={isIn[who] === true} accessibilityLabel={`${name} confirms 18 plus and opts in`} onPress={() => join(who)} style={styles.row}>
              <View style={[styles.box, isIn[who] && styles.ticked]}>{isIn[who] && <Icon name="check" size={14} color={ink} weight="bold" />}</View>
              <Text style={[s.grow, styles.text]}>{isIn[who] ? `${name} is in` : `${name}: I'm 18+ and I want this`}</Text>
            </Pressable>
          ))}
          <Btn kind="quiet" label="Not tonight" onPress={leaveCorner} />
        </Rise>
      </CouplesPage>
    </CouplesGate>
  );
}

/** Ends a flirty game at once, without a question. The word is the one that the two chose, wherever they play. */
export function SafeWord() {
  // No dialog stands between the press and the end: endNow is the press handler itself.
  const styles = useStyles();
  // Without a stored consent, or with one that has no word, the button says "pause". It is read at
  // mount, so a word changed later shows up when the button mounts again.
  const [word] = useState(() => loadConsent()?.safe ?? 'pause');
  const { rose } = useCT();
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={`Safe word: ${word}. Ends the game now`} onPress={endNow} style={({ pressed }) => [styles.safe, pressed && styles.pressed]}>
      <Hand color={rose} />
      <Text {...fitLines(2, 0.85)} style={styles.safeText}>{`Safe word: ${word}`}</Text>
    </Pressable>
  );
}

/**
 * The border of the safe word appends 59 to `c.rose` as alpha, about 35 percent, so that colour
 * has to stay six-digit hex.
 */
const useStyles = makeCouplesStyles((c) => ({
  row: { minHeight: 54, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8, borderRadius: 16, borderWidth: 1, borderColor: c.lineHi },
  box: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 8, borderWidth: 1.5, borderColor: c.lineHi },
  ticked: { borderColor: c.rose, backgroundColor: c.rose },
  text: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: c.text },
  safe: { flexShrink: 1, minHeight: 44, alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 18, borderRadius: 999, borderWidth: 1, borderColor: `${c.rose}59`, backgroundColor: c.glass2 },
  pressed: { opacity: 0.6 },
  safeText: { flexShrink: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 18, color: c.text },
}));
