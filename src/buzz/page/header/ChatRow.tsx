/*
 * Draws a tappable card that leads to the group chat linked to a page. The channel comes in whole
 * as a prop: its name fills the spoken label and the second line, its id goes to the preparation
 * on touch-down, and its path to the navigation on press. Touch-down comes before the press
 * completes, so the preparation has a head start on the push.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { prepareChannel } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';
import { channelPath, isVoice, type LinkedChannel } from '../linkedChannel';

/** Leads into the group that belongs to a page. */
export const ChatRow = memo(function ChatRow({ ch }: { ch: LinkedChannel }) {
  // The memo around this component compares `ch` by reference, so a new channel object with equal
  // fields still renders again.
  const styles = useStyles();
  return (
    <PressScale
      aria-label={`Join the group chat ${ch.name}`}
      onPressIn={() => prepareChannel(ch.id, isVoice(ch))}
      onPress={() => pushOnce(channelPath(ch) as Href)}
      style={styles.row}
    >
      <View style={styles.tile}>
        <BuzzIcon name="chat" size={22} color={ORANGE} />
      </View>
      <View style={styles.words}>
        <Text {...fitOne(0.85, 1.3)} style={styles.title}>
          Join the chat
        </Text>
        <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.name}>
          #{ch.name} · the group for this
        </Text>
      </View>
      <Text maxFontSizeMultiplier={1} style={styles.more}>
        ›
      </Text>
    </PressScale>
  );
});

/**
 * Appending 1F to ORANGE works as an alpha only while that colour is a six-digit hex string: 0x1F
 * is 31, and 31 / 255 is about 12% opacity.
 */
const useStyles = makeStyles((c, scheme) => ({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: buzzWarm(scheme, c).line,
    backgroundColor: c.surface,
  },
  tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: `${ORANGE}1F` },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  name: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  more: { fontFamily: F.heavy, fontSize: 22, color: c.textMuted },
}));
