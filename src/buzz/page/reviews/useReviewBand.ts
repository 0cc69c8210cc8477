import { useTheme } from '@/ui/theme';
import { bandPalette } from '../../styles/bandPalette';
import { cricketInfo } from '../../styles/cricketTeams';
import type { BuzzStyle } from '../../styles/entityStyles';

/** The colours that a page's reviews share with its band. */
export function useReviewBand(slug: string, style: BuzzStyle) {
  const { scheme, colors } = useTheme();
  return bandPalette(style, scheme, colors, cricketInfo(slug)?.crest);
}
