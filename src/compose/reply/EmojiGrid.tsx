/*
 * Shows a row of category tabs above a scrolling grid and hands each pressed emoji to its owner
 * through onPick. The tabs are put together once per mount, from the recent emoji and the fixed
 * categories, and the chosen tab decides what the grid lists. Nothing is recorded here: the
 * owner's handler inserts the emoji and remembers it.
 */
import { useState } from 'react';
import { FlatList, Pressable, Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { keepsFocus } from '@/ui/keepsFocus';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { EMOJI_CATEGORIES } from './emoji';
import { recentEmoji } from './replyText';

/**
 * Cell width and first render both follow from this: 100 / 8 makes cells 12.5% wide, and 48 / 8
 * draws six rows at first.
 */
const COLUMNS = 8;

/** Every emoji on offer, those used lately first. */
export function EmojiGrid({ onPick }: { onPick: (emoji: string) => void }) {
  const styles = useStyles();
  // Held still, so that no emoji moves away from under a second tap.
  const [tabs] = useState(() => {
    // Read at mount only, so an emoji picked now joins the recent tab when the grid is next
    // opened.
    const recent = recentEmoji();
    return recent.length ? [{ key: 'recent', label: 'Recent', emoji: recent }, ...EMOJI_CATEGORIES] : EMOJI_CATEGORIES;
  });
  // The state holds the tab object itself and is compared by identity, which works because the
  // tabs are not rebuilt while mounted. The first tab is the recent one, or Smileys when nothing
  // has been used yet.
  const [shown, setShown] = useState(tabs[0]!);
  return (
    <View {...keepsFocus}>
      <HRail style={styles.tabs}>
        {tabs.map((tab) => (
          <Pressable
            key={tab.key}
            role="tab"
            aria-selected={tab === shown}
            onPress={() => {
              haptic.tick();
              // The list is keyed by the tab, so a new tab mounts a new list that starts at its
              // top.
              setShown(tab);
            }}
            style={[styles.tab, tab === shown && styles.chosen]}
          >
            <Text {...dense} style={[styles.label, tab === shown && styles.chosenLabel]}>
              {tab.label}
            </Text>
          </Pressable>
        ))}
      </HRail>
      <FlatList
        key={shown.key}
        data={shown.emoji}
        numColumns={COLUMNS}
        keyExtractor={(emoji) => emoji}
        initialNumToRender={48 / COLUMNS}
        keyboardShouldPersistTaps="always"
        style={styles.grid}
        renderItem={({ item }) => (
          <Pressable role="button" aria-label={`Insert ${item}`} onPress={() => onPick(item)} style={({ pressed }) => [styles.cell, pressed && styles.pressed]}>
            <Text allowFontScaling={false} style={styles.emoji}>
              {item}
            </Text>
          </Pressable>
        )}
      />
    </View>
  );
}

/**
 * A height of 200 over cells of 42 shows a little under five rows at once.
 */
const useStyles = makeStyles((c) => ({
  tabs: { gap: 4, paddingVertical: 4 },
  tab: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill },
  chosen: { backgroundColor: c.greenSoft },
  label: { fontFamily: F.heavy, fontSize: 13, color: c.textMuted },
  chosenLabel: { color: c.onGreenSoft },
  grid: { height: 200 },
  cell: { width: `${100 / COLUMNS}%`, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: radius.xs },
  pressed: { backgroundColor: c.pressed },
  emoji: { fontSize: 25, lineHeight: 32 },
}));
