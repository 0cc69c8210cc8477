/** The user's own roast card in the response cache. */
export const CARD_KEY = 'roast:card';
