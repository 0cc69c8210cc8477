/*
 * Collects a couple's terms before an after-dark game: a safe word, the boundaries to leave out
 * and a tick from each partner. Everything stays in local state until the start button, which
 * stores one consent object and hands the same object to the caller. One derived message both
 * explains what is missing and blocks that button. Leaving through the skip link saves nothing.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { cutAt } from '@/core/cutAt';
import { TypingInput } from '@/ui/TypingInput';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { type Boundary, BOUNDARIES } from '../rules/boundaries';
import { Btn } from './Btn';
import { Chip } from './Chip';
import { type AfterDarkConsent, SAFE_WORD_MAX, saveConsent } from './consentStore';
import { CouplesPage } from './CouplesPage';
import { leaveCorner } from './leaveCorner';
import { loadNames } from './names';
import { PrivacyNote } from './PrivacyNote';
import { Rise } from './Rise';
import { SkipLink } from './SkipLink';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT, useSSheet } from './theme';

/** Asked once on this phone: a word that stops everything, what to leave out, and a yes from both. */
export function AfterDarkCheck({ onDone }: { onDone: (consent: AfterDarkConsent) => void }) {
  const s = useSSheet();
  const c = useCT();
  const styles = useStyles();
  // Passed as a function, so the names are read once, on mount. A name's position is also its
  // index in the agreed list below.
  const [names] = useState(loadNames);
  // Starts with a usable word, so a couple that changes nothing here has only the two ticks left
  // to give.
  const [word, setWord] = useState('pause');
  const [bounds, setBounds] = useState<Boundary[]>([]);
  // One entry for each partner, both unticked at first. The list is never stored; saving the
  // consent is what records that both agreed.
  const [agreed, setAgreed] = useState<readonly boolean[]>([false, false]);
  // Trimmed beside the state rather than in it, so the field keeps a space while somebody is still
  // typing. This trimmed form is the one checked and saved.
  const safe = word.trim();
  // An empty string means ready. The word is judged before the ticks, so only one message shows at
  // a time: " a " trims to "a", length 1, and asks for a longer word even if nobody has agreed
  // yet.
  const missing = safe.length < 2 ? 'Your safe word needs two letters or more.' : agreed.includes(false) ? 'Both of you agree first, further down.' : '';

  // Takes the id out if it is in the list and otherwise appends it, so no boundary is listed
  // twice. Both ways build a new array, which React needs to notice the change.
  const toggle = (id: Boundary) => setBounds(bounds.includes(id) ? bounds.filter((each) => each !== id) : [...bounds, id]);
  const agree = (who: number) => {
    haptic.tap();
    // The sound is chosen from the value before the flip: an unticked box plays "pass" because it
    // is about to be ticked, a ticked one plays "neutral".
    cpPlay(agreed[who] ? 'neutral' : 'pass', undefined, true);
    // Flips one partner's entry and keeps the other. With [true, false] and who = 1 the result is
    // [true, true], which clears the second message.
    setAgreed(agreed.map((on, i) => (i === who ? !on : on)));
  };
  // Reached only through the button that is disabled while something is missing. The consent is
  // saved before onDone, because the caller may replace this screen at once.
  const start = () => {
    cpPlay('start');
    const consent = { safe, bounds };
    saveConsent(consent);
    onDone(consent);
  };
  return (
    <CouplesPage
      title="Consent check"
      subtitle="Couples · 18+"
      footer={
        <>
          {!!missing && <Text style={[s.small, s.centred]}>{missing}</Text>}
          <Btn label="Start playing" disabled={!!missing} onPress={start} />
        </>
      }
    >
      <Rise style={s.card}>
        <View style={s.row}>
          <View style={styles.shield}>
            <Icon name="shield" size={26} color={c.rose} weight="duotone" />
          </View>
          <Text role="heading" style={[s.title, s.grow]}>
            Before you play
          </Text>
        </View>
        <Text style={s.body}>Romantic and flirty, never explicit. Every card has Skip. The safe word pauses everything, any time.</Text>
      </Rise>
      <Rise delay={40} style={s.card}>
        <Text style={s.kicker}>Your safe word</Text>
        <TypingInput
          value={word}
          onChangeText={(typed) => setWord(cutAt(typed, SAFE_WORD_MAX))}
          placeholder="pause"
          placeholderTextColor={c.faint}
          accessibilityLabel="Safe word"
          autoCapitalize="none"
          autoCorrect={false}
          style={s.input}
        />
        <Text style={s.small}>Always visible at the bottom of every game.</Text>
      </Rise>
      <Rise delay={80} style={s.card}>
        <Text style={s.kicker}>Boundaries · optional</Text>
        <Text style={s.small}>Cards in these categories are left out.</Text>
        <View style={s.wrap}>
          {BOUNDARIES.map(({ id, label }) => (
            <Chip key={id} label={label} on={bounds.includes(id)} onPress={() => toggle(id)} />
          ))}
        </View>
      </Rise>
      <Rise delay={120} style={s.card}>
        <Text style={s.kicker}>Both of you agree</Text>
        {names.map((name, who) => (
          <Pressable
            key={who}
            accessibilityRole="checkbox"
            aria-checked={agreed[who] === true}
            accessibilityLabel={`${name}: I'm 18+, I agree, I can skip or stop any time`}
            onPress={() => agree(who)}
            style={[styles.agree, agreed[who] && styles.agreed]}
          >
            <View style={[styles.box, agreed[who] && styles.ticked]}>{agreed[who] && <Icon name="check" size={14} color={c.ink} weight="bold" />}</View>
            <View style={s.grow}>
              <Text style={styles.name}>{name}</Text>
              <Text style={s.small}>I&apos;m 18+, I agree, and I can skip or stop any time.</Text>
            </View>
          </Pressable>
        ))}
      </Rise>
      <PrivacyNote />
      <SkipLink label="Not tonight" onPress={leaveCorner} />
    </CouplesPage>
  );
}

/**
 * Two hex digits added to a colour set its opacity, which works only while c.rose is a six-digit
 * hex value: 1A is 26 of 255, about 10%. The agreed and ticked entries are overlays for agree and
 * box.
 */
const useStyles = makeCouplesStyles((c) => ({
  shield: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 18, backgroundColor: `${c.rose}1F` },
  agree: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8, borderRadius: 16, borderWidth: 1, borderColor: c.lineHi },
  agreed: { borderColor: c.rose, backgroundColor: `${c.rose}1A` },
  box: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 8, borderWidth: 1.5, borderColor: c.lineHi },
  ticked: { borderColor: c.rose, backgroundColor: c.rose },
  name: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: c.text },
}));
