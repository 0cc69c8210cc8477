/*
 * Draws the short text of a verdict as a one-line bordered pill coloured by its tone. The tone
 * itself is the key into the style sheet, so each tone of the verdict type needs a style of the
 * same name here.
 */
import { Text } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import type { BuzzCategoryVerdict } from './categoryVerdict';

/** The verdict on a page in two or three words. */
export function VerdictBadge({ tone, text }: { tone: BuzzCategoryVerdict['tone']; text: string }) {
  const styles = useStyles();
  return (
    <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.badge, styles[tone]]}>
      {text}
    </Text>
  );
}

const useStyles = makeStyles((c) => {
  // Warm and cool share this look, so only the text tells them apart.
  const blue = { borderColor: c.blue, backgroundColor: c.blueSoft, color: c.onBlueSoft };
  return {
    badge: { overflow: 'hidden', paddingHorizontal: 8, paddingVertical: 2, borderRadius: radius.sm, borderWidth: 1, fontFamily: F.black, fontSize: 12 },
    hot: { borderColor: c.orange, backgroundColor: c.orangeSoft, color: c.onOrangeSoft },
    warning: { borderColor: c.red, backgroundColor: c.redSoft, color: c.onDangerSoft },
    warm: blue,
    cool: blue,
  };
});
