/*
 * Lays out the tray as a rail of tiles, the crop chips and the video editor. Drafts come from the
 * store of uploads, while the open editor and the reworked keys come from the tray's own store.
 * Presses go back to the tray by the draft's key, not by its position, so they hit the right draft
 * after another one is removed.
 */
import { View } from 'react-native';
import { useStore } from 'zustand';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { CropChips } from './CropChips';
import { MediaTile } from './MediaTile';
import type { MediaTray } from './mediaTray';
import { VideoTrimEditor } from './VideoTrimEditor';

/** The photos or the video of a new post; nothing while there are none. */
export function MediaTrayView({ tray }: { tray: MediaTray }) {
  const styles = useStyles();
  const items = useStore(tray.uploads.store, (state) => state.items);
  const editing = useStore(tray.store, (state) => state.editing);
  const reworked = useStore(tray.store, (state) => state.reworked);
  // Has to stay below the hooks, which React needs in the same order at each render.
  if (!items.length) return null;
  // `onCancel` is wrapped so that no argument from the modal can reach `finishEdit`, where a
  // missing result is what means cancelled.
  return (
    <View style={styles.tray}>
      <HRail style={styles.tiles} outerStyle={styles.edge}>
        {items.map((draft, i) => (
          <MediaTile
            key={draft.key}
            draft={draft}
            name={draft.type === 'video' ? 'video' : `photo ${i + 1}`}
            reworked={reworked.includes(draft.key)}
            onRemove={() => tray.remove(draft.key)}
            onRetry={() => tray.retry(draft.key)}
            onEdit={draft.type === 'video' ? () => tray.edit(draft.key) : undefined}
          />
        ))}
      </HRail>
      <CropChips tray={tray} />
      <VideoTrimEditor
        visible={editing !== null}
        draft={items.find(({ key }) => key === editing)}
        onCancel={() => tray.finishEdit()}
        onDone={tray.finishEdit}
      />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  tray: { gap: 6 },
  edge: { marginHorizontal: -16 },
  tiles: { gap: 8, paddingHorizontal: 16 },
}));
