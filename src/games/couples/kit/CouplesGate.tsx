/*
 * Decides what stands between a visitor and the children: a minor gets a closed page whose only
 * button leads away, an adult who hasn't confirmed yet gets a page that asks, and anyone else gets
 * the children straight away. Whether the question is already answered comes from the age module
 * when the gate mounts, and a press on the continue button updates both that module and the local
 * state. The check for minors runs apart from it and outranks it.
 */
import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { confirmCouplesAge, couplesAgeOk, isMinor } from '@/core/people/ageGate';
import { goBack } from '@/ui/goBack';
import { Bloom } from './Bloom';
import { Btn } from './Btn';
import { CouplesPage } from './CouplesPage';
import { Rise } from './Rise';
import { useCT, useSSheet } from './theme';

const PROMISES = ['Wholesome to flirty, never explicit', 'On one phone, everything stays on your phone', 'Nothing about your relationship is tracked'];

const leave = () => goBack('/');

/** In front of the whole corner: nobody under 18 comes in. */
export function CouplesGate({ children }: { children: ReactNode }) {
  const s = useSSheet();
  const { rose, text } = useCT();
  // Handed over as a function, so React calls it on mount only; after that, `open` changes through
  // `enter` alone.
  const [open, setOpen] = useState(couplesAgeOk);
  // Read again on each render, so a minor stays out even while `open` is true.
  const minor = isMinor();
  if (open && !minor) return children;

  if (minor) {
    return (
      <CouplesPage centred>
        <Rise live style={s.card}>
          <Text style={[s.kicker, s.centred]}>Couples · 18+</Text>
          <Text role="heading" style={[s.title, s.centred, { fontSize: 26, lineHeight: 32 }]}>
            This corner is 18+ only
          </Text>
          <Text style={[s.body, s.centred]}>Based on your birthday, Couples games are not open for you yet. Quizzes, party games and puzzles are all yours.</Text>
          <Btn label="Back to games" onPress={leave} />
        </Rise>
      </CouplesPage>
    );
  }
  // Both steps are needed. confirmCouplesAge tells the age module, but `open` was read at mount
  // and wouldn't notice; setOpen is what swaps this page for the children.
  const enter = () => {
    confirmCouplesAge();
    setOpen(true);
  };
  return (
    <CouplesPage centred>
      <Rise live style={s.card}>
        <Bloom size={120} />
        <Text style={[s.kicker, s.centred]}>Couples · 18+</Text>
        <Text role="heading" style={[s.title, s.centred, { fontSize: 28, lineHeight: 34 }]}>
          A quiet corner for two
        </Text>
        <Text style={[s.body, s.centred]}>Games for people who are already together. Quipzy is not a dating app — no matching, no strangers.</Text>
        {PROMISES.map((promise) => (
          <View key={promise} style={s.row}>
            <Icon name="shield" size={18} color={rose} weight="duotone" />
            <Text style={[s.small, s.grow, { color: text }]}>{promise}</Text>
          </View>
        ))}
        <Btn label="We're both 18+ — continue" onPress={enter} />
        <Btn kind="quiet" label="Not now" onPress={leave} />
      </Rise>
    </CouplesPage>
  );
}
