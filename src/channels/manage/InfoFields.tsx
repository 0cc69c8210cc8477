/*
 * Renders the name, description, icon, visibility, approval and member limit of a group as
 * controlled inputs. It holds no values itself: `form` supplies them, and each change goes up
 * through `onEdit` as an object with just the touched field. The parent merges that into its edits
 * and passes a new form down. With `editable` false the same fields serve for reading, without the
 * icon choices.
 */
import { Text, View } from 'react-native';
import { Divider } from '@/settings/Divider';
import { ToggleRow } from '@/settings/ToggleRow';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { TypingInput } from '@/ui/TypingInput';
import type { ChannelInfo } from '../channelRecords';
import { CHANNEL_LIMITS } from '../channelRules';
import { useFieldStyles } from '../create/FormField';
import { IconChoices } from '../create/IconChoices';
import type { ChannelForm } from './channelForm';
import { Field } from '../Field';

interface InfoFieldsProps {
  /**
   * The group as last loaded, used here for its current member count. What the user types is in
   * `form`.
   */
  ch: ChannelInfo;
  form: ChannelForm;
  editable: boolean;
  /**
   * Send only the field that changed: the parent treats whatever arrives as edited, and it then
   * hides newer values from the server.
   */
  onEdit: (fields: Partial<ChannelForm>) => void;
}

/**
 * The same limits that the rest of the channel code uses, so the range shown here follows them.
 */
const { nameMax, descriptionMax, minCap, maxCap } = CHANNEL_LIMITS;

/** The settings of a group; who may not change them reads them. */
export function InfoFields({ ch, form, editable, onEdit }: InfoFieldsProps) {
  const field = useFieldStyles();
  const row = useSettingsStyles();
  const styles = useStyles();
  const { placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  // `memberCap` is text, not a number, so that the field can be empty while somebody types.
  const { name, description, icon, isPrivate, approvalRequired, memberCap } = form;
  // Readers get a look without a visible border, so the fields do not invite typing.
  const look = [field.input, !editable && styles.still];
  // Shared by the three text inputs; `editable` in here is what blocks typing for readers.
  const input = { editable, keyboardAppearance, placeholderTextColor: placeholder };

  // The name input takes two characters more than `nameMax`, so its length limit alone does not
  // keep the rule, and the form has to be validated before saving. The member limit drops all but
  // digits: "1a2" becomes "12". Its range is not enforced while typing, because a number such as
  // 50 has to pass through 5.
  return (
    <>
      <Field label="NAME">
        <TypingInput
          {...input}
          aria-label="Group name"
          value={name}
          onChangeText={(text) => onEdit({ name: text })}
          maxLength={nameMax + 2}
          autoCapitalize="none"
          style={look}
        />
      </Field>
      <Field label="DESCRIPTION">
        <TypingInput
          {...input}
          aria-label="Group description"
          value={description}
          onChangeText={(text) => onEdit({ description: text })}
          placeholder={editable ? "What's this group about?" : 'No description'}
          maxLength={descriptionMax}
          multiline
          style={[look, editable && field.tall]}
        />
      </Field>
      {editable && (
        <Field label="ICON">
          <IconChoices value={icon} onChange={(emoji) => onEdit({ icon: emoji })} />
        </Field>
      )}
      <View style={row.card}>
        <ToggleRow
          a11y="Private group"
          title={isPrivate ? '🔒 Private' : '🌍 Public'}
          sub={isPrivate ? 'Hidden from the list; invite links only.' : 'Anyone in the community can find it.'}
          value={isPrivate}
          disabled={!editable}
          onChange={(on) => onEdit({ isPrivate: on })}
        />
        <Divider full />
        <ToggleRow
          a11y="Approval required"
          title="Approve new members"
          sub={approvalRequired ? 'Join requests wait for you or a co-admin.' : 'People join straight away.'}
          value={approvalRequired}
          disabled={!editable}
          onChange={(on) => onEdit({ approvalRequired: on })}
        />
        <Divider full />
        <View style={row.row}>
          <View style={row.body}>
            <Text style={row.title}>Member limit</Text>
            <Text style={row.sub}>
              {minCap}–{maxCap} (now {ch.member_count})
            </Text>
          </View>
          <TypingInput
            {...input}
            aria-label="Member limit"
            value={memberCap}
            onChangeText={(text) => onEdit({ memberCap: text.replace(/\D/g, '') })}
            maxLength={3}
            keyboardType="number-pad"
            style={[look, styles.limit]}
          />
        </View>
      </View>
    </>
  );
}

/**
 * `still` comes after the input style in `look`, and so overrides its border and background.
 */
const useStyles = makeStyles((c) => ({
  still: { borderColor: 'transparent', backgroundColor: c.surface },
  limit: { width: 76, minHeight: 48, paddingVertical: 8, textAlign: 'center' },
}));
