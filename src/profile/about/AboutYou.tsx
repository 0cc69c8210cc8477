/*
 * Lets signed-in users edit their private details as one draft and save them together. Each picker
 * shows a value from the form and sends its change back as a patch, and whether the draft differs
 * drives both the save button and the question on leaving. Verifying a college email stands apart
 * from the draft: it runs at once and then fetches the account again.
 */
import { Text, View } from 'react-native';
import { GENDER_NOTICE } from '@/core/people/gender';
import type { OwnProfile } from '@/core/records/profile';
import { useSession } from '@/core/session/SessionProvider';
import { SettingsPage } from '@/nav/SettingsPage';
import { useLeaveQuestion } from '@/nav/useLeaveQuestion';
import { celebrate } from '@/motion/Confetti';
import { InfoRow } from '@/settings/InfoRow';
import { NavRow } from '@/settings/NavRow';
import { Group } from '@/ui/Group';
import { Button3D } from '@/ui/Button3D';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useAlone } from '@/ui/useAlone';
import { birthdayStatus } from '../fields/birthday';
import { BirthdayPicker } from '../fields/BirthdayPicker';
import { GenderChips } from '../fields/GenderChips';
import { LanguageChips } from '../fields/LanguageChips';
import { PlacePicker } from '../fields/PlacePicker';
import { verifyCollege } from '../fields/verifyCollege';
import { UNSAVED } from '../unsaved';
import { GenderPromptCard } from './GenderPromptCard';
import { useAboutForm } from './useAboutForm';

/** The private details that games and people are picked by. */
export function AboutYou() {
  const { me } = useSession();
  // Draws nothing without a signed-in user. The key gives another account a new form, while a
  // refresh of the same account keeps the unsaved draft.
  return me && <Details key={me.id} me={me} />;
}

function Details({ me }: { me: OwnProfile }) {
  const styles = useSettingsStyles();
  const { refreshMe } = useSession();
  const { alone } = useAlone();
  const { form, change, differs, saving, save, prompt, endPrompt } = useAboutForm();
  // Asks only while there are changes to lose; during a save it stays quiet, though the draft may
  // still differ.
  useLeaveQuestion(differs && !saving, UNSAVED);
  // Worked out from the draft and not the saved account, so the message follows each change of the
  // date.
  const { tone, message } = birthdayStatus(form.birth);

  // A verification that doesn't succeed ends here without a refresh. After a success the refresh
  // matters: the row below shows "Verified" only once `me` carries a `college_id`.
  const verify = async () => {
    if (!(await verifyCollege())) return;
    celebrate({ emojis: ['🎓', '🎉'] });
    await refreshMe();
  };
  // Most pickers hand over a bare value that is wrapped under its field's name. `PlacePicker` gets
  // `change` itself, so what it reports must already be a patch of form fields, which lets it set
  // city and state in one go.
  return (
    <SettingsPage title="More about you" subtitle="Private. Makes games fit you">
      <Text style={styles.note}>
        Used to pick games, quizzes and people that fit you. Never shown publicly (city only if you turn it on in Privacy).
      </Text>
      <Group title="BIRTHDAY" note="🔒 Private. Only you can see this.">
        <View style={styles.pad}>
          <BirthdayPicker tone="light" value={form.birth} onChange={(birth) => change({ birth })} />
          {message && (
            <Text aria-live="polite" style={[styles.noteBox, tone === 'error' ? styles.noteErr : styles.noteInfo]}>
              {message}
            </Text>
          )}
        </View>
      </Group>
      {prompt && <GenderPromptCard onDismiss={endPrompt} />}
      <Group title="GENDER" note={`🔒 ${GENDER_NOTICE}`} delay={15}>
        <View style={styles.pad}>
          <GenderChips tone="light" value={form.gender} onChange={(gender) => change({ gender })} />
        </View>
      </Group>
      <Group title="LANGUAGES YOU SPEAK" delay={30}>
        <View style={styles.pad}>
          <LanguageChips tone="light" value={form.languages} onChange={(languages) => change({ languages })} />
        </View>
      </Group>
      <Group title="WHERE YOU ARE FROM" delay={60}>
        <View style={styles.pad}>
          <PlacePicker tone="light" city={form.city} state={form.state} onChange={change} />
        </View>
      </Group>
      <Button3D
        size="sm"
        label={differs ? 'SAVE DETAILS' : 'SAVED'}
        disabled={!differs}
        loading={saving}
        onPress={() => void save()}
      />
      <Group title="CAMPUS" delay={90}>
        {me.college_id ? (
          <InfoRow icon="school" title="College email" sub="Verified ✅" />
        ) : (
          <NavRow
            icon="school"
            title="Verify college email"
            value={me.email ?? 'Uses your sign-in email'}
            onPress={() => void alone(verify)}
          />
        )}
      </Group>
    </SettingsPage>
  );
}
