import { findTerms } from '@/core/bannedTerms';

/** What a card for couples never says, however much they flirt. */
const EXPLICIT_TERMS: readonly string[] = [
  'sex', 'sexual', 'have sex', 'make love', 'making love', 'naked', 'nude', 'topless', 'strip', 'striptease', 'undress', 'lingerie', 'underwear',
  'orgasm', 'foreplay', 'intercourse', 'masturbate', 'erection', 'erotic', 'aroused', 'horny', 'moan', 'grope', 'fetish', 'bdsm', 'bondage',
  'condom', 'kamasutra', 'threesome', 'one night stand', 'hookup', 'hook up', 'breast', 'breasts', 'boobs', 'nipple', 'nipples', 'butt', 'genitals',
  'cum', 'porn', 'xxx', 'chudai', 'sambhog', 'nanga', 'nangi',
]; // prettier-ignore

export const findExplicitTerms = (text: string | undefined, extra: readonly string[] = []): string[] => findTerms(text ?? '', [...EXPLICIT_TERMS, ...extra]);
