/*
 * Shows a product's description and its table of specs in a card that starts open. The first two
 * spec values double as the subtitle, so the card still says something when closed.
 */
import { Text, View } from 'react-native';
import type { ProductDetails } from '@/core/records/productDetails';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { Collapsible } from './Collapsible';
import { MarkdownLite } from './MarkdownLite';

/**
 * Labels serve as keys, so they must be unique within a product. Every second row is tinted,
 * beginning with the second.
 */
export function SpecTable({ specs }: { specs: NonNullable<ProductDetails['specs']> }) {
  const styles = useStyles();
  return (
    <View style={styles.table}>
      {specs.map(({ label, value }, i) => (
        <View key={label} style={[styles.row, i % 2 === 1 && styles.tinted]}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Missing specs become an empty list, so the length checks and the slice need no guard.
 */
export function ProductDetailsCard({ description, details: { specs = [] } }: { description: string | null; details: ProductDetails }) {
  if (!description && specs.length === 0) return null;
  // Cotton and Regular as the first two values give "Cotton · Regular". Without specs the result
  // is empty, and Collapsible leaves the subtitle out.
  const subtitle = specs.slice(0, 2).map(({ value }) => value).join(' · ');
  return (
    <Collapsible title="Product details" subtitle={subtitle} initiallyOpen>
      {description ? <MarkdownLite text={description} /> : null}
      {specs.length > 0 && <SpecTable specs={specs} />}
    </Collapsible>
  );
}

const useStyles = makeStyles((c) => ({
  table: { overflow: 'hidden', borderRadius: radius.sm },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 10, paddingVertical: 10 },
  tinted: { backgroundColor: c.surface2 },
  label: { width: '38%', fontFamily: F.semi, fontSize: 14, lineHeight: 20, color: c.textMuted },
  value: { flex: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 20, color: c.text },
}));
