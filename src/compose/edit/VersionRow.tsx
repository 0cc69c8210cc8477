/*
 * Draws one entry of the edit history: its label, its age and date, its text and a few small
 * pictures. A video is shown by its thumb when it has one, and the current version stands out by
 * its colours.
 */
import { Text, View } from 'react-native';
import type { PostVersion } from '@/core/rest/apiPosts';
import { Image } from '@/platform/image';
import { timeAgo } from '@/ui/format';
import { makeStyles } from '@/ui/theme';
import { postType, radius, typo } from '@/ui/tokens';

/**
 * More media than this are only counted: seven give five pictures and "+2".
 */
const THUMBS = 5;
/**
 * No time zone is set, so the time is shown in the phone's own.
 */
const DATE = { day: 'numeric', month: 'short', year: 'numeric', hour: '2-digit', minute: '2-digit' } as const;

function dateText(at: string): string {
  const time = new Date(at);
  // A time that can't be parsed gives an empty text; toLocaleString would otherwise put "Invalid
  // Date" into the row and its spoken label.
  return Number.isNaN(time.getTime()) ? '' : time.toLocaleString('en-IN', DATE);
}

/** One version of a post. */
export function VersionRow({ v, label }: { v: PostVersion; label: string }) {
  const styles = useStyles();
  const { content, media, at, current } = v;
  const date = dateText(at);
  // The row is a single element for a screen reader, so its label has to carry the name, date and
  // words together.
  return (
    <View accessible aria-label={`${label}, ${date}. ${content || 'No text'}`} style={[styles.row, current && styles.current]}>
      <View style={styles.head}>
        <Text style={[styles.label, current && styles.currentLabel]}>{label}</Text>
        <Text style={styles.time}>
          {timeAgo(at)} · {date}
        </Text>
      </View>
      <Text style={content ? styles.text : styles.none}>{content || 'No text'}</Text>
      {media.length > 0 && (
        <View style={styles.media}>
          {media.slice(0, THUMBS).map((item) => (
            <Image key={item.url} source={(item.type === 'video' && item.thumb) || item.url} contentFit="cover" style={styles.thumb} />
          ))}
          {media.length > THUMBS && <Text style={styles.label}>+{media.length - THUMBS}</Text>}
        </View>
      )}
    </View>
  );
}

/**
 * Rows have a transparent border of the same width as the current one's, so marking a version
 * changes only colours and not the layout.
 */
const useStyles = makeStyles((c) => ({
  row: { gap: 6, padding: 12, borderRadius: radius.md, borderWidth: 1.5, borderColor: 'transparent', backgroundColor: c.surface2 },
  current: { borderColor: c.green, backgroundColor: c.greenSoft },
  head: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  label: { ...typo.captionStrong, color: c.textMuted },
  currentLabel: { color: c.onGreenSoft },
  time: { ...typo.caption, color: c.textMuted },
  text: { ...postType.body, color: c.text },
  none: { ...postType.body, fontStyle: 'italic', color: c.textMuted },
  media: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  thumb: { width: 48, height: 48, borderRadius: radius.xs, backgroundColor: c.mediaPlaceholder },
}));
