/**
 * Runs in the page: texts grow as on a phone whose font size is `scale` times the usual one, each no
 * further than the app lets it, and those that may shrink do so before they are cut. A browser would zoom
 * the whole page instead, and cut.
 */
export function largeText(scale: number): void {
  const BODY_MAX_SCALE = 1.35;
  const STEP = 0.05;
  /** What react-native-web calls a text, one inside another, and a field: the same while developing and when built. */
  const TEXT = '[class*="146c3p1"], [class*="1jxf684"], [class*="11aywtz"]';
  interface Size {
    fontSize: number;
    lineHeight: number;
  }
  const written = new WeakMap<HTMLElement, { fontSize: string; lineHeight: string; words: string | null; full: Size; mayShrink: boolean }>();

  /** What the app passed to the text that this element draws. */
  const askedOf = (element: HTMLElement): { cap: number; least: number } => {
    const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$'));
    let fiber = key && (element as any)[key];
    let cap: number | undefined;
    let least: number | undefined;
    // Up to the text's component: the next element belongs to something else.
    for (fiber = fiber?.return; fiber && typeof fiber.type !== 'string'; fiber = fiber.return) {
      const props = fiber.memoizedProps;
      cap ??= props?.allowFontScaling === false ? 1 : props?.maxFontSizeMultiplier;
      if (props?.adjustsFontSizeToFit) least ??= props.minimumFontScale ?? 0.5;
    }
    return { cap: cap ?? BODY_MAX_SCALE, least: least ?? 1 };
  };

  /** Whether it takes its size from the text around it. */
  const inherits = (text: HTMLElement): boolean => {
    const outer = text.parentElement?.closest<HTMLElement>(TEXT);
    if (!outer) return false;
    const { fontSize } = outer.style;
    outer.style.fontSize = '1px';
    const same = getComputedStyle(text).fontSize === '1px';
    outer.style.fontSize = fontSize;
    return same;
  };
  const isCut = (text: HTMLElement) => text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + 1;

  const grow = () => {
    const texts = [...document.querySelectorAll<HTMLElement>(TEXT)];
    const sizes = texts.map((text) => {
      const mine = written.get(text);
      if (mine?.fontSize === text.style.fontSize) {
        const fits = mine.words === text.textContent && !(mine.mayShrink && isCut(text));
        return fits ? null : mine.full;
      }
      // What the app wrote itself stays, or its size would be lost.
      if (mine && mine.lineHeight === text.style.lineHeight) text.style.removeProperty('line-height');
      if (inherits(text)) return null;
      const { fontSize, lineHeight } = getComputedStyle(text);
      return { fontSize: parseFloat(fontSize), lineHeight: parseFloat(lineHeight) };
    });
    for (const [at, size] of sizes.entries()) {
      if (!size) continue;
      const text = texts[at]!;
      const { style } = text;
      const { cap, least } = askedOf(text);
      const factor = Math.min(scale, cap);
      const write = (shrunk: number) => {
        style.setProperty('font-size', `${size.fontSize * factor * shrunk}px`);
        if (size.lineHeight) style.setProperty('line-height', `${size.lineHeight * factor * shrunk}px`);
      };
      let shrunk = 1;
      write(shrunk);
      while (shrunk > least && isCut(text)) write((shrunk = Math.max(shrunk - STEP, least)));
      const { fontSize, lineHeight } = style;
      written.set(text, { fontSize, lineHeight, words: text.textContent, full: size, mayShrink: shrunk > least });
    }
  };
  new MutationObserver(grow).observe(document, { subtree: true, childList: true, characterData: true });
}
