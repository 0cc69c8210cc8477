/** What sticks out of a screen, such as sparks at its edge, would let the browser slide the whole app sideways. */
export function holdPage(): void {
  const rule = document.createElement('style');
  rule.textContent = '#root { overflow: clip; }';
  document.head.append(rule);
}
