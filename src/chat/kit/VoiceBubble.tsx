/*
 * Shows a voice note first as a plain row with a play sign, idle bars and its length, and swaps
 * that for ActiveVoice when tapped. Only an opened note therefore mounts the player part, which
 * keeps a long chat with many notes light. When ActiveVoice calls onDone, the plain row comes
 * back, and the next tap mounts a new player.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fmtDuration } from '@/compose/chatMediaText';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { ActiveVoice } from './ActiveVoice';
import { useChatPalette } from './chatPalettes';
import { Bars } from './VoiceBars';
import { useVoiceStyles } from './voiceStyles';

interface VoiceBubbleProps {
  uri: string;
  durationMs: number;
  mine: boolean;
  /** The fill of an own bubble. */
  tint?: string;
  onLongPress?: () => void;
}

/** A voice note. Its player opens with the first tap. */
export function VoiceBubble({ uri, durationMs, mine, tint, onLongPress }: VoiceBubbleProps) {
  const styles = useVoiceStyles();
  const { mineInk, theirsInk } = useChatPalette();
  // Belongs to this bubble alone; opening one note does not close another from here.
  const [open, setOpen] = useState(false);
  const fg = mine ? mineInk : theirsInk;
  const length = fmtDuration(durationMs);
  const play = () => {
    haptic.tap();
    setOpen(true);
  };
  // The tint counts only for own bubbles and comes last, to override their usual fill. The idle
  // Bars get no onSeek, so a tap on them still reaches the row and opens the note.
  return (
    <View style={[styles.bubble, mine ? styles.mine : styles.theirs, mine && tint !== undefined && { backgroundColor: tint }]}>
      {open ? (
        <ActiveVoice mine={mine} uri={uri} durationMs={durationMs} fg={fg} onLongPress={onLongPress} onDone={() => setOpen(false)} />
      ) : (
        <Pressable role="button" aria-label={`Play voice note, ${length}`} onPress={play} onLongPress={onLongPress} style={styles.row}>
          <View style={[styles.disc, mine && styles.myDisc]}>
            <Icon name="play" weight="fill" size={18} color={fg} />
          </View>
          <Bars progress={0} fg={fg} />
          <View style={styles.end}>
            <Icon name="mic" size={14} color={fg} />
            <Text {...dense} style={[styles.small, { color: fg }]}>
              {length}
            </Text>
          </View>
        </Pressable>
      )}
    </View>
  );
}
