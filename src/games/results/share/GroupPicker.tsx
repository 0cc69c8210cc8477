/*
 * Lets the player pick one group chat and post the card there. The joined channels are loaded and
 * reduced to id, title and subtitle; a tap on a row only marks it, and nothing is posted before
 * the button hands the marked id to onPost. The parent does the posting and reports it through
 * busy.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Mascot } from '@/art/mascot/Mascot';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { Button3D } from '@/ui/Button3D';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { PaneHead } from './PaneHead';

interface ShareGroup {
  id: string;
  title: string;
  sub?: string;
}

const GREEN = '#8EE35A';
/**
 * Typed as plain strings so that includes accepts whatever type a channel has.
 */
const TYPES: readonly string[] = ['chat', 'meme', 'game'];

async function loadGroups(): Promise<ShareGroup[]> {
  const { channels } = await Api.channels();
  // Channels the player hasn't joined, or of another type, are left out. An empty community name
  // becomes undefined, since the row renders sub only if truthy and an empty string would
  // otherwise end up outside a Text.
  return channels
    .filter(({ joined, type }) => joined && TYPES.includes(type))
    .map(({ id, name, community_name }) => ({ id, title: `#${name}`, sub: community_name || undefined }));
}

interface GroupPickerProps {
  busy: boolean;
  onPost: (channelId: string) => void;
  onBack: () => void;
}

export function GroupPicker({ busy, onPost, onBack }: GroupPickerProps) {
  // Missing groups mean waiting while error is null and failure once it is set; an empty array is
  // a finished load with nothing to pick.
  const { data: groups, error } = useLoad('share:groups', loadGroups);
  // Null until the first tap, which keeps the button disabled, also while loading or after a
  // failure.
  const [chosen, setChosen] = useState<string | null>(null);

  return (
    <View style={styles.pane}>
      <PaneHead title="Pick a group" onBack={onBack} />
      {!groups && (error === null ? <ThinkingDots color={GREEN} style={styles.wait} /> : <Text style={styles.line}>{error}</Text>)}
      {groups?.length === 0 && (
        <View style={styles.none}>
          <Mascot rasa="adbhuta" size={100} />
          <Text style={styles.line}>You haven't joined any group chats yet</Text>
        </View>
      )}
      {!!groups?.length && (
        <ScrollView style={styles.scroll}>
          {groups.map(({ id, title, sub }) => (
            <Pressable
              key={id}
              role="radio"
              aria-checked={id === chosen}
              accessibilityLabel={title}
              onPress={() => {
                haptic.tick();
                // Replaces the earlier choice; tapping the same row again doesn't clear it, as
                // usual for radio buttons.
                setChosen(id);
              }}
              style={styles.row}
            >
              <View style={styles.words}>
                <Text numberOfLines={1} style={styles.title}>
                  {title}
                </Text>
                {sub && (
                  <Text numberOfLines={1} style={styles.sub}>
                    {sub}
                  </Text>
                )}
              </View>
              {id === chosen && <Icon name="check-circle" size={24} color={GREEN} weight="fill" />}
            </Pressable>
          ))}
        </ScrollView>
      )}
      <Button3D label="Post" disabled={chosen === null} loading={busy} onPress={() => chosen && onPost(chosen)} />
    </View>
  );
}

/**
 * Only the list scrolls, at most 380 high, so the button stays in reach below it.
 */
const styles = StyleSheet.create({
  pane: { gap: 10, flexShrink: 1 },
  wait: { paddingVertical: 40 },
  none: { alignItems: 'center' },
  line: { paddingVertical: 16, fontFamily: F.semi, fontSize: 14, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  scroll: { maxHeight: 380 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 15.5, color: C.white },
  sub: { fontFamily: F.semi, fontSize: 13, color: 'rgba(255,255,255,0.62)' },
});
