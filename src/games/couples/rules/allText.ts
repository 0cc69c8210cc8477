import { C2_FUTURE_CARDS } from './futureMap';
import { C2_HEART_CLOSE, C2_HEART_RITUALS } from './heartbeat';
import { c2t } from './languages';
import { C2_CUP_DARES } from './sealedCards';

/** Every line of the newer banks in its three languages, for whoever checks them. */
export const c2AllText = (): string[] =>
  [...C2_CUP_DARES.map(({ t }) => t), ...C2_FUTURE_CARDS.map(({ t }) => t), ...C2_HEART_RITUALS, ...C2_HEART_CLOSE.map(({ t }) => t)].flatMap((map) =>
    ['en', 'hi', 'tg'].map((lang) => c2t(map, lang)),
  );
