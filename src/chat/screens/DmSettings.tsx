/*
 * Shows the settings of one chat: disappearing messages, screenshot protection, search, blocking
 * and reporting. `DmSettings` reads the route and `ThreadSettings` does the work, joining two
 * sources: the privacy values already stored on the phone's side and the `info` that
 * `useThreadPrivacy` loads. The stored values decide what is displayed, while `info` decides
 * whether it may be changed. Changes go out through `change`, and the controls are locked while
 * one is being saved.
 */
import { useLocalSearchParams } from 'expo-router';
import { Pressable, Text, View } from 'react-native';
import { VerifiedBadge } from '@/art/VerifiedBadge';
import { invalidate } from '@/core/cache/responseCache';
import { CHANGE_NOTE, disappearHint, PROTECT_COPY, useChatPrivacy } from '@/core/chat/chatPrivacy';
import { DISAPPEAR_MODES } from '@/core/chat/disappearing';
import { sameScreen } from '@/nav/sameScreen';
import { SettingsPage } from '@/nav/SettingsPage';
import { openProfile } from '@/profile/openProfile';
import { blockPerson, reportPerson } from '@/profile/other/profileMenu';
import { Divider } from '@/settings/Divider';
import { NavRow } from '@/settings/NavRow';
import { Group } from '@/ui/Group';
import { ToggleRow } from '@/settings/ToggleRow';
import { Avatar } from '@/ui/Avatar';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { postType, typo } from '@/ui/tokens';
import { leaveChat, searchInChat } from './chatScreens';
import { ModeRow } from './ModeRow';
import { useThreadPrivacy } from './useThreadPrivacy';

const REPORT_REASONS = ['Harassment or bullying', 'Spam or scam', 'Nudity or sexual content', 'Hate speech', 'Someone else'];

function block(id: string, username: string): void {
  // Taken before the block starts, since the person may move to another screen in the meantime.
  const stillHere = sameScreen();
  void blockPerson({ id, username }, () => {
    // The cached inbox is dropped wherever the person is by now, as it may still list the blocked
    // chat. Leaving depends on the check, or it would close some other screen.
    invalidate('dm:inbox');
    if (stillHere()) leaveChat();
  });
}

/** What two people have agreed on for their chat, and the ways out of it. */
export function DmSettings() {
  const { id, name } = useLocalSearchParams<{ id: string; name?: string }>();
  // Lower case as in the chat itself, so both screens use the same id for the stored privacy and
  // the draft of one person's thread.
  const peerId = id.toLowerCase();
  // The key gives each person a fresh state, so one chat's loaded info or error is not shown for
  // another.
  return <ThreadSettings key={peerId} peerId={peerId} routeName={name} />;
}

function ThreadSettings({ peerId, routeName }: { peerId: string; routeName?: string }) {
  const styles = useStyles();
  const settings = useSettingsStyles();
  const stored = useChatPrivacy('dm', peerId);
  const { info, error, saving, load, change } = useThreadPrivacy(peerId);

  // Kept apart from `shownName`: it may be undefined, and then blocking and reporting are left
  // out, so "friend" can't be taken for an account's name.
  const username = info?.peer?.username ?? routeName;
  const shownName = username ?? 'friend';
  // Stored values win over loaded ones, and both settings come from the same source. If `info`
  // says protection is off but the stored entry says on, the switch shows on. With neither, both
  // count as off.
  const { disappear: mode, screenshotProtect } = stored ?? info ?? { disappear: 'off' as const, screenshotProtect: false };
  // Missing `info` gives undefined, not true, so nothing can be changed before it has loaded. A
  // running save locks the controls as well, which keeps two changes from overlapping.
  const editable = info?.canChange === true && !saving;
  const note = info && infoNote(info);

  // The placeholders give way as soon as there is info or an error. After a failed first load the
  // modes are therefore listed but disabled, with the retry above them. Pressing the mode already
  // chosen sends nothing.
  return (
    <SettingsPage title="Chat settings" subtitle={`@${shownName}`}>
      <Group>
        <Pressable
          role="link"
          aria-label={`Open @${shownName}'s profile`}
          onPress={() => openProfile(username)}
          style={({ pressed }) => [styles.peer, pressed && settings.pressed]}
        >
          <Avatar seed={shownName} url={info?.peer?.avatarUrl} size={56} />
          <View style={styles.words}>
            <View style={styles.line}>
              <Text numberOfLines={1} style={styles.name}>
                @{shownName}
              </Text>
              {info?.peer?.verified && <VerifiedBadge size={16} />}
            </View>
            <Text style={styles.link}>View profile</Text>
          </View>
        </Pressable>
      </Group>

      {error !== null && (
        <Pressable role="button" onPress={load}>
          <Text style={[settings.noteBox, settings.noteErr]}>{error} · Tap to retry</Text>
        </Pressable>
      )}
      {note && <Text style={[settings.noteBox, settings.noteInfo]}>{note}</Text>}

      <Group title="DISAPPEARING MESSAGES" delay={30} note={`${disappearHint(mode, 'dm')} ${CHANGE_NOTE}`}>
        {info || error !== null ? (
          <View role="radiogroup" aria-label="Disappearing messages">
            {DISAPPEAR_MODES.map((option, i) => (
              <View key={option}>
                {i > 0 && <Divider />}
                <ModeRow
                  mode={option}
                  selected={option === mode}
                  disabled={!editable}
                  onPress={() => option !== mode && void change({ disappear: option })}
                />
              </View>
            ))}
          </View>
        ) : (
          <View style={settings.pad}>
            {[0, 1, 2].map((i) => (
              <Skeleton key={i} w="70%" h={22} r={8} />
            ))}
          </View>
        )}
      </Group>

      <Group title="SCREENSHOT PROTECTION" delay={60} note={PROTECT_COPY}>
        <ToggleRow
          icon="lock"
          title="Screenshot protection"
          sub={screenshotProtect ? 'On for both phones' : 'Off'}
          value={screenshotProtect}
          disabled={!editable}
          onChange={(on) => void change({ screenshotProtect: on })}
        />
      </Group>

      <Group title="CHAT" delay={90}>
        <NavRow icon="search" title="Search in chat" value="Find any message" onPress={() => searchInChat(peerId, username)} />
      </Group>

      {username && (
        <Group title="PRIVACY & SAFETY" delay={120}>
          <NavRow danger icon="eye-off" title={`Block @${username}`} onPress={() => block(peerId, username)} />
          <Divider />
          <NavRow danger icon="shield" title={`Report @${username}`} onPress={() => reportPerson(username, REPORT_REASONS)} />
        </Group>
      )}
    </SettingsPage>
  );
}

/**
 * Gives the most basic obstacle first: a block hides the other two reasons, and a missing feature
 * hides the one about friendship. With `blocked` false, `available` true and `canChange` false,
 * the friends line is shown; null means there is nothing to explain.
 */
function infoNote({ blocked, available, canChange }: { blocked: boolean; available: boolean; canChange: boolean }): string | null {
  if (blocked) return "You can't change settings in this chat.";
  if (!available) return 'Disappearing messages are rolling out. Check back soon.';
  return canChange ? null : 'You can change these once you are both friends.';
}

/**
 * The name shrinks before the badge does, so a long username is cut off and the badge stays
 * visible.
 */
const useStyles = makeStyles((c) => ({
  peer: { minHeight: 84, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...postType.name, flexShrink: 1, fontSize: 17, lineHeight: 22, color: c.text },
  link: { ...typo.captionStrong, color: c.link },
}));
