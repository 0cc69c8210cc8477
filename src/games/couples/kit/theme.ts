/*
 * Binds the palettes in CT_SCHEMES to hooks and style sheets that follow the app's current scheme.
 * Each builder leaves its first argument unused and looks the scheme name up in CT_SCHEMES, so a
 * colour changed there reaches the raw palette, the partners' pair, the renamed set of mmOf and
 * the shared sheet alike.
 */
import { makeStyles, makeThemed } from '@/ui/theme';
import type { SchemeName } from '@/ui/theme/palettes';
import { F } from '@/ui/tokens';
import { type CouplesScheme, CT_SCHEMES } from './palettes';

/**
 * The whole palette, for colours that are passed as props, such as an icon's, where no style sheet
 * reaches.
 */
export const useCT = makeThemed((_, scheme) => CT_SCHEMES[scheme]);

/**
 * What the builder given to makeStyles returns, read off its signature so that the limit on S
 * follows makeStyles by itself. Were that parameter no function, this would become never.
 */
type Sheet = Parameters<typeof makeStyles>[0] extends (...args: never[]) => infer Styles ? Styles : never;

/** A style sheet in the colours of the couples' corner. */
export const makeCouplesStyles = <S extends Sheet>(build: (c: CouplesScheme, scheme: SchemeName) => S) =>
  makeStyles((_, scheme) => build(CT_SCHEMES[scheme], scheme));

/** The two partners: their names, lanes and picks. */
export const useCP = makeThemed((_, scheme) => ({ a: CT_SCHEMES[scheme].rose, b: CT_SCHEMES[scheme].plum }));

/** After dark the same colours go quieter by their names. */
export const mmOf = ({ bg, glass, glass2, line, text, sub, faint, rose, ink, ok, plum, dark }: CouplesScheme) => ({
  bg,
  surface: glass,
  surface2: glass2,
  line,
  text,
  sub,
  faint,
  accent: rose,
  accentInk: ink,
  lime: ok,
  plum,
  foil: dark ? '#B8C0CA' : '#8C94A0',
});

/**
 * mmOf stays a plain function beside this hook, so code that already holds a CouplesScheme gets
 * the same names outside React.
 */
export const useMM = makeThemed((_, scheme) => mmOf(CT_SCHEMES[scheme]));

/** Cards and words that all games of the corner share. */
export const useSSheet = makeCouplesStyles((c) => ({
  card: {
    gap: 12,
    padding: 16,
    borderRadius: c.r,
    borderWidth: 1,
    borderColor: c.line,
    borderTopColor: c.lineHi,
    backgroundColor: c.glass,
  },
  title: { fontFamily: F.displayBold, fontSize: 22, lineHeight: 27, letterSpacing: -0.4, color: c.text },
  kicker: { fontFamily: F.bold, fontSize: 11, lineHeight: 15, letterSpacing: 1.4, textTransform: 'uppercase', color: c.sub },
  body: { fontFamily: F.medium, fontSize: 15, lineHeight: 22, color: c.sub },
  small: { fontFamily: F.medium, fontSize: 13, lineHeight: 18, color: c.faint },
  big: { fontFamily: F.displayBold, fontSize: 23, lineHeight: 30, letterSpacing: -0.4, color: c.text },
  input: {
    minHeight: 50,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: c.lineHi,
    backgroundColor: c.glass2,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  centred: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
}));
