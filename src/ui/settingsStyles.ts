/*
 * Builds one set of styles for settings screens from a palette and offers it twice: through
 * `useSettingsStyles`, made with `makeStyles`, and as `ss`, fixed to the light palette. Both come
 * from `build`, so a style added or changed there reaches both, and a colour has to come from its
 * palette argument to differ between them.
 */
import { StyleSheet } from 'react-native';
import { makeStyles, type Palette, PALETTES } from './theme';
import { F, radius } from './tokens';

/**
 * A row's text starts at INSET + TILE + GAP = 14 + 36 + 12 = 62, and the divider's left margin is
 * the same sum. Rows and dividers share these three numbers, so that the line keeps starting under
 * the text when one of them changes.
 */
const INSET = 14;
const TILE = 36;
const GAP = 12;

/**
 * Variants such as `dividerFull`, `iconDanger` and `chipOn` hold only what differs, so they go
 * after their base style in a style array. `chipOn` changes colours but not the border width,
 * which keeps a chip's size the same when it is selected.
 */
const build = (c: Palette) => ({
  groupTitle: { paddingHorizontal: 4, fontFamily: F.black, fontSize: 11, letterSpacing: 1.4, color: c.textMuted },
  card: { borderRadius: radius.xl, borderWidth: 1.5, borderColor: c.border, backgroundColor: c.surface, overflow: 'hidden' },
  note: { paddingHorizontal: 4, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  pad: { padding: INSET, gap: 10 },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: INSET + TILE + GAP, backgroundColor: c.divider },
  dividerFull: { marginLeft: INSET },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: GAP, paddingHorizontal: INSET, paddingVertical: 10 },
  pressed: { backgroundColor: c.pressed },
  icon: { width: TILE, height: TILE, alignItems: 'center', justifyContent: 'center', borderRadius: 11, backgroundColor: c.accentSoft },
  iconDanger: { backgroundColor: c.dangerSoft },
  body: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.black, fontSize: 15, color: c.text },
  value: { fontFamily: F.bold, fontSize: 13, color: c.textMuted },
  sub: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: c.textMuted },
  label: { fontFamily: F.heavy, fontSize: 15, color: c.textBody },
  input: {
    minHeight: 80,
    padding: 12,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderColor: c.inputBorder,
    backgroundColor: c.inputBg,
    fontFamily: F.medium,
    fontSize: 15,
    textAlignVertical: 'top',
    color: c.text,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    borderWidth: 2,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  chipOn: { borderColor: c.blueDark, backgroundColor: c.blue },
  chipText: { fontFamily: F.heavy, fontSize: 13, color: c.text },
  chipTextOn: { color: c.white },
  noteBox: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: F.bold,
    fontSize: 13,
    lineHeight: 19,
  },
  noteErr: { color: c.onDangerSoft, backgroundColor: c.dangerSoft },
  noteInfo: { color: c.text, backgroundColor: c.accentSoft },
} as const);

/** The look that all settings screens share; their own content uses these names too. */
export const useSettingsStyles = makeStyles(build);

/** The same on light ground in every scheme. */
export const ss = StyleSheet.create(build(PALETTES.light));
