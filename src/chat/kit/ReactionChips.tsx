/*
 * Draws the reactions to a message as a wrapping row of small buttons that overlaps the bubble
 * above it. mascotChips turns the raw reactions into chips, of which a limited number are drawn
 * and the rest are summed up in a "+n" button. Pressing a chip reports the wanted reaction through
 * onToggle and keeps no state here, so the row changes only when the parent passes new reactions.
 * Each chip also plays a short pop when its count or the user's own part in it changes.
 */
import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import type { MessageReaction } from '@/core/records/message';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { ChatReactionGlyph } from './ChatReactionGlyph';
import { mascotChips, type ReactionChip, reactionLabel } from './mascotReactions';

/**
 * With five chips or fewer all are drawn. Seven give five chips and a "+2" button, which can be
 * pressed only if onShowAll was passed.
 */
const SHOWN = 5;
const HOLD_MS = 300;
const growing = { duration: 90, ...knowsCalm };
const settling = { damping: 10, stiffness: 320, mass: 1, ...knowsCalm };

interface ReactionChipsProps {
  reactions?: readonly MessageReaction[];
  me?: string | null;
  /** Under the user's own bubble. */
  mine: boolean;
  /** Null takes the user's reaction back. */
  onToggle: (emoji: string | null) => void;
  onShowAll?: () => void;
}

/** The reactions to a message, hanging on its bubble. */
export function ReactionChips({ reactions, me, mine, onToggle, onShowAll }: ReactionChipsProps) {
  const styles = useStyles();
  // An empty list must draw nothing at all: the row has a negative top margin and would still
  // shift the layout below the bubble.
  const chips = mascotChips(reactions, me);
  if (chips.length === 0) return null;
  return (
    <View style={[styles.row, mine ? styles.trailing : styles.leading]}>
      {chips.slice(0, SHOWN).map((chip) => (
        <Chip key={chip.id} chip={chip} onToggle={onToggle} onShowAll={onShowAll} />
      ))}
      {chips.length > SHOWN && (
        <Pressable role="button" aria-label="See all reactions" disabled={!onShowAll} hitSlop={SLOP} onPress={onShowAll} style={styles.chip}>
          <Text {...dense} style={styles.count}>{`+${chips.length - SHOWN}`}</Text>
        </Pressable>
      )}
    </View>
  );
}

interface ChipProps {
  chip: ReactionChip;
  onToggle: (emoji: string | null) => void;
  onShowAll?: () => void;
}

function Chip({ chip: { sendKey, n, mine }, onToggle, onShowAll }: ChipProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Lives on the UI thread, so the pop runs without rendering the chip again.
  const scale = useSharedValue(1);
  useEffect(() => {
    // Grows from 1 to 1.2 in 90 ms, then springs back to 1. The effect also runs on mount, so a
    // new chip pops as it appears. n and mine are listed as dependencies only to start it again;
    // the body does not read them.
    if (!calm) scale.set(withSequence(withTiming(1.2, growing), withSpring(1, settling)));
  }, [scale, calm, n, mine]);
  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // Stays undefined without onShowAll, so the long press and its accessibility hint vanish
  // together and a screen reader is not promised something that does nothing.
  const showAll = onShowAll && (() => {
    haptic.thud();
    onShowAll();
  });
  return (
    <Animated.View style={popping}>
      <Pressable
        role="button"
        aria-label={`${reactionLabel(sendKey)} ${n}${mine ? ', yours. Double tap to remove' : '. Double tap to react the same'}`}
        accessibilityHint={showAll && 'Long press to see who reacted'}
        hitSlop={SLOP}
        delayLongPress={HOLD_MS}
        onLongPress={showAll}
        onPress={() => {
          haptic.tick();
          // Null takes back the user's own reaction; otherwise the chip's own key is sent, which
          // adds the user to that same reaction.
          onToggle(mine ? null : sendKey);
        }}
        style={[styles.chip, mine && styles.own]}
      >
        <ChatReactionGlyph k={sendKey} size={18} />
        {n > 1 && (
          <Text {...dense} style={[styles.count, mine && styles.ownCount]}>
            {n}
          </Text>
        )}
      </Pressable>
    </Animated.View>
  );
}

/**
 * Brings the smallest chip, 36 by 28, to a touch area of 44 by 44: 4 + 36 + 4 across and 6 + 28 +
 * 10 down.
 */
const SLOP = { top: 6, bottom: 10, left: 4, right: 4 };

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: -7, zIndex: 1 },
  leading: { marginLeft: 8 },
  trailing: { justifyContent: 'flex-end', marginRight: 8 },
  chip: {
    minWidth: 36,
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 7,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  own: { borderColor: c.green, backgroundColor: c.greenSoft },
  count: { fontFamily: F.heavy, fontSize: 13, color: c.textMuted },
  ownCount: { color: c.onGreenSoft },
}));
