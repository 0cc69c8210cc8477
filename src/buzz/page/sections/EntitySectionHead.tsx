/*
 * Heads a section with an icon, a title and an optional "See all" link. The title is split once,
 * and its text part serves both the heading and the link's spoken label.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { BuzzIcon, type BuzzIconName, splitLeadIcon } from '@/art/BuzzIcon';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { useBuzzWarm } from '../../buzzWarm';

interface EntitySectionHeadProps {
  /** An emoji in front of it becomes its icon. */
  title: string;
  /**
   * Wins over an icon found in the title.
   */
  icon?: BuzzIconName;
  /**
   * Without it the link is left out.
   */
  onSeeAll?: () => void;
}

export function EntitySectionHead({ title, icon, onSeeAll }: EntitySectionHeadProps) {
  const styles = useStyles();
  const { hotInk } = useBuzzWarm();
  const lead = splitLeadIcon(title);
  // Whichever icon is chosen, the heading prints lead.text, so an emoji cut from the title does
  // not appear beside a given icon. With neither, the row starts at the text.
  const shown = icon ?? lead.icon;
  return (
    <View style={styles.head}>
      {shown && <BuzzIcon name={shown} size={20} color={ORANGE} />}
      <Text {...fitOne(0.85, 1.3)} role="heading" style={styles.title}>
        {lead.text}
      </Text>
      {onSeeAll && (
        <PressScale aria-label={`See all ${lead.text}`} onPress={onSeeAll} style={styles.all}>
          <Text {...dense} style={[styles.allText, { color: hotInk }]}>
            See all
          </Text>
          <Icon name="chevron-right" size={16} color={hotInk} />
        </PressScale>
      )}
    </View>
  );
}

/**
 * The title takes the free width and may shrink below its text, which keeps the link at the far
 * edge.
 */
const useStyles = makeStyles((c) => ({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...typo.title3, flex: 1, minWidth: 0, color: c.text },
  all: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2, paddingLeft: 8 },
  allText: { fontFamily: F.heavy, fontSize: 14 },
}));
