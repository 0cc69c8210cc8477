import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Api } from '@/core/rest/Api';
import type { PostVersion } from '@/core/rest/apiPosts';
import { useSlidingSheet } from '@/feed/useSlidingSheet';
import { OverlayModal } from '@/ui/layers/overlay';
import { SheetGrabber } from '@/ui/layers/SheetGrabber';
import { makeStyles, useColors } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';
import { versionLabel } from './editRules';
import { VersionRow } from './VersionRow';

interface EditHistorySheetProps {
  postId: string;
  onClose: () => void;
}

const MAX_HEIGHT = 680;

function useVersions(postId: string) {
  const [state, setState] = useState({ versions: [] as readonly PostVersion[], dropped: 0, loading: true, error: false });
  const [tries, setTries] = useState(0);
  useEffect(() => {
    let current = true;
    const show = (change: Partial<typeof state>) => current && setState((now) => ({ ...now, loading: false, ...change }));
    Api.postEdits(postId).then(show, () => show({ error: true }));
    return () => {
      current = false;
    };
  }, [postId, tries]);
  const retry = () => {
    setState((now) => ({ ...now, loading: true, error: false }));
    setTries((count) => count + 1);
  };
  return { ...state, retry };
}

/** What a post said before, newest first. */
export function EditHistorySheet({ postId, onClose }: EditHistorySheetProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { shown, close } = useSlidingSheet(onClose);
  const { versions, dropped, loading, error, retry } = useVersions(postId);

  const dimming = useAnimatedStyle(() => ({ opacity: shown.get() }));
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - shown.get()) * window.height }] }));
  const empty = loading ? (
    <ActivityIndicator color={textMuted} style={styles.spinner} />
  ) : (
    <Pressable role="button" onPress={retry} style={styles.retry}>
      <Text style={styles.quiet}>{error ? "Couldn't load the edit history. Tap to retry." : 'No earlier versions.'}</Text>
    </Pressable>
  );
  return (
    <OverlayModal transparent onRequestClose={() => close()}>
      <View accessibilityViewIsModal aria-modal style={styles.fill}>
        <Animated.View style={[styles.dim, dimming]}>
          <Pressable role="button" aria-label="Close edit history" onPress={() => close()} style={styles.fill} />
        </Animated.View>
        <Animated.View style={[styles.sheet, { maxHeight: Math.min(0.8 * window.height, MAX_HEIGHT), paddingBottom: bottom + 8 }, rising]}>
          <SheetGrabber />
          <Text role="heading" style={styles.title}>
            Edit history
          </Text>
          <Text style={styles.hint}>Posts can be edited for 7 days after posting. Newest first.</Text>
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
        </Animated.View>
      </View>
    </OverlayModal>
  );
}

const useStyles = makeStyles((c) => ({
  fill: { flex: 1 },
  dim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: c.elevated,
    overflow: 'hidden',
  },
  title: { ...typo.title3, marginTop: 4, paddingHorizontal: 16, color: c.text },
  hint: { ...typo.caption, paddingHorizontal: 16, paddingBottom: 12, color: c.textMuted },
  versions: { gap: 10, paddingHorizontal: 16, paddingBottom: 8 },
  spinner: { paddingVertical: 32 },
  retry: { paddingVertical: 24 },
  quiet: { ...typo.caption, textAlign: 'center', color: c.textMuted },
}));
