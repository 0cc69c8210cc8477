/**
 * Runs in the page: texts grow as on a phone whose font size is `scale` times the usual one, each no
 * further than the app lets it. A browser would zoom the whole page instead.
 */
export function largeText(scale: number): void {
  const BODY_MAX_SCALE = 1.35;
  const written = new WeakMap<HTMLElement, { fontSize: string; lineHeight: string }>();

  /** What the app passed to the text that this element draws. */
  const capOf = (element: HTMLElement): number => {
    const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$'));
    let fiber = key && (element as any)[key];
    // Up to the text's component: the next element belongs to something else.
    for (fiber = fiber?.return; fiber && typeof fiber.type !== 'string'; fiber = fiber.return) {
      const props = fiber.memoizedProps;
      if (props?.allowFontScaling === false) return 1;
      if (typeof props?.maxFontSizeMultiplier === 'number') return props.maxFontSizeMultiplier;
    }
    return BODY_MAX_SCALE;
  };

  const grow = () => {
    const texts = [...document.querySelectorAll<HTMLElement>('[class*="css-text"], [class*="css-textInput"]')];
    const sizes = texts.map((text) => {
      const mine = written.get(text);
      if (mine && mine.fontSize === text.style.fontSize) return null;
      // What the app wrote itself stays, or its size would be lost.
      if (mine && mine.lineHeight === text.style.lineHeight) text.style.removeProperty('line-height');
      const inherits = text.parentElement?.closest('[class*="css-text"]') && !/r-fontSize/.test(text.className);
      const { fontSize, lineHeight } = getComputedStyle(text);
      return inherits ? null : { fontSize: parseFloat(fontSize), lineHeight: parseFloat(lineHeight) };
    });
    for (const [at, size] of sizes.entries()) {
      if (!size) continue;
      const { style } = texts[at]!;
      const factor = Math.min(scale, capOf(texts[at]!));
      style.setProperty('font-size', `${size.fontSize * factor}px`);
      if (size.lineHeight) style.setProperty('line-height', `${size.lineHeight * factor}px`);
      written.set(texts[at]!, { fontSize: style.fontSize, lineHeight: style.lineHeight });
    }
  };
  new MutationObserver(grow).observe(document, { subtree: true, childList: true });
}
