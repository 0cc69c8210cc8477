/*
 * Shows the two privacy settings of a group chat and lets those with the right change them. A
 * press goes through `send` to the server, and the outcome is told by a toast. The card keeps no
 * copy of the chosen value: what it displays comes from `useChatPrivacy`, or from `initial` until
 * that has something. Readers get the same settings as plain rows with a state pill, without
 * controls.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import type { IconName } from '@/art/Icon';
import { PrivacyApi, type PrivacyChange } from '@/chat/PrivacyApi';
import { CHANGE_NOTE, type ChatPrivacy, disappearHint, PROTECT_COPY_CHANNEL, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { CHANNEL_DISAPPEAR_MODES, DISAPPEAR_LABEL, type DisappearMode } from '@/core/chat/disappearing';
import { failureText } from '@/core/failureText';
import { Divider } from '@/settings/Divider';
import { Leading } from '@/settings/Leading';
import { Group } from '@/ui/Group';
import { ToggleRow } from '@/settings/ToggleRow';
import { dense } from '@/ui/fitText';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { minTouch, radius, typo } from '@/ui/tokens';

/**
 * Short enough for the choices to sit side by side in one row. It is partial on purpose, as the
 * next function covers the gaps.
 */
const SHORT: Partial<Record<DisappearMode, string>> = { off: 'Off', '24h': '24h', '7d': '7 days', '90d': '90 days' };
/**
 * A mode without a short form shows its full label.
 */
const shortLabel = (mode: DisappearMode) => SHORT[mode] ?? DISAPPEAR_LABEL[mode];

interface ChannelPrivacyCardProps {
  channelId: string;
  /**
   * Decided by the parent. It hides the controls, and `send` checks it as well.
   */
  editable: boolean;
  /** Until the privacy of this chat is known. */
  initial: ChatPrivacy;
  /**
   * Only picks the explanation shown when the card is not editable.
   */
  archived: boolean;
}

/**
 * A change carries one setting at a time, and the text is chosen by which one is there.
 */
function savedText({ disappear, screenshotProtect }: PrivacyChange): [text: string, emoji: string] {
  // Tests for undefined and not for 'off', because turning the messages' timer off is a change of
  // its own with its own text.
  if (disappear === undefined) return [`Screenshot protection ${screenshotProtect ? 'on' : 'off'}`, '🛡️'];
  if (disappear === 'off') return ['Disappearing messages off', '⏱'];
  return [`New messages disappear after ${DISAPPEAR_LABEL[disappear].toLowerCase()}`, '⏱'];
}

/** How long the messages of a group stay, and whether they can be captured. It shows only what the server has confirmed. */
export function ChannelPrivacyCard({ channelId, editable, initial, archived }: ChannelPrivacyCardProps) {
  const styles = useStyles();
  // `initial` applies only while the hook returns null or undefined. A confirmed value, even 'off'
  // or false, is never replaced by it.
  const { disappear: mode, screenshotProtect } = useChatPrivacy('channel', channelId) ?? initial;
  const [busy, setBusy] = useState(false);

  // Sends one change and reports the result. Nothing on the card moves ahead of the server, so a
  // failure needs no rollback.
  const send = async (change: PrivacyChange) => {
    // One `busy` covers both settings, so a second change waits until the first has been answered.
    if (!editable || busy) return;
    setBusy(true);
    try {
      await PrivacyApi.setChannel(channelId, change);
      haptic.success();
      // The pair from `savedText` is spread into the text and the emoji of the toast.
      toast.ok(...savedText(change));
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not save'));
    }
    // Reached after success and failure alike, since the catch above does not rethrow. Without it
    // the controls would stay locked.
    setBusy(false);
  };

  // Archived is named first, because then even an admin cannot change anything.
  const whoMay = archived ? 'This group is archived.' : 'Only admins can change this.';
  // The timer row shows in both cases and carries the current state; the radio buttons below it
  // are added for editors. Screenshot protection is a switch for editors and a plain row for
  // others.
  return (
    <Group title="CHAT PRIVACY" note={editable ? CHANGE_NOTE : whoMay}>
      <StateRow icon="timer" on={mode !== 'off'} title="Disappearing messages" sub={disappearHint(mode, 'channel')} state={shortLabel(mode)} />
      {editable && (
        <View role="radiogroup" aria-label="Disappearing messages" style={styles.modes}>
          {CHANNEL_DISAPPEAR_MODES.map((choice) => (
            <Pressable
              key={choice}
              role="radio"
              aria-label={DISAPPEAR_LABEL[choice]}
              aria-checked={choice === mode}
              aria-disabled={busy}
              disabled={busy}
              onPress={() => {
                // Pressing the mode already in force sends no request and gives no haptic tick.
                if (choice === mode) return;
                haptic.tick();
                void send({ disappear: choice });
              }}
              style={[styles.mode, choice === mode && styles.chosen]}
            >
              <Text {...dense} numberOfLines={1} style={[styles.modeText, choice === mode && styles.chosenText]}>
                {shortLabel(choice)}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
      <Divider full />
      {editable ? (
        <ToggleRow
          icon="shield"
          lit
          title="Screenshot protection"
          sub={PROTECT_COPY_CHANNEL}
          value={screenshotProtect}
          disabled={busy}
          onChange={(on) => void send({ screenshotProtect: on })}
        />
      ) : (
        <StateRow
          icon="shield"
          on={screenshotProtect}
          title="Screenshot protection"
          sub={PROTECT_COPY_CHANNEL}
          state={screenshotProtect ? 'On' : 'Off'}
        />
      )}
    </Group>
  );
}

interface StateRowProps {
  icon: IconName;
  /**
   * Lights the icon and colours the pill; the words in the pill come from `state`.
   */
  on: boolean;
  title: string;
  sub: string;
  state: string;
}

/**
 * Screen readers get the row as one element. With the timer at 24 hours it starts "Disappearing
 * messages, 24h." and goes on with the hint.
 */
function StateRow({ icon, on, title, sub, state }: StateRowProps) {
  const row = useSettingsStyles();
  const styles = useStyles();
  return (
    <View accessible aria-label={`${title}, ${state}. ${sub}`} style={row.row}>
      <Leading icon={icon} lit={on} />
      <View style={row.body}>
        <Text style={row.title}>{title}</Text>
        <Text style={row.sub}>{sub}</Text>
      </View>
      <View style={[styles.pill, on && styles.pillOn]}>
        <Text {...dense} style={[styles.pillText, on && styles.chosenText]}>
          {state}
        </Text>
      </View>
    </View>
  );
}

/**
 * The transparent border has the same width as the chosen one, so choosing a mode changes colour
 * without shifting the layout.
 */
const useStyles = makeStyles((c) => ({
  modes: { flexDirection: 'row', gap: 6, paddingHorizontal: 14, paddingBottom: 14 },
  mode: {
    flex: 1,
    minHeight: minTouch,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.sm,
    backgroundColor: c.surface2,
  },
  chosen: { borderColor: c.green, backgroundColor: c.greenSoft },
  modeText: { ...typo.captionStrong, color: c.text },
  chosenText: { color: c.onGreenSoft },
  pill: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.pill, backgroundColor: c.surface2 },
  pillOn: { backgroundColor: c.greenSoft },
  pillText: { ...typo.captionStrong, color: c.textMuted },
}));
