/*
 * Offers the profile languages as chips, several of which can be on, and saves the choice on
 * Continue. The chosen ids stay in `joining.answers`: a tap hands `answer` a new list, and the
 * chips redraw from it. `saveLanguages` takes over from there and speaks through `busy` and
 * `note`.
 */
import { Pressable, Text, View } from 'react-native';
import { PROFILE_LANGUAGES } from '@/profile/fields/languages';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { authFx } from '../authFx';
import { AuthButton } from '../kit/AuthButton';
import { StepPage } from './StepPage';
import type { StepProps } from './StepProps';

export function LanguagesStep({ header, joining }: StepProps) {
  const styles = useStyles();
  const { answers, answer, busy, note, saveLanguages } = joining;
  const { languages } = answers;
  // Ids are kept in the order of tapping, not of the chips: tapping the third chip and then the
  // first stores the third one first. Switching a chip off and on again moves it to the end.
  const toggle = (id: string) => {
    authFx.select();
    answer({ languages: languages.includes(id) ? languages.filter((each) => each !== id) : [...languages, id] });
  };
  return (
    <StepPage note={note} footer={<AuthButton label="Continue" loading={busy} onPress={() => void saveLanguages()} />}>
      {header}
      <View role="group" aria-label="Languages" style={styles.chips}>
        {PROFILE_LANGUAGES.map(({ id, label }) => {
          const on = languages.includes(id);
          return (
            <Pressable
              key={id}
              onPress={() => toggle(id)}
              role="checkbox"
              aria-checked={on}
              aria-label={label}
              style={({ pressed }) => [styles.chip, on && styles.chipOn, pressed && styles.pressed]}
            >
              <Text {...dense} style={[styles.label, on && styles.labelOn]}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </StepPage>
  );
}

/**
 * `borderBottomWidth` overrides `borderWidth` on one side, which gives the thicker lower edge.
 * `chipOn` and `labelOn` touch colours only, so a tap does not reflow the wrapped rows.
 */
const useStyles = makeStyles((c) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderWidth: 1.5,
    borderBottomWidth: 4,
    borderRadius: radius.md,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  chipOn: { borderColor: c.text, backgroundColor: c.text },
  pressed: { opacity: 0.7 },
  label: { fontFamily: F.heavy, fontSize: 16, color: c.text },
  labelOn: { color: c.textInverse },
}));
