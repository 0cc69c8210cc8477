/*
 * Lets two partners on one phone write dares that, once sealed, are shown only by number. Sealed
 * dares belong to the parent and come back as props, while the choice of writer and both unsealed
 * drafts live here. Sealing runs the draft through the text check, hands the parent a new pair of
 * lists and empties that draft. The footer button works with any number of dares, even none.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { toast } from '@/ui/layers/toastStore';
import { TypingInput } from '@/ui/TypingInput';
import { haptic } from '@/ui/touch/haptic';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import type { Pair } from '../kit/names';
import { Sky } from '../kit/Sky';
import { cpPlay } from '../kit/sounds';
import { useCT, useSSheet } from '../kit/theme';
import { checkCoupleText, NON_EXPLICIT_HINT } from '../rules/coupleText';
import { DUO_SEAL_MAX } from '../rules/duo';

/** What each partner has written for the other. */
export type Written = readonly [readonly string[], readonly string[]];

interface WriteDaresProps {
  names: Pair;
  dares: Written;
  onChange: (dares: Written) => void;
  onDone: () => void;
}

/** Two dares from each, hidden among ours. */
export function WriteDares({ names, dares, onChange, onDone }: WriteDaresProps) {
  const s = useSSheet();
  const { faint } = useCT();
  // Indexes names, dares and drafts alike, so all three must keep the same order.
  const [who, setWho] = useState<0 | 1>(0);
  /** What one of them has begun is not for the other's eyes. */
  const [drafts, setDrafts] = useState<Pair>(['', '']);
  const typed = drafts[who];
  // The updater form replaces this partner's slot and carries the other's latest draft over.
  const setTyped = (text: string) => setDrafts(([first, second]) => (who === 0 ? [text, second] : [first, text]));
  const mine = dares[who];
  // With >= a list already beyond the limit hides the input too.
  const full = mine.length >= DUO_SEAL_MAX;

  const addDare = () => {
    // On a refusal the reason is shown and the draft stays, so it can be reworded.
    const check = checkCoupleText(typed);
    if (!check.ok) {
      toast.err(check.reason, '');
      return;
    }
    // What gets sealed is the text the check returns, not the raw draft. The list is a new array,
    // as the props are read-only.
    const list = [...mine, check.text];
    // The other partner's list is passed on as it came, since onChange takes the whole pair.
    onChange(who === 0 ? [list, dares[1]] : [dares[0], list]);
    setTyped('');
    haptic.tick();
    cpPlay('lock', undefined, true);
  };
  return (
    <Body footer={<Btn label="Shuffle them in" onPress={onDone} />}>
      <Text role="heading" style={s.title}>
        Hide a dare for your partner
      </Text>
      <View accessibilityRole="radiogroup" accessibilityLabel="Who is writing?" style={s.wrap}>
        {names.map((name, i) => (
          <Chip key={i} radio label={`${name} · ${dares[i === 0 ? 0 : 1].length}/${DUO_SEAL_MAX}`} a11y={`${name} writes`} on={who === i} onPress={() => setWho(i === 0 ? 0 : 1)} />
        ))}
      </View>
      <View style={s.card}>
        <Text style={s.kicker}>{`${names[who]} writes for ${names[who === 0 ? 1 : 0]}`}</Text>
        {mine.map((_, i) => (
          <Text key={i} style={s.body}>{`✉️ Dare ${i + 1}, sealed`}</Text>
        ))}
        {full ? (
          <Text style={s.small}>Both sealed. Hand the phone over.</Text>
        ) : (
          <>
            <TypingInput
              multiline
              value={typed}
              onChangeText={setTyped}
              maxLength={200}
              placeholder="Do your best impression of me ordering food"
              placeholderTextColor={faint}
              accessibilityLabel="Your dare"
              style={[s.input, { minHeight: 76, textAlignVertical: 'top' }]}
            />
            <Btn kind="secondary" icon="lock" label="Seal it" disabled={typed.trim() === ''} onPress={addDare} />
          </>
        )}
      </View>
      <Text style={[s.small, s.centred]}>{NON_EXPLICIT_HINT}</Text>
      <Sky />
    </Body>
  );
}
