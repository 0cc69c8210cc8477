/*
 * Walks a couple through the consent pages and remembers that they finished. The gate reads the
 * stored answer on mount and shows either the pages or its children; the screen steps through a
 * fixed list and, on the last page, stores the answer and tells the gate to open. Leaving early
 * stores nothing, so the pages come again next time.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { WEB_URL } from '@/core/rest/request';
import { parseUrl } from '@/core/parseUrl';
import { haptic } from '@/ui/touch/haptic';
import { Btn } from './Btn';
import { c2ConsentDone, rememberC2Consent } from './consentStore';
import { CouplesPage } from './CouplesPage';
import { leaveCorner } from './leaveCorner';
import { Rise } from './Rise';
import { Sky } from './Sky';
import { cpPlay } from './sounds';
import { useCT, useSSheet } from './theme';

/**
 * The order matters: the first page's lines are matched by position with the coloured lamps, and
 * the count in the kicker comes from this list's length. Each line is also its React key, so two
 * equal lines on one page would clash. The host name in the links text is taken from WEB_URL, with
 * a plain phrase if that cannot be parsed.
 */
const STEPS: readonly { title: string; lines: readonly string[] }[] = [
  {
    title: 'Green, Yellow, Red',
    lines: [
      'Green: yes, I am into this.',
      'Yellow: maybe. Slow down and talk first. A Maybe is never permission.',
      'Red: no, stop now. No reasons needed. Red always wins.',
      'Check in with each other before you try anything a card suggests.',
    ],
  },
  {
    title: 'Sip & Skip, any time',
    lines: [
      'Every card has Sip & Skip: take a sip of chai or water and move on. No penalty, no points lost.',
      'In the double-blind games your partner only sees what you both said yes (or yes and maybe) to. Your No is never shown.',
      'The safe-word button pauses everything, and either of you can end the game.',
      'Content is flirty and romantic, never explicit.',
    ],
  },
  {
    title: 'What is stored, and where',
    lines: [
      'On this phone: your two first names, your language, this consent check, favourites and daily streaks. Clear them by removing the app data.',
      `Share links: the link itself carries what you choose to send (your picks, or dares you wrote). Anyone who has the link can read it, so send it only to your partner. Links open through ${parseUrl(WEB_URL)?.hostname ?? 'our web site'}, like any web link.`,
      'Two-phone live rooms: picks and typed lines sit on our server only while the room is open, and are wiped when either of you leaves or the room expires.',
      'Play Together games save a private scorecard to your account (game, mood, score %, points, rounds, day), never a card or an answer. Only the two of you can read it.',
      'For XP we send only the game name and how many rounds you played, never your answers.',
    ],
  },
];

/** Three short pages that both read together, once on this phone. */
export function C2ConsentScreen({ onDone }: { onDone: () => void }) {
  const s = useSSheet();
  const { text, rose, ok } = useCT();
  // Kept outside CouplesPage, which is rebuilt for every step through its key, so the position
  // survives.
  const [step, setStep] = useState(0);
  // The index stays within the list: Next stops raising it on the last page, and Back is shown
  // only from the second page on.
  const { title, lines } = STEPS[step]!;
  const last = step === STEPS.length - 1;
  // Green, yellow and red for the first three lines of page one, and rose for its fourth. A fifth
  // line there would need a fifth colour. The other pages use rose throughout.
  const lamps = [ok, '#F7C46C', '#F3413F', rose];

  // On steps 0 and 1 it turns the page and returns; on step 2 it goes on to finish.
  const next = () => {
    haptic.tick();
    cpPlay(last ? 'start' : 'flip', undefined, true);
    if (!last) {
      setStep(step + 1);
      return;
    }
    // Stored before onDone, since that call makes the gate replace this screen.
    rememberC2Consent();
    onDone();
  };
  return (
    <CouplesPage
      // Each page begins at its top.
      key={step}
      title="Consent check"
      subtitle="Couples · 18+"
      footer={
        <>
          <Btn label={last ? 'We both understand. Continue' : 'Next'} onPress={next} />
          <View style={styles.ways}>
            {step > 0 && <Btn kind="ghost" label="Back" onPress={() => setStep(step - 1)} style={s.grow} />}
            <Btn kind="quiet" label="Not tonight" onPress={leaveCorner} style={s.grow} />
          </View>
        </>
      }
    >
      <Text style={[s.kicker, s.centred]}>{`Before the flirty cards · ${step + 1} of ${STEPS.length}`}</Text>
      <Rise live style={s.card}>
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        {lines.map((line, i) => (
          <View key={line} style={styles.line}>
            <View style={[styles.lamp, { backgroundColor: step === 0 ? lamps[i] : rose }]} />
            <Text style={[s.body, s.grow, { color: text }]}>{line}</Text>
          </View>
        ))}
      </Rise>
      <Sky />
    </CouplesPage>
  );
}

/** Shows the pages first where the cards need them. */
export function HeatConsentGate({ need, children }: { need: boolean; children: ReactNode }) {
  // The stored answer is only the starting value. Finishing the pages sets this state as well,
  // because the gate does not read the store again while mounted.
  const [done, setDone] = useState(c2ConsentDone);
  // When need is false the children show at once, whatever is stored.
  return need && !done ? <C2ConsentScreen onDone={() => setDone(true)} /> : children;
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: 8 },
  line: { flexDirection: 'row', gap: 10 },
  lamp: { width: 10, height: 10, marginTop: 6, borderRadius: 5 },
});
