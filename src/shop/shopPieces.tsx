/*
 * Supplies the gallery with samples of the shop's components, drawn from fixed products instead of
 * the server. Each sample product is one base record with a few fields changed, shaped by the same
 * functions that real rows go through. The choice controls share a demo with its own state, so
 * they respond to taps.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toProduct } from '@/core/records/product';
import { Row } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { shapeProductCard } from './share/productCardRules';
import { SizeChip, Stepper, Swatch } from './product/choicePieces';
import { ProductMessageCard } from './share/ProductMessageCard';
import { ProductTile } from './tile/ProductTile';

/**
 * One digit short: the index appended below completes it, which works for up to ten products.
 */
const ID = '0a000000-0000-4000-8000-00000000000';
const TEE = { name: 'Roast Tee, “Bas 5 minute” edition', is_active: true, price: 499, mrp: 999, stock: 40 };
/**
 * In order: plain, part of a drop with little stock, sold out, and no longer active.
 */
const PRODUCTS = [TEE, { ...TEE, drop_live: true, stock: 3 }, { ...TEE, stock: 0 }, { ...TEE, is_active: false }];
const COLORS = [['Haldi', '#FFC21A'], ['Chilli', '#E8303A'], ['Charcoal', '#263238']] as const;

function Choices() {
  const [size, setSize] = useState('M');
  const [color, setColor] = useState('Haldi');
  const [count, setCount] = useState(1);
  return (
    <Row>
      {COLORS.map(([name, hex], i) => (
        <Swatch key={name} name={name} hex={hex} active={name === color} out={i === 2} onPress={() => setColor(name)} />
      ))}
      {['S', 'M', 'L'].map((label, i) => (
        <SizeChip key={label} label={label} hint={i === 1 ? 'Only 2 left' : null} active={label === size} disabled={i === 2} width={54} onPress={() => setSize(label)} />
      ))}
      <Stepper value={count} min={1} max={3} onChange={setCount} />
    </Row>
  );
}

export const shopPieces: readonly Piece[] = [
  {
    name: 'ProductMessageCard',
    Demo: () => (
      <Row>
        {PRODUCTS.map((product, i) => {
          // Odd positions are shown as one's own message, so both sides of a chat appear.
          const card = shapeProductCard({ ...product, id: `${ID}${i}` });
          return <ProductMessageCard key={card.id} productId={card.id} initial={card} mine={i % 2 === 1} />;
        })}
      </Row>
    ),
  },
  {
    name: 'ProductTile',
    // Leaves out the inactive product; the first tile is digital, the other two are apparel.
    Demo: () => (
      <Row>
        {PRODUCTS.slice(0, 3).map((product, i) => (
          <View key={i} style={{ width: 156 }}>
            <ProductTile p={toProduct({ ...product, id: `${ID}${i}`, category: i ? 'apparel' : 'digital' })} />
          </View>
        ))}
      </Row>
    ),
  },
  { name: 'Swatch, SizeChip and Stepper', Demo: Choices },
];
