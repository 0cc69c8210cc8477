/*
 * Builds the screen on which users edit the public side of their profile. Name, username, bio,
 * topics, languages and the city switch are edited in one form from useProfileForm and go out
 * together through the save bar. Cover, avatar and college don't wait for that bar: they have
 * their own editors and steps, and the cover and the college reload the profile when they are
 * done. City and birthday are only linked to, as they are edited on another screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { OwnProfile } from '@/core/records/profile';
import { useSession } from '@/core/session/SessionProvider';
import { TopicPicker } from '@/feed/topics/TopicPicker';
import { topicText } from '@/feed/topics/topicText';
import { topicFor } from '@/core/posts/roastTopics';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { useLeaveQuestion } from '@/nav/useLeaveQuestion';
import { Button3D } from '@/ui/Button3D';
import { InputBox } from '@/ui/InputBox';
import { KeyboardDock } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { ChoiceChip } from '../fields/ChoiceChip';
import { LanguageChips } from '../fields/LanguageChips';
import { PROFILE_LANGUAGES } from '../fields/languages';
import { limitHelper, limitLocked } from './nameLimits';
import { EditableAvatar } from '../photos/EditableAvatar';
import { useAvatarEditor } from '../photos/useAvatarEditor';
import { useCoverEditor } from '../photos/useCoverEditor';
import { BIO_MAX, NAME_MAX, TOPICS_MAX } from './profileForm';
import { cleanUsernameInput } from '@/core/people/usernameRules';
import { verifyCollege } from '../fields/verifyCollege';
import { UNSAVED } from '../unsaved';
import { Card, formText } from './Card';
import { ChipRow } from './ChipRow';
import { CoverPreview } from './CoverPreview';
import { Counter, Field } from './Field';
import { LinkRow } from './LinkRow';
import { UsernameStatus } from './UsernameStatus';
import { useProfileForm } from './useProfileForm';

/** The public side of the own profile. */
export function EditProfile() {
  const { me } = useSession();
  // Nothing is drawn without a profile. The key makes React build a new Editor when the user id
  // changes, so neither the open picker nor typed text passes from one account to the next; a
  // reload of the same profile keeps both.
  return me && <Editor key={me.id} me={me} />;
}

function Editor({ me }: { me: OwnProfile }) {
  const styles = useStyles();
  const profile = useProfileForm();
  // limits tells when name and username may be changed, and free is passed along with it. Both
  // limitLocked and limitHelper get the same pair, so that a locked input and the line explaining
  // it agree.
  const { form, change, errors, check, limits, free } = profile;
  // Asks before the screen is left, as long as the form holds unsaved changes.
  useLeaveQuestion(profile.changed, UNSAVED);
  // One value for both pickers, so at most one is open.
  const [open, setOpen] = useState<'topics' | 'languages' | null>(null);
  // Returns the handler for one row. With 'topics' open, a press on topics gives null and closes
  // it, while a press on languages switches straight over.
  const toggle = (picker: typeof open) => () => setOpen(open === picker ? null : picker);

  // flatMap drops a slug that has no topic, since an empty array adds nothing. It is missing from
  // the summary only; form.topics still holds it.
  const topics = form.topics.flatMap((slug) => topicFor(slug)?.label ?? []).map(topicText);
  // Works the same way for languages: the form keeps ids, the summary shows labels. If no label is
  // left, the row falls back to its invitation.
  const languages = form.languages.flatMap((id) => PROFILE_LANGUAGES.find((each) => each.id === id)?.label ?? []);
  // Leaves out what is missing, so a city without a state has no stray comma. With neither, the
  // result is empty and the link row shows its hint instead.
  const place = [me.city, me.state].filter(Boolean).join(', ');

  // The inputs are controlled: each edit goes through change and comes back in form. A username is
  // cleaned before it is stored, so characters that are not allowed don't appear. The city switch
  // is offered only if the profile has a city, and it names the stored one. The empty view at the
  // end makes room for the save bar, which lies over the page and takes up none itself.
  return (
    <SettingsPage title="Edit profile" subtitle="What everybody sees" footer={<SaveBar {...profile} />}>
      <Pictures me={me} name={form.name} username={form.username} />
      <Card title="Who you are" icon="user" tint="blue">
        <Field label="Name" hint={<Counter length={form.name.length} max={NAME_MAX} />} error={errors.name}>
          <InputBox
            value={form.name}
            onChangeText={(name) => change({ name })}
            editable={!limitLocked(limits?.displayName, free.name)}
            placeholder="What friends call you"
            autoCapitalize="words"
            aria-label="Name"
          />
          <Helper text={limitHelper(limits?.displayName, free.name)} />
        </Field>
        <Field label="Username" status={<UsernameStatus state={check.state} />} error={errors.username}>
          <InputBox
            lead={<Text style={styles.at}>@</Text>}
            value={form.username}
            onChangeText={(text) => change({ username: cleanUsernameInput(text) })}
            editable={!limitLocked(limits?.username, free.username)}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            aria-label="Username"
          />
          <Helper text={limitHelper(limits?.username, free.username)} />
        </Field>
        <Field label="Bio" hint={<Counter length={form.bio.length} max={BIO_MAX} />} error={errors.bio}>
          <InputBox
            multiline
            numberOfLines={4}
            value={form.bio}
            onChangeText={(bio) => change({ bio })}
            placeholder="One line your friends would roast"
            aria-label="Bio"
            style={layout.bio}
          />
        </Field>
      </Card>
      <Card title="What you're into" icon="flame" tint="orange" delay={40}>
        <ChipRow
          label="Roast topics"
          summary={topics.join(', ') || 'Pick what makes you laugh'}
          open={open === 'topics'}
          onPress={toggle('topics')}
        >
          {open === 'topics' && (
            <TopicPicker value={form.topics} onChange={(picked) => change({ topics: picked })} max={TOPICS_MAX} />
          )}
        </ChipRow>
        <ChipRow
          label="Languages"
          summary={languages.join(', ') || 'Pick at least one, an empty list is not saved'}
          open={open === 'languages'}
          onPress={toggle('languages')}
        >
          {open === 'languages' && (
            <LanguageChips tone="light" value={form.languages} onChange={(picked) => change({ languages: picked })} />
          )}
        </ChipRow>
      </Card>
      <Card title="Life outside Quipzy" icon="location" tint="purple" delay={80}>
        <LinkRow
          icon="location"
          title="City, birthday and more"
          value={place || 'Private, makes games fit you'}
          onPress={() => pushOnce('/settings/about')}
        />
        {me.city && (
          <View style={layout.chip}>
            <ChoiceChip
              role="checkbox"
              tone="light"
              label={`Show ${me.city} on my profile`}
              on={form.showCity}
              onPress={() => change({ showCity: !form.showCity })}
            />
          </View>
        )}
        <College verified={me.college_id !== null} />
      </Card>
      {profile.changed && <View style={layout.roomForBar} />}
    </SettingsPage>
  );
}

/** Cover and avatar as they lie on the profile, with the names as they are typed. */
function Pictures({ me, name, username }: { me: OwnProfile; name: string; username: string }) {
  // The names come from the form, not from me, so the preview follows each keystroke. If the name
  // is blank or only spaces, the username stands in.
  const styles = useStyles();
  const { refreshMe } = useSession();
  const avatar = useAvatarEditor();
  // The editor is told whether a cover is stored. Like the avatar's, it gives back open for the
  // press and an element, which has to be rendered as well.
  const cover = useCoverEditor(me.cover_url !== null, refreshMe);
  return (
    <View>
      <CoverPreview remote={me.cover_url} onOpen={cover.open} onSaved={refreshMe} />
      <View style={layout.person}>
        <View style={styles.ring}>
          <EditableAvatar onPress={avatar.open} />
        </View>
        <View style={layout.names}>
          <Text {...formText} numberOfLines={1} style={styles.name}>
            {name.trim() || username}
          </Text>
          <Text {...formText} numberOfLines={1} style={styles.handle}>
            @{username}
          </Text>
        </View>
      </View>
      {avatar.element}
      {cover.element}
    </View>
  );
}

function Helper({ text }: { text: string | null }) {
  const styles = useStyles();
  // With a null text nothing is rendered, so the field doesn't keep an empty line.
  return (
    text && (
      <Text {...formText} style={styles.helper}>
        {text}
      </Text>
    )
  );
}

function College({ verified }: { verified: boolean }) {
  const { refreshMe } = useSession();
  const { alone } = useAlone();
  const verify = async () => {
    // The profile is reloaded only when the check succeeded. The reload is what turns this row to
    // 'Verified', because that is read from college_id.
    if (await verifyCollege()) await refreshMe();
  };
  // The verified row gets no onPress, which makes it plain text: there is nothing left to start.
  return verified ? (
    <LinkRow icon="school" title="College" value="Verified ✅" />
  ) : (
    <LinkRow icon="school" title="Verify your college" value="With your sign-in email" onPress={() => void alone(verify)} />
  );
}

/** There as soon as something changed. It stands on the keyboard, so that saving is one press away from typing. */
function SaveBar({ changed, savable, loading, error, save }: ReturnType<typeof useProfileForm>) {
  const styles = useStyles();
  // Used twice: the dock is told the inset for its place at rest, and the bar adds it to its
  // padding, so an inset of 34 gives 44 below the button.
  const { bottom } = useSafeAreaInsets();
  // While a save is running the bar stays, even if nothing differs any more, so the button can
  // show that it is loading.
  if (!changed && !loading) return null;
  return (
    <KeyboardDock restInset={bottom} style={layout.dock}>
      <View style={[styles.bar, { paddingBottom: bottom + 10 }]}>
        {error && (
          <Text {...formText} aria-live="assertive" style={styles.error}>
            {error}
          </Text>
        )}
        <Button3D label="Save" disabled={!savable} loading={loading} onPress={() => void save()} />
      </View>
    </KeyboardDock>
  );
}

/**
 * The row with the avatar is pulled up by half of this, 43, over the cover. The names get 43 + 4 =
 * 47 of padding on top, so they begin 4 below the cover's edge.
 */
const AVATAR = 86;
/**
 * Drawn in the page's background colour, so the avatar seems cut out of the cover.
 */
const RING = 4;

/**
 * With 'box-none' the row lets presses through but its children can still take them, which the
 * avatar needs; the names use 'none' and take no presses at all.
 */
const layout = StyleSheet.create({
  person: { flexDirection: 'row', gap: 12, marginTop: -AVATAR / 2, paddingLeft: 12, pointerEvents: 'box-none' },
  // Its upper half lies over the cover, whose buttons stay in reach.
  names: { flex: 1, minWidth: 0, paddingTop: AVATAR / 2 + 4, pointerEvents: 'none' },
  bio: { paddingVertical: 12 },
  chip: { flexDirection: 'row' },
  roomForBar: { height: 60 },
  dock: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});

const useStyles = makeStyles((c) => ({
  ring: { padding: RING, borderRadius: AVATAR, backgroundColor: c.bg },
  name: { fontFamily: F.display, fontSize: 19, letterSpacing: -0.4, color: c.text },
  handle: { fontFamily: F.semi, fontSize: 14, color: c.textMuted },
  at: { fontFamily: F.heavy, fontSize: 17, color: c.textMuted },
  helper: { fontFamily: F.medium, fontSize: 13, lineHeight: 18, color: c.textMuted },
  bar: { gap: 8, paddingHorizontal: 16, paddingTop: 10, borderTopWidth: 1, borderColor: c.divider, backgroundColor: c.bg },
  error: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, textAlign: 'center', color: c.danger },
}));
