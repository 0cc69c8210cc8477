import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft } from '@/art/glyphs';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ChatPrivacyChip } from '@/chat/kit/ChatPrivacyChip';
import { toChatPrivacy } from '@/core/chat/chatPrivacy';
import { dense } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch } from '@/ui/tokens';
import { ChannelIcon } from '../ChannelIcon';
import type { ChannelInfo } from '../channelRecords';
import { openManage } from '../channelScreens';
import { channelSubline } from '../channelWords';
import type { ChannelLive } from '../useLive';
import { hasCourt, startCourt } from './court';
import { MenuButton } from './MenuButton';

const ICON = 38;

interface ChannelHeaderProps {
  /** Null while it loads. */
  ch: ChannelInfo | null;
  /** Nothing can be done with it. */
  closed?: boolean;
  live: ChannelLive;
}

export function leaveChannel(): void {
  haptic.tap();
  goBack('/groups');
}

/** Which group it is, and who is there. Dark in every scheme. */
export function ChannelHeader({ ch, closed = false, live }: ChannelHeaderProps) {
  const styles = useStyles();
  const { white } = useColors();
  const { top } = useSafeAreaInsets();
  const subline = ch && channelSubline({ ...live, memberCount: ch.member_count, joined: ch.joined });
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Pressable role="button" aria-label="Back" onPress={leaveChannel} style={styles.back}>
        <IconChevronLeft size={24} color={white} />
      </Pressable>
      <View role="heading" style={styles.group}>
        {ch && (
          <>
            <Pressable
              role="button"
              aria-label={`#${ch.name}, ${subline}. Opens group info`}
              onPress={() => {
                haptic.tap();
                openManage(ch.id, 'info');
              }}
              style={({ pressed }) => [StyleSheet.absoluteFill, styles.touch, pressed && styles.pressed]}
            />
            <View {...HIDDEN_ART} style={styles.identity}>
              <ChannelIcon c={ch} size={ICON} />
              <View style={styles.words}>
                <Text {...dense} numberOfLines={1} style={styles.name}>
                  #{ch.name}
                </Text>
                <Text {...dense} numberOfLines={1} style={[styles.subline, live.typing !== null && styles.typing]}>
                  {subline}
                </Text>
              </View>
            </View>
          </>
        )}
      </View>
      <View>{ch && <ChatPrivacyChip dark channelId={ch.id} fallback={toChatPrivacy(ch)} />}</View>
      {ch && hasCourt() && (
        <Pressable role="button" aria-label="Open a Roast Court" onPress={() => void startCourt(ch)} style={styles.court}>
          <Text {...HIDDEN_ART} allowFontScaling={false} style={styles.scales}>
            ⚖️
          </Text>
        </Pressable>
      )}
      {!closed && <MenuButton ch={ch} />}
    </View>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 4,
    borderBottomWidth: scheme === 'light' ? 0 : 1,
    borderColor: c.divider,
    backgroundColor: scheme === 'night' ? c.surface : c.ink,
  },
  back: { width: minTouch - 4, height: minTouch + 10, alignItems: 'center', justifyContent: 'center' },
  group: { flex: 1, minWidth: 0, minHeight: minTouch + 10, justifyContent: 'center' },
  touch: { borderRadius: 14 },
  pressed: { backgroundColor: 'rgba(255,255,255,0.12)' },
  identity: { flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0 },
  court: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  scales: { fontSize: 22 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.white },
  subline: { fontFamily: F.medium, fontSize: 13, lineHeight: 17, color: 'rgba(255,255,255,0.74)' },
  typing: { fontFamily: F.bold, color: c.white },
}));
