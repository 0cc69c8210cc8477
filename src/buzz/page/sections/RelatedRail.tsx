import { View } from 'react-native';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import type { BuzzCardData } from '../../buzzRecords';
import { BuzzMini } from '../../cards/BuzzMini';
import { openRelated } from '../openFromPage';

/** Pages that the same people may like. */
export function RelatedRail({ pages }: { pages: readonly BuzzCardData[] }) {
  const styles = useStyles();
  return (
    <View style={styles.ground}>
      <HRail style={styles.rail}>
        {pages.map((e, position) => (
          <BuzzMini key={e.id} e={e} position={position} source="popular" onOpen={openRelated} />
        ))}
      </HRail>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  // Its cards stand out from the page, not from the list.
  ground: { marginHorizontal: -16, backgroundColor: c.bg },
  rail: { gap: 10, paddingHorizontal: 16, paddingVertical: 12 },
}));
