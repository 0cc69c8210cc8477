import { View } from 'react-native';
import { makeStyles } from '../theme';

/** The bar at the top of every sheet; over media it takes a colour of its own. */
export function SheetGrabber({ color }: { color?: string }) {
  const styles = useStyles();
  return <View style={[styles.bar, color !== undefined && { backgroundColor: color }]} />;
}

const useStyles = makeStyles((c) => ({
  bar: { alignSelf: 'center', width: 40, height: 5, marginVertical: 8, borderRadius: 3, backgroundColor: c.borderStrong },
}));
