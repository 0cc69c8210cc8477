import { route } from '@/core/rest/route';

export const productCardsPath = route`/v1/shop/cards`; // GET ?ids → {cards: {id: card}}
export const shareTargetsPath = route`/v1/shop/share-targets`; // GET → {friends, channels}
export const productSharePath = route`/v1/shop/products/${'productId'}/share`; // POST {to, channels, note} → {sent, skipped}
export const productSharedPath = route`/v1/shop/products/${'productId'}/shared`; // POST {via}
export const payPath = route`/pay/${'orderId'}`; // a page: GET ?return, which it leaves to with ?status
