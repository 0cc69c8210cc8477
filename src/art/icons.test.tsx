/*
 * Renders the icon families and inspects the resulting node tree instead of stored snapshots.
 * `drawn` flattens a tree into a list of nodes, and `picture` turns that list into a string, so
 * two elements can be compared for looking the same. Most expectations therefore set a shorthand
 * against its spelled-out form. The path check parses the SVG data itself, since a test render
 * would not notice a malformed path.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';
import * as theme from '@/ui/theme';
import { BUZZ_ICON_NAMES, BuzzIcon, hasIconFor, IconGlyph } from './BuzzIcon';
import { CALL_ICON_NAMES, CallIcon } from './CallIcon';
import { Emoji } from './Emoji';
import { glyph, IconText } from './glyphs';
import { Icon, ICON_NAMES, type IconName } from './Icon';
import { QZ_ICON_KEYS, QZ_ICON_NAMES, QZIcon } from './QZIcon';
import { UIGlyph } from './UIGlyph';
import { VECTOR_EMOJI } from './drawings/vectorEmoji';
import { VerifiedBadge } from './VerifiedBadge';
import { ZapIcon } from './ZapIcon';

interface Node {
  type: string;
  props: Record<string, unknown>;
  children: (Node | string)[] | null;
}

/** What is drawn, outermost first. */
async function drawn(element: ReactElement): Promise<Node[]> {
  // Parents come before their children, so the first node is the outermost one. Text and null are
  // dropped, and an element that renders nothing gives an empty list.
  const flat = (node: unknown): Node[] => (Array.isArray(node) ? node.flatMap(flat) : node && typeof node === 'object' ? [node as Node, ...flat((node as Node).children)] : []);
  const { toJSON } = await render(element);
  return flat(toJSON());
}
/**
 * Functions and undefined props vanish in JSON, so fresh handlers do not make two pictures differ.
 */
const picture = async (element: ReactElement) => JSON.stringify(await drawn(element));

/**
 * How many numbers each path command takes. A letter that is not listed makes the path invalid.
 */
const ARGUMENTS: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7, z: 0 };
/** A phone's parser stops at the first slip, and half an icon is missing. */
function isPath(d: string): boolean {
  const steps = d.match(/[a-z][^a-z]*/gi) ?? [];
  // Joining the steps again shows up anything that stood before the first letter. An empty path
  // fails because it has no first step.
  return steps.join('') === d && steps[0]?.startsWith('M') === true && steps.every((step) => {
    const command = (step[0] ?? '').toLowerCase();
    const number = /[\s,]*(-?(?:\d+\.?\d*|\.\d+))/y;
    // Arc flags are single digits that may touch the next number. In `a1 1 0 011 1` the run `011`
    // is flag 0, flag 1 and the number 1, seven values in all; the number pattern would swallow it
    // whole.
    const flag = /[\s,]*([01])/y;
    let at = 1;
    let count = 0;
    while (step.slice(at).trim()) {
      // Values 3 and 4 of each group of seven are the flags, counted from 0. The remainder keeps
      // this right when one `a` carries several arcs.
      const token = command === 'a' && (count % 7 === 3 || count % 7 === 4) ? flag : number;
      // Sticky patterns match only at `lastIndex`, so a stray character cannot be skipped over.
      token.lastIndex = at;
      if (!token.test(step)) return false;
      at = token.lastIndex;
      count += 1;
    }
    const wanted = ARGUMENTS[command];
    // A command may repeat its group, as a `c` with 12 numbers does, but it may not be empty or
    // stop halfway. `z` takes no numbers.
    return wanted === 0 ? count === 0 : wanted !== undefined && count > 0 && count % wanted === 0;
  });
}

// All names of a family are rendered in one tree, because clashing gradient ids only show between
// neighbours. The badge has one look, so it is drawn twice under two keys.
test.each<[string, readonly string[], (name: string) => ReactNode]>([
  ['line', ICON_NAMES, (name) => <Icon key={name} name={name as IconName} weight="duotone" />],
  ['call', CALL_ICON_NAMES, (name) => <CallIcon key={name} name={name as (typeof CALL_ICON_NAMES)[number]} />],
  ['brand', QZ_ICON_NAMES, (name) => <QZIcon key={name} name={name} />],
  ['Buzz', BUZZ_ICON_NAMES, (name) => <BuzzIcon key={name} name={name} />],
  ['emoji', [...VECTOR_EMOJI.keys()], (e) => <Emoji key={e} e={e} />],
  ['badge', ['of one post', 'of the next'], (place) => <VerifiedBadge key={place} />],
])('every %s icon has whole paths and its own gradients', async (_family, names, draw) => {
  const nodes = await drawn(<>{names.map(draw)}</>);
  const canvases = nodes.filter((node) => node.type.startsWith('RNSVGSvg'));
  expect(canvases).toHaveLength(names.length);
  const paths = nodes.flatMap((node) => (typeof node.props.d === 'string' ? [node.props.d] : []));
  // An empty list would pass the next check unseen, so this asks for about as many paths as
  // drawings, with room for one drawing that has none.
  expect(paths.length).toBeGreaterThanOrEqual(names.length - 1);
  expect(paths.filter((d) => !isPath(d))).toEqual([]);

  const gradients = nodes.filter((node) => node.type === 'RNSVGLinearGradient').map((node) => node.props.name);
  // Only a fill or stroke that points to a gradient has a `brushRef`; plain colours fall out of
  // the list.
  const painted = nodes.flatMap((node) => [node.props.fill, node.props.stroke]).flatMap((brush) => (brush as { brushRef?: string } | null)?.brushRef ?? []);
  expect(new Set(gradients).size).toBe(gradients.length);
  // Works both ways: no brush may name a gradient that is missing, and no gradient may be left
  // unpainted.
  expect(new Set(painted)).toEqual(new Set(gradients));
});

test('unknown names: the flame, nothing at all, or an empty box', async () => {
  const flame = await picture(<Icon name="flame" />);
  expect(await picture(<Icon name={'nonsense' as IconName} />)).toBe(flame);
  expect(await picture(<Icon />)).toBe(flame);
  expect(await drawn(<QZIcon name="fire" />)).toEqual([]);
  expect([...QZ_ICON_KEYS].sort()).toEqual([...QZ_ICON_NAMES].sort());
  // An unknown Buzz name still takes up its 31 by 31 box, so the layout round it does not shift.
  const [box, ...inside] = await drawn(<BuzzIcon name="nonsense" size={31} />);
  expect(box?.props.style).toEqual(expect.arrayContaining([{ width: 31, height: 31 }]));
  expect(inside.some((node) => 'd' in node.props)).toBe(false);
});

test('weights: active is filled unless told otherwise, and its marks stay visible', async () => {
  // Spells out the fill weight and the dark knockout that `active` must arrive at by itself for a
  // white icon. For a black icon the knockout turns white.
  const filled = await picture(<Icon name="clock" weight="fill" color="#FFF" knockout="#0E1A1F" />);
  expect(await picture(<Icon name="clock" active color="#FFF" />)).toBe(filled);
  expect(await picture(<Icon name="clock" active color="#FFF" weight="bold" />)).toBe(await picture(<Icon name="clock" color="#FFF" weight="bold" />));
  expect(await picture(<Icon name="clock" active color="#000" />)).toBe(await picture(<Icon name="clock" active color="#000" knockout="#FFFFFF" />));
  // `ZapIcon` takes a stroke width where `Icon` takes a weight: 2.2 is the regular weight, 2.4 is
  // already bold, and `focused` fills the icon whatever the width.
  const zap = (strokeWidth: number, focused = false) => picture(<ZapIcon name="clock" color="#FFF" strokeWidth={strokeWidth} focused={focused} />);
  expect(await zap(3, true)).toBe(filled);
  expect(await zap(2.4)).toBe(await picture(<Icon name="clock" color="#FFF" weight="bold" />));
  expect(await zap(2.2)).toBe(await picture(<Icon name="clock" color="#FFF" />));
});

test('a mirrored icon turns round, the mascot never does', async () => {
  const Back = glyph('back');
  expect(await picture(<Back mirrored />)).toContain('"scaleX":-1');
  expect(await picture(<Icon name="mascot" mirrored />)).toBe(await picture(<Icon name="mascot" />));
});

// Without a font size the default of 20 gives 19. In the last row the asked size of 30 wins,
// although fitted sizes stop at 28.
test.each([
  [undefined, undefined, 19],
  [10, undefined, 14],
  [25, undefined, 24],
  [40, undefined, 28],
  [40, 30, 30],
])('an icon in text of size %p, asked for %p, is %p', async (fontSize, size, shown) => {
  const [canvas] = await drawn(<IconText name="check" size={size} style={{ fontSize, color: '#123456' }} />);
  expect(canvas?.props).toMatchObject({ bbWidth: shown, bbHeight: shown });
});

// The spy still calls the real hook, so its count stands in for the number of icon renders.
test('hundreds of icons stand still while the list round them changes', async () => {
  const colors = jest.spyOn(theme, 'useColors');
  // Turns 1 and 2 both give size 20. The elements are new but their props are equal, which is the
  // case that memoising must catch.
  const List = ({ turn }: { turn: number }) => <>{ICON_NAMES.map((name) => <Icon key={name} name={name} size={turn < 0 ? 1 : 20} />)}</>;
  const { rerender } = await render(<List turn={1} />);
  const calls = colors.mock.calls.length;
  // Without this, a hook that the spy never sees would leave both counts at 0, and the test would
  // pass for nothing.
  expect(calls).toBeGreaterThanOrEqual(ICON_NAMES.length);
  await rerender(<List turn={2} />);
  expect(colors).toHaveBeenCalledTimes(calls);
  colors.mockRestore();
});

test('an emoji is brand art, else a drawing, else text', async () => {
  // Looks for the first path of the brand flame within the emoji's picture, since the wrappers
  // round the two may differ.
  expect(await picture(<Emoji e="🔥" />)).toContain(JSON.stringify((await drawn(<QZIcon name="flame" size={24} />)).find((node) => 'd' in node.props)?.props.d));
  await render(<Emoji e="👍" size={18} />);
  expect(screen.getByText('👍', { includeHiddenElements: true })).toHaveStyle({ fontSize: 14, lineHeight: 18 });
  await render(<IconGlyph e="👍" size={20} />);
  expect(screen.getByText('👍', { includeHiddenElements: true })).toHaveStyle({ fontSize: 16, lineHeight: 20 });
  expect(['🔥', '🚀', '👍', '', undefined].map(hasIconFor)).toEqual([true, true, false, false, false]);
});

test('an emoji pops each time it is asked to, never in calm, and keeps its box', async () => {
  jest.useFakeTimers();
  const text = () => screen.getByText('👍', { includeHiddenElements: true });
  // The transform sits on the parent of the text, so that is the view whose animated style is
  // read.
  const scale = () => (getAnimatedStyle as unknown as (view: unknown) => { transform: [{ scale: number }] })(text().parent).transform[0].scale;
  // Reads the scale 100 ms into a possible pop, then runs on for 3 seconds to see it come to rest
  // near 1.
  const peak = async () => {
    await act(() => jest.advanceTimersByTime(100));
    const now = scale();
    await act(() => jest.advanceTimersByTime(3000));
    expect(scale()).toBeCloseTo(1, 1);
    return now;
  };
  const { rerender } = await render(<Emoji e="👍" />);
  // Sets calm before it changes the prop, so the new render already sees the right preference.
  const turn = async (animate: boolean, comfort: boolean) => {
    await act(() => theme.useThemePref.getState().setComfort(comfort));
    await rerender(<Emoji e="👍" animate={animate} />);
    return peak();
  };
  expect(await turn(true, true)).toBe(1);
  // Lifting calm while `animate` is still true starts a pop. The next turn changes nothing and so
  // must stay at rest.
  expect(await turn(true, false)).toBeGreaterThan(1.1);
  expect(await turn(true, false)).toBeCloseTo(1, 1);
  const box = text().parent;
  expect(await turn(false, false)).toBeCloseTo(1, 1);
  // The same parent object means that the view was kept: switching `animate` off must not remount
  // the emoji.
  expect(text().parent).toBe(box);
  expect(await turn(true, false)).toBeGreaterThan(1.1);
  jest.useRealTimers();
});

test('a slot prefers a line icon, then the emoji, then nothing', async () => {
  const heart = await picture(<Icon name="heart" size={20} />);
  // The name decides even when the emoji beside it has a drawing of its own.
  expect(await picture(<UIGlyph name="heart" e="😂" />)).toBe(heart);
  expect(await picture(<UIGlyph e="❤" />)).toBe(heart);
  // Only the number of nodes is compared, because the gradient ids come from `useId` and belong to
  // one mounted drawing.
  expect(await drawn(<UIGlyph e="😂" />)).toHaveLength((await drawn(<Emoji e="😂" />)).length);
  expect(await drawn(<UIGlyph />)).toEqual([]);
});
