import { Row } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { shapeProductCard } from './productCardRules';
import { ProductMessageCard } from './ProductMessageCard';

const ID = '0a000000-0000-4000-8000-00000000000';
const TEE = { name: 'Roast Tee, “Bas 5 minute” edition', is_active: true, price: 499, mrp: 999, stock: 40 };
const PRODUCTS = [TEE, { ...TEE, drop_live: true, stock: 3 }, { ...TEE, stock: 0 }, { ...TEE, is_active: false }];

export const shopPieces: readonly Piece[] = [
  {
    name: 'ProductMessageCard',
    Demo: () => (
      <Row>
        {PRODUCTS.map((product, i) => {
          const card = shapeProductCard({ ...product, id: `${ID}${i}` });
          return <ProductMessageCard key={card.id} productId={card.id} initial={card} mine={i % 2 === 1} />;
        })}
      </Row>
    ),
  },
];
