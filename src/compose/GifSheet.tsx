/*
 * Shows a searchable sheet with one tab for GIFs and one for stickers, and turns the pressed item
 * into the media upload that a chat sends. The tab and the search text live here and go to
 * useGifs, whose status decides between a notice, a spinner and the grid. A press on a cell closes
 * the sheet and then hands the converted item to onPick. Each new opening starts on the tab that
 * the caller asks for.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { GifItem } from '@/core/rest/apiChats';
import { Image } from '@/platform/image';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import type { ChatMediaUpload } from './chatMedia';
import { PickerSheet } from './PickerSheet';
import { SheetSearch } from './SheetSearch';
import { type GifTab, useGifs } from './useGifs';

interface GifSheetProps {
  visible: boolean;
  onClose: () => void;
  /**
   * Called after onClose, so the caller is already told to close the sheet when the pick arrives.
   */
  onPick: (pick: ChatMediaUpload) => void;
  /**
   * The tab that each opening starts on. If it changes while the sheet is open, the sheet moves to
   * the new one.
   */
  initialTab?: GifTab;
}

/**
 * The const assertion keeps the ids as literals, which lets setTab take them as a GifTab and lets
 * Icon check the names. The tabs are shown in this order.
 */
const TABS = [
  { id: 'gifs', label: 'GIFs', icon: 'gif', hint: 'Search GIPHY' },
  { id: 'stickers', label: 'Stickers', icon: 'sticker', hint: 'Search stickers' },
] as const;
/**
 * A window 800 high gives a sheet of 496. The height is fixed, so it doesn't jump between spinner,
 * notice and results.
 */
const SHARE_OF_HEIGHT = 0.62;
/**
 * The space between two pictures. Each cell pads itself by half of it, 3 on every side, so two
 * neighbours make up 6 together.
 */
const GAP = 6;
/**
 * The space from the edge of the window to the pictures. The grid pads by 9 and the cell adds its
 * 3. The 36 in renderItem is two sides and two gaps, 24 + 12, and must change with them: a window
 * 390 wide gives pictures of (390 - 36) / 3 = 118.
 */
const SIDE = 12;

/**
 * The media type comes from the tab, not from the item. An empty or missing title or still spreads
 * nothing, so meta has no such key at all instead of one that is undefined.
 */
const toPick = ({ url, width, height, title, still }: GifItem, tab: GifTab): ChatMediaUpload => ({
  mediaUrl: url,
  mediaType: tab === 'gifs' ? 'gif' : 'sticker',
  meta: { width, height, ...(title && { title }), ...(still && { still }) },
});

/** Finds a GIF or a sticker to answer with. */
export function GifSheet({ visible, onClose, onPick, initialTab = 'gifs' }: GifSheetProps) {
  const styles = useStyles();
  const { text, textMuted } = useColors();
  const window = useWindowDimensions();
  const [search, setSearch] = useState('');
  const [tab, setTab] = useState(initialTab);
  // The tab that the current opening was set up for, or null while the sheet is closed.
  const [openedAs, setOpenedAs] = useState<GifTab | null>(null);
  const opening = visible ? initialTab : null;
  // Setting state while rendering makes React render again before anything is shown, so the old
  // tab never flashes up. It runs once per change: opening turns null into 'gifs', the next render
  // finds both equal and goes on. Without the comparison it would loop.
  if (openedAs !== opening) {
    setOpenedAs(opening);
    setTab(initialTab);
  }

  const { items, status } = useGifs(visible, tab, search);
  // Reads the tab at the time of the press, which matches the items on show.
  const pick = (item: GifItem) => {
    haptic.tap();
    onClose();
    onPick(toPick(item, tab));
  };
  // The list is keyed by the tab, so a switch mounts a new one that starts at the top. With taps
  // set to "handled", a press on a cell counts at once while the keyboard is open, instead of only
  // closing it. A status other than the three named ones shows the list, and an empty result is
  // handled there.
  return (
    <PickerSheet
      visible={visible}
      onClose={onClose}
      closeLabel="Close GIF picker"
      head={
        <View style={styles.head}>
          <View role="tablist" style={styles.tabs}>
            {TABS.map(({ id, label, icon }) => (
              <Pressable
                key={id}
                role="tab"
                aria-selected={tab === id}
                hitSlop={4}
                onPress={() => {
                  haptic.tick();
                  // The search text stays, so the same word goes to useGifs with the other tab.
                  setTab(id);
                }}
                style={[styles.tab, tab === id && styles.chosen]}
              >
                <Icon name={icon} size={20} color={tab === id ? text : textMuted} />
                <Text {...dense} style={[styles.tabText, tab === id && styles.chosenText]}>
                  {label}
                </Text>
              </Pressable>
            ))}
          </View>
          <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.close}>
            <Icon name="close" size={20} weight="bold" />
          </Pressable>
        </View>
      }
      style={{ height: SHARE_OF_HEIGHT * window.height }}
    >
      <SheetSearch value={search} onChangeText={setSearch} placeholder={TABS.find(({ id }) => id === tab)!.hint} aria-label="Search GIFs" />
      {status === 'unconfigured' ? (
        <View style={styles.notice}>
          <Icon name="gif" size={40} color={textMuted} />
          <Text style={styles.noticeTitle}>GIFs are temporarily unavailable</Text>
          <Text style={styles.note}>You can still send an emoji or photo.</Text>
        </View>
      ) : status === 'error' ? (
        <Text style={styles.note}>Couldn&apos;t load GIFs. Check your connection.</Text>
      ) : status === 'loading' ? (
        <ActivityIndicator color={textMuted} style={styles.spinner} />
      ) : (
        <View style={styles.grid}>
          <RecyclingList
            key={tab}
            data={items}
            numColumns={3}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <Cell item={item} sticker={tab === 'stickers'} side={(window.width - 36) / 3} onPress={pick} />}
            keyboardShouldPersistTaps="handled"
            ListEmptyComponent={<Text style={styles.note}>No results. Try another word.</Text>}
            ListFooterComponent={<Text style={styles.credit}>Powered by GIPHY</Text>}
          />
        </View>
      )}
    </PickerSheet>
  );
}

interface CellProps {
  item: GifItem;
  sticker: boolean;
  /**
   * Width and height of the picture itself, without the padding of the cell.
   */
  side: number;
  onPress: (item: GifItem) => void;
}

/**
 * Stickers are shown whole and without a backdrop, while GIFs are cropped to fill the square. The
 * list reuses its cells, and recyclingKey keeps the picture of the previous item from showing in a
 * reused one.
 */
function Cell({ item, sticker, side, onPress }: CellProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" aria-label={item.title || 'GIF'} onPress={() => onPress(item)} style={styles.cell}>
      <Image
        source={item.preview}
        recyclingKey={item.id}
        autoplay
        cachePolicy="memory-disk"
        contentFit={sticker ? 'contain' : 'cover'}
        style={[styles.picture, !sticker && styles.filled, { width: side, height: side }]}
      />
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  tabs: { flex: 1, flexDirection: 'row', padding: 4, borderRadius: radius.md, backgroundColor: c.surface2 },
  tab: { flex: 1, minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, borderRadius: radius.sm },
  chosen: { backgroundColor: c.elevated },
  tabText: { fontFamily: F.heavy, fontSize: 14, color: c.textMuted },
  chosenText: { color: c.text },
  close: { width: minTouch, height: minTouch, borderRadius: minTouch / 2, alignItems: 'center', justifyContent: 'center', backgroundColor: c.surface2 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, padding: 24 },
  noticeTitle: { ...typo.headline, textAlign: 'center', color: c.text },
  note: { ...typo.caption, padding: 24, textAlign: 'center', color: c.textMuted },
  spinner: { paddingVertical: 40 },
  grid: { flex: 1, paddingHorizontal: SIDE - GAP / 2 },
  cell: { padding: GAP / 2 },
  picture: { borderRadius: radius.sm },
  filled: { backgroundColor: c.mediaPlaceholder },
  credit: { ...typo.caption, paddingVertical: 14, textAlign: 'center', color: c.textMuted },
}));
