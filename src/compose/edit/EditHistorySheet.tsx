/*
 * Loads the earlier versions of one post and lists them in a bottom sheet. useVersions fetches
 * when the sheet appears, when postId changes and after each retry, and keeps the answer, the
 * loading flag and the error flag in one state object. The sheet draws a row for each version;
 * while there are none it shows a spinner or a line that can be pressed to load again.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text, useWindowDimensions } from 'react-native';
import { Api } from '@/core/rest/Api';
import type { PostVersion } from '@/core/rest/apiPosts';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';
import { versionLabel } from './editRules';
import { VersionRow } from './VersionRow';

interface EditHistorySheetProps {
  postId: string;
  onClose: () => void;
}

/**
 * The sheet takes 80% of the window up to this height: a window of 800 gives 640, while one of 900
 * would give 720 and is held to 680.
 */
const MAX_HEIGHT = 680;

function useVersions(postId: string) {
  // Loading starts as true, so the first render shows the spinner and not "No earlier versions."
  const [state, setState] = useState({ versions: [] as readonly PostVersion[], dropped: 0, loading: true, error: false });
  const [tries, setTries] = useState(0);
  useEffect(() => {
    // Belongs to this run of the effect alone. Once the sheet is gone, the post changes or a retry
    // starts, a late answer to the old request is dropped.
    let current = true;
    // Either outcome ends the loading. A success lays the answer's fields over the state; a
    // failure sets only the error flag and leaves the versions alone.
    const show = (change: Partial<typeof state>) => current && setState((now) => ({ ...now, loading: false, ...change }));
    Api.postEdits(postId).then(show, () => show({ error: true }));
    return () => {
      current = false;
    };
  }, [postId, tries]);
  const retry = () => {
    // The effect doesn't set the loading flag itself, so it is set here, and the old error is
    // cleared with it.
    setState((now) => ({ ...now, loading: true, error: false }));
    // The count is never shown; it changes only to make the effect run again for the same post.
    setTries((count) => count + 1);
  };
  return { ...state, retry };
}

/** What a post said before, newest first. */
export function EditHistorySheet({ postId, onClose }: EditHistorySheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const { height } = useWindowDimensions();
  const frame = useDraggedSheet(onClose);
  const { versions, dropped, loading, error, retry } = useVersions(postId);

  // Used only while the list is empty. The line without an error can be pressed as well and asks
  // the server again.
  const empty = loading ? (
    <ActivityIndicator color={textMuted} style={styles.spinner} />
  ) : (
    <Pressable role="button" onPress={retry} style={styles.retry}>
      <Text style={styles.quiet}>{error ? "Couldn't load the edit history. Tap to retry." : 'No earlier versions.'}</Text>
    </Pressable>
  );
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close edit history"
      head={
        <>
          <Text role="heading" style={styles.title}>
            Edit history
          </Text>
          <Text style={styles.hint}>Posts can be edited for 7 days after posting. Newest first.</Text>
        </>
      }
      style={{ maxHeight: Math.min(0.8 * height, MAX_HEIGHT) }}
    >
      <ScrollView contentContainerStyle={styles.versions}>
        {versions.length === 0 && empty}
        {versions.map((version, i) => (
          <VersionRow key={`${version.at}:${i}`} v={version} label={versionLabel(i, versions.length, dropped)} />
        ))}
        {dropped > 0 && (
          <Text style={styles.quiet}>
            {dropped} older {dropped === 1 ? 'version is' : 'versions are'} no longer kept (we keep the latest 10).
          </Text>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

const useStyles = makeStyles((c) => ({
  title: { ...typo.title3, marginTop: 4, paddingHorizontal: 16, color: c.text },
  hint: { ...typo.caption, paddingHorizontal: 16, paddingBottom: 12, color: c.textMuted },
  versions: { gap: 10, paddingHorizontal: 16, paddingBottom: 8 },
  spinner: { paddingVertical: 32 },
  retry: { paddingVertical: 24 },
  quiet: { ...typo.caption, textAlign: 'center', color: c.textMuted },
}));
