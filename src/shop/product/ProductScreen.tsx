/*
 * Takes the product id from the route, loads that product under a key of its own and picks what to
 * show. Data comes first: once there is a product, the body is shown even if a later refresh
 * fails. Without data, the page shows placeholders, or the error with a retry once loading has
 * ended. The bar is added here only for those two states.
 */
import { useLocalSearchParams } from 'expo-router';
import { Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { useNavContent } from '@/nav/useNavContent';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { ProductBody } from './ProductBody';
import { TOP_BAR_H, TopBar } from './ProductTopBar';

/**
 * Also taken off the window width twice for the height of the first placeholder: a window 390 wide
 * gives 350.
 */
const MARGIN = 20;

/** One product of the shop. */
export function ProductScreen() {
  const styles = useStyles();
  // A missing id becomes an empty string, and buying starts only when buy is exactly "1".
  const { id = '', buy } = useLocalSearchParams<{ id?: string; buy?: string }>();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { data, error, loading, refreshing, refresh } = useLoad(`product:${id}`, () => Api.product(id));
  useNavContent('product', data !== undefined);

  // The key remounts the body when another product's data arrives, so no state is carried from one
  // product to the next.
  if (data) {
    return (
      <FocusScreen style={styles.page}>
        <ProductBody key={data.id} p={data} onRefresh={refresh} buying={buy === '1'} />
      </FocusScreen>
    );
  }
  // The bar is positioned absolutely and takes no room, so the column is pushed down by hand: an
  // inset of 47 gives 47 + 56 + 8 = 111. The bar comes last so that it is drawn on top.
  return (
    <FocusScreen style={[styles.page, styles.column, { paddingTop: top + TOP_BAR_H + 8 }]}>
      {error !== null && !loading ? (
        <View style={styles.failed}>
          <Emoji e="🧺" size={72} />
          <Text role="heading" style={styles.title}>
            Couldn&apos;t load this product
          </Text>
          <Text style={styles.error}>{error}</Text>
          <Button3D label="TRY AGAIN" loading={refreshing} onPress={() => void refresh()} style={styles.again} />
        </View>
      ) : (
        <View aria-busy aria-label="Loading" style={styles.waiting}>
          <Skeleton h={width - 2 * MARGIN} r={24} />
          <Skeleton h={28} w="70%" />
          <Skeleton h={22} w="30%" />
          <Skeleton h={48} />
        </View>
      )}
      <TopBar />
    </FocusScreen>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.bg },
  column: { paddingHorizontal: MARGIN },
  waiting: { gap: 16 },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingBottom: TOP_BAR_H },
  title: { fontFamily: F.display, fontSize: 22, lineHeight: 28, textAlign: 'center', color: c.text },
  error: { ...typo.caption, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
  again: { alignSelf: 'stretch', marginTop: 12 },
}));
