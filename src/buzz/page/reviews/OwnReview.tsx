/*
 * Shows the user's own review in a card with buttons to edit or delete it. Editing is left to the
 * parent through onEdit. Deleting is done here: the user confirms, the server is asked, and only
 * after it succeeds does onDeleted let the parent reload.
 */
import { Text, View } from 'react-native';
import { haptic } from '@/ui/touch/haptic';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { sfx } from '@/ui/sound/sfx';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F, minTouch, radius } from '@/ui/tokens';
import { ReviewBody, type ReviewLook } from './ReviewBody';
import { type BuzzReview, ReviewsApi } from './ReviewsApi';

/**
 * The fields of ReviewLook are collected by the rest parameter and passed on to ReviewBody
 * untouched.
 */
interface OwnReviewProps extends ReviewLook {
  slug: string;
  mine: BuzzReview;
  onEdit: () => void;
  onDeleted: () => void;
}

/** What the user has said of a page, to be changed or taken back. */
export function OwnReview({ slug, mine, onEdit, onDeleted, ...look }: OwnReviewProps) {
  const styles = useStyles();
  const remove = async () => {
    const question = { title: 'Delete your review?', message: 'Its stars go with it.', confirmLabel: 'Delete', destructive: true };
    // Declining ends here, with no request and no message.
    if (!(await sheet.confirm(question))) return;
    try {
      // Waiting for the answer keeps the card on screen until the review is really gone.
      await ReviewsApi.remove(slug);
      sfx.play('softDown');
      toast.ok('Review deleted');
      onDeleted();
    } catch {
      // After a failed request the card stays as it was, and the user can try again.
      haptic.error();
      sfx.play('wrong');
      toast.err('Could not delete');
    }
  };
  // The spoiler flag is cleared on a copy, so mine keeps its own. Any status other than
  // "published" brings up the line about being checked.
  return (
    <View style={styles.card}>
      <Text {...dense} style={styles.title}>
        Your review
      </Text>
      {/* Nobody is spoiled by their own words. */}
      <ReviewBody r={{ ...mine, spoiler: false }} {...look} />
      {mine.status !== 'published' && <Text style={styles.held}>Only you can see it until it is checked.</Text>}
      <View style={styles.actions}>
        <PressScale aria-label="Edit your review" onPress={onEdit} style={styles.action}>
          <Text {...dense} style={styles.edit}>
            Edit
          </Text>
        </PressScale>
        <PressScale aria-label="Delete your review" onPress={() => void remove()} style={styles.action}>
          <Text {...dense} style={styles.delete}>
            Delete
          </Text>
        </PressScale>
      </View>
    </View>
  );
}

/**
 * The actions' left margin of -8 cancels the padding of the first button, so "Edit" lines up with
 * the text above it.
 */
const useStyles = makeStyles((c, scheme) => ({
  card: { gap: 8, paddingHorizontal: 14, paddingTop: 12, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? c.surface2 : c.surface },
  title: { fontFamily: F.heavy, fontSize: 13, color: c.textMuted },
  held: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 19, color: c.textMuted },
  actions: { flexDirection: 'row', gap: 8, marginLeft: -8 },
  action: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 8 },
  edit: { fontFamily: F.heavy, fontSize: 14.5, color: c.link },
  delete: { fontFamily: F.heavy, fontSize: 14.5, color: c.danger },
}));
