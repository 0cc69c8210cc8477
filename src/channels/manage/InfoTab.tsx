/*
 * Shows a group's details, privacy, settings and the actions to leave, archive or restore it. The
 * form is not stored: it is built on each render from the current `ch` with the user's edits on
 * top, and the changes to save are worked out from the two. Edits come in from `InfoFields`
 * through `edit`; saving validates, sends the changes, hands the result to the parent and then
 * clears the edits. The photo and the privacy card save on their own, outside this form.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { failureText } from '@/core/failureText';
import { Divider } from '@/settings/Divider';
import { Button3D } from '@/ui/Button3D';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { KeyboardScreen } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { F, radius, typo } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { validateChannelInput } from '../channelInput';
import { can, type ChannelInfo, ROLE_LABEL } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { type ChannelForm, formChanges, toForm } from './channelForm';
import { ChannelPrivacyCard } from './ChannelPrivacyCard';
import { DangerRow } from './DangerRow';
import { archive, leave, restore } from './groupEnds';
import { InfoFields } from './InfoFields';
import { ManagePhoto } from './ManagePhoto';

interface InfoTabProps {
  ch: ChannelInfo;
  /**
   * Receives the whole group after a save and should put it into `ch`, since the form falls back
   * to `ch` once the edits are cleared.
   */
  onSaved: (channel: ChannelInfo) => void;
  onPhoto: (photo: string | null) => void;
  reload: () => Promise<void>;
}

/** What a group is, and for its staff the form that changes it. */
export function InfoTab({ ch, onSaved, onPhoto, reload }: InfoTabProps) {
  const styles = useStyles();
  const { card } = useSettingsStyles();
  const { bottom } = useSafeAreaInsets();
  // Another admin may change the group meanwhile: only what was edited here differs from it.
  const [edits, setEdits] = useState<Partial<ChannelForm>>({});
  // Edits win over the group field by field. If only the description was edited and the group is
  // renamed to Momo court, the form shows the new name and keeps the typed description.
  const form = { ...toForm(ch), ...edits };
  // Shared with `ManagePhoto`, which sets it through `onBusy`, so the form cannot be saved while
  // the photo is being worked on.
  const [busy, setBusy] = useState(false);
  const { alone } = useAlone();
  // An archived group is read-only even for those whose role allows editing. Restoring it, further
  // down, has its own check.
  const editable = can('edit', ch.my_role) && !ch.archived;

  // Compared with the latest `ch`, so this is also what the server gets: fields that somebody else
  // changed are not in it.
  const changes = formChanges(form, ch);
  const changed = Object.keys(changes).length > 0;
  // Runs on each render and looks at the changes alone. An untouched form is not validated, so it
  // shows no error.
  const check = changed ? validateChannelInput(changes, { mode: 'update' }) : null;
  const error = check?.ok === false ? check.error : null;

  const save = async () => {
    // The button is disabled in the same cases; this check also holds if `save` is called in
    // another way.
    if (!changed || busy) return;
    if (error !== null) return toast.err(error);
    setBusy(true);
    try {
      const saved = await ChannelsApi.update(ch.id, changes);
      haptic.success();
      toast.ok('Saved', '✅');
      // Role and membership are taken from here and not from the answer. The role decides whether
      // the form is editable and which tabs the parent shows, so it must survive the save. The
      // parent gets the new group before the edits are dropped, so the form does not fall back to
      // old values.
      onSaved({ ...saved, my_role: ch.my_role, joined: true });
      // The server tidies names and descriptions; what was typed meanwhile stays.
      setEdits((now) => (now === edits ? {} : now));
    } catch (failure) {
      haptic.error();
      toast.err(failureText(failure, 'Could not save'));
    }
    setBusy(false);
  };

  // Builds on the latest edits, so two quick changes to different fields are both kept. Each call
  // makes a new object, and `save` relies on that to notice typing during the request.
  const edit = (fields: Partial<ChannelForm>) => setEdits((old) => ({ ...old, ...fields }));
  // An error disables the save button and is shown beneath it. Leaving is offered to anyone with a
  // role, also in an archived group; archiving and restoring need the archive right, and the
  // group's state decides which of the two appears.
  return (
    <KeyboardScreen style={styles.fill} contentContainerStyle={[styles.body, { paddingBottom: bottom + 32 }]}>
      {ch.archived && (
        <View style={styles.banner}>
          <Text style={styles.bannerText}>🗄️ This group is archived.</Text>
        </View>
      )}
      <View style={styles.head}>
        <ManagePhoto ch={ch} icon={form.icon} editable={editable} onPhoto={onPhoto} onBusy={setBusy} />
        <Text role="heading" style={styles.name}>
          #{ch.name}
        </Text>
        <Text style={styles.line}>
          {ch.member_count}/{ch.member_cap} members
          {ch.visibility === 'private' && ' · 🔒 private'}
          {ch.my_role && ` · you're ${ROLE_LABEL[ch.my_role].toLowerCase()}`}
        </Text>
      </View>
      <ChannelPrivacyCard
        channelId={ch.id}
        editable={editable}
        initial={{ disappear: ch.disappear, screenshotProtect: ch.screenshot_protect }}
        archived={ch.archived}
      />
      <InfoFields ch={ch} form={form} editable={editable} onEdit={edit} />
      {editable && (
        <View style={styles.save}>
          <Button3D
            size="lg"
            label={busy ? 'SAVING…' : 'SAVE CHANGES'}
            disabled={!changed || busy || error !== null}
            onPress={() => void save()}
          />
          {error !== null && (
            <Text role="alert" style={styles.error}>
              {error}
            </Text>
          )}
        </View>
      )}
      <Text style={styles.line}>
        {[ch.community_name && `In ${ch.community_name}`, ch.owner_username && `admin @${ch.owner_username}`].filter(Boolean).join(' · ')}
      </Text>
      {ch.my_role && (
        <View style={card}>
          <DangerRow icon="log-out" label="Leave group" onPress={() => void alone(() => leave(ch))} />
          {can('archive', ch.my_role) && (
            <>
              <Divider />
              {ch.archived ? (
                <DangerRow green icon="check" label="Restore group" onPress={() => void alone(() => restore(ch, reload))} />
              ) : (
                <DangerRow icon="trash" label="Archive group" onPress={() => void alone(() => archive(ch, reload))} />
              )}
            </>
          )}
        </View>
      )}
    </KeyboardScreen>
  );
}

/**
 * `line` serves both the member count under the name and the community line near the end.
 */
const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  body: { gap: 16, paddingHorizontal: 16, paddingTop: 8 },
  banner: { padding: 14, borderRadius: radius.md, backgroundColor: c.orangeSoft },
  bannerText: { fontFamily: F.bold, fontSize: 15, lineHeight: 20, color: c.onOrangeSoft },
  head: { alignItems: 'center', gap: 2 },
  name: { fontFamily: F.display, fontSize: 24, lineHeight: 30, textAlign: 'center', color: c.text },
  line: { ...typo.caption, textAlign: 'center', color: c.textMuted },
  save: { gap: 8 },
  error: { ...typo.captionStrong, textAlign: 'center', color: c.danger },
}));
