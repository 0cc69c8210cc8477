let region: HTMLElement | null = null;

/** Said through a line that nobody sees. */
export function announce(words: string): void {
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('role', 'status');
    region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
    document.body.append(region);
  }
  // A new line is read even when it has the words of the last one.
  region.replaceChildren(Object.assign(document.createElement('p'), { textContent: words }));
}
