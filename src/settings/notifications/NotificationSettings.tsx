/*
 * Shows the push preferences as switches and time chips, and sends each tap to the preferences
 * store. The screen keeps no copy of its own: a change goes to `changePushPrefs`, which updates
 * the store at once, and the new values come back through `usePushPrefs`. Opening the screen and
 * returning to it both read the preferences again. The note under the categories is where the
 * store reports a failed load or save.
 */
import { Fragment, useEffect } from 'react';
import { Text } from 'react-native';
import type { IconName } from '@/art/Icon';
import { QUIET_CHOICES, WAKE_CHOICES } from '@/core/push/pushRules';
import { SettingsPage } from '@/nav/SettingsPage';
import { useNavContent } from '@/nav/useNavContent';
import { Group } from '@/ui/Group';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useReturn } from '@/ui/useReturn';
import { ChoiceChips } from '../ChoiceChips';
import { Divider } from '../Divider';
import { PUSH_CATEGORIES, PUSH_CATEGORY_META, type PushCategory } from '../push/pushCategories';
import { ToggleRow } from '../ToggleRow';
import { WhatsAppOptIn } from '../whatsapp/WhatsAppOptIn';
import { PhoneNotices } from './PhoneNotices';
import { changePushPrefs, openPushPrefs, usePushPrefs } from './pushPrefsStore';

/**
 * Typed as a full Record, so a category added to `PushCategory` doesn't compile until it has an
 * icon here.
 */
const ICONS: Record<PushCategory, IconName> = {
  dm: 'chat',
  call: 'phone',
  social: 'heart',
  friend: 'user',
  match: 'flame',
  invite: 'game',
  couples: 'calendar-heart',
  buzz: 'flame',
  drops: 'gift',
  announce: 'sparkles',
};

interface TimeChipsProps {
  label: string;
  choices: typeof QUIET_CHOICES;
  /**
   * The stored time, matched against the `min` of the choices.
   */
  minute: number;
  onChange: (minute: number) => void;
}

/**
 * Translates between the stored minute and the chip ids, in both directions. The id handed back
 * comes from the same `choices`, so its lookup finds an entry.
 */
function TimeChips({ label, choices, minute, onChange }: TimeChipsProps) {
  // A stored minute that no choice has falls back to the first chip. This changes the display
  // alone: if 1275 is stored and isn't offered, it stays stored until a chip is tapped. `choices`
  // must not be empty.
  const chosen = choices.find(({ min }) => min === minute) ?? choices[0]!;
  return (
    <ChoiceChips
      label={label}
      options={choices}
      value={chosen.id}
      onChange={(id) => onChange(choices.find((choice) => choice.id === id)!.min)}
    />
  );
}

export function NotificationSettings() {
  useNavContent('settings-notifications', true, true);
  const styles = useSettingsStyles();
  const { prefs, note } = usePushPrefs();
  // May overlap with the call below; the store lets both wait for one running read.
  useEffect(() => void openPushPrefs(), []);
  useReturn(() => void openPushPrefs());
  // Handlers pass on just the field that changed, such as `{ cats: { dm: false } }`, and the store
  // merges it into the rest. Turning quiet hours off therefore hides the two times without losing
  // them.
  return (
    <SettingsPage title="Notifications" subtitle="Pick what buzzes. We stay quiet at night.">
      <PhoneNotices />
      <Group
        title="WHAT TO SEND"
        delay={30}
        note={
          note && (
            <Text aria-live="polite" style={styles.note}>
              {note}
            </Text>
          )
        }
      >
        {PUSH_CATEGORIES.map((category, i) => (
          <Fragment key={category}>
            {i > 0 && <Divider />}
            <ToggleRow
              icon={ICONS[category]}
              title={PUSH_CATEGORY_META[category].label}
              sub={PUSH_CATEGORY_META[category].sub}
              value={prefs.cats[category]}
              onChange={(on) => void changePushPrefs({ cats: { [category]: on } })}
            />
          </Fragment>
        ))}
      </Group>
      <WhatsAppOptIn />
      <Group title="QUIET HOURS" delay={60} note="Calls and DMs from friends still come through. Everything else waits till morning.">
        <ToggleRow
          icon="moon"
          title="Quiet hours"
          sub="Hold non-urgent notifications overnight"
          value={prefs.quietOn}
          onChange={(quietOn) => void changePushPrefs({ quietOn })}
        />
        {prefs.quietOn && (
          <>
            <Divider />
            <TimeChips
              label="From"
              choices={QUIET_CHOICES}
              minute={prefs.quietStart}
              onChange={(quietStart) => void changePushPrefs({ quietStart })}
            />
            <TimeChips
              label="Until"
              choices={WAKE_CHOICES}
              minute={prefs.quietEnd}
              onChange={(quietEnd) => void changePushPrefs({ quietEnd })}
            />
          </>
        )}
      </Group>
    </SettingsPage>
  );
}
