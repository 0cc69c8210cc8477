/**
 * The navigator takes a screen behind another one out of the page, and its lists would forget where they were
 * scrolled to. Here it stays, unseen.
 */
export function keepHiddenScreens(): void {
  const rule = document.createElement('style');
  rule.textContent = '[inert][style*="display: none"] { display: flex !important; visibility: hidden; }';
  document.head.append(rule);
}
