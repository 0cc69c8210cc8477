/*
 * Lays out the page for chat sounds and video autoplay, with a way on to the privacy page. Two
 * groups are conditional: chat sounds appear if that area has plugged itself into areaSettings,
 * and the privacy row if its route is a known screen. Plugged areas are read during render and not
 * subscribed to, so plugging one in causes no redraw by itself.
 */
import { hasScreen } from '@/nav/knownScreens';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { Group } from '@/ui/Group';
import { AUTOPLAY_MODES, usePrefs } from '@/ui/prefs';
import { areaSettings } from '../areaSettings';
import { ChoiceChips } from '../ChoiceChips';
import { NavRow } from '../NavRow';
import { ToggleRow } from '../ToggleRow';

/**
 * Serves both the check and the push, so the row cannot lead to another route than the one that
 * was checked.
 */
const PRIVACY = '/settings/privacy';

export function ChatSettings() {
  const { chatSounds, setChatSounds, autoplay, setAutoplay } = usePrefs();
  return (
    <SettingsPage title="Chats & media" subtitle="Message sounds and video autoplay">
      {areaSettings().chatSounds && (
        <Group title="CHATS">
          <ToggleRow
            icon="chat"
            title="Chat sounds"
            sub="Quiet feedback when sending or receiving messages"
            value={chatSounds}
            onChange={setChatSounds}
          />
        </Group>
      )}
      <Group title="MEDIA" delay={30} note="Wi-Fi only saves your mobile data. Videos always play when you tap them.">
        <ChoiceChips label="Autoplay videos" options={AUTOPLAY_MODES} value={autoplay} onChange={setAutoplay} />
      </Group>
      {hasScreen(PRIVACY) && (
        <Group title="PRIVACY" delay={60}>
          <NavRow icon="eye" title="Last seen" value="Managed in Privacy" onPress={() => pushOnce(PRIVACY)} />
        </Group>
      )}
    </SettingsPage>
  );
}
