/*
 * Renders the page that asks for birthday, gender and home place and then ends the sign-up. It
 * holds no state of its own: the pickers read their values out of `joining.answers`, and each
 * change goes back through `answer` with just the fields it touches. The button calls `finish`,
 * whose progress and messages come back as `busy` and `note`.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { birthdayStatus } from '@/profile/fields/birthday';
import { BirthdayPicker } from '@/profile/fields/BirthdayPicker';
import { GenderChips } from '@/profile/fields/GenderChips';
import { PlacePicker } from '@/profile/fields/PlacePicker';
import { PLACE_SUGGEST_ROOM } from '@/profile/fields/places';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { AuthButton } from '../kit/AuthButton';
import { StepPage } from './StepPage';
import type { StepProps } from './StepProps';

export function DetailsStep({ header, joining }: StepProps) {
  const styles = useStyles();
  const { answers, answer, busy, note, finish } = joining;
  // The answers say `region` where PlacePicker says `state`, so the name is translated on the way
  // in and again in `onChange`. City and region are written in one `answer` call, so a new city is
  // not stored beside the old region.
  const { birth, gender, city, region } = answers;
  // Worked out from the parts on each render, so the message follows the picker at once. Without a
  // message the whole box is left out.
  const { tone, message } = birthdayStatus(birth);
  return (
    <StepPage
      note={note}
      room={PLACE_SUGGEST_ROOM}
      footer={<AuthButton label="Let me in" loading={busy} onPress={() => void finish()} />}
    >
      {header}
      <Section title="Birthday">
        <BirthdayPicker tone="light" value={birth} onChange={(parts) => answer({ birth: parts })} />
        {message && (
          <Text aria-live="polite" style={[styles.message, tone === 'error' && styles.error]}>
            {message}
          </Text>
        )}
      </Section>
      <Section title="Gender">
        <GenderChips tone="light" value={gender} onChange={(value) => answer({ gender: value })} />
      </Section>
      <Section title="Where you are from">
        <PlacePicker
          tone="light"
          city={city}
          state={region}
          onChange={(place) => answer({ city: place.city, region: place.state })}
        />
      </Section>
      <Text style={styles.hint}>
        Your birthday and gender stay private. Your city shows on your profile only if you want it to.
      </Text>
    </StepPage>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * `error` holds only colours because it is laid over `message`, which supplies the padding and
 * type.
 */
const useStyles = makeStyles((c) => ({
  section: { gap: 10 },
  title: { fontFamily: F.heavy, fontSize: 16, color: c.text },
  message: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: radius.sm,
    overflow: 'hidden',
    fontFamily: F.bold,
    fontSize: 13,
    lineHeight: 19,
    color: c.onBlueSoft,
    backgroundColor: c.blueSoft,
  },
  error: { color: c.onDangerSoft, backgroundColor: c.dangerSoft },
  hint: { fontFamily: F.medium, fontSize: 13, lineHeight: 19, color: c.textMuted },
}));
