// There before its first words: a screen reader hears only what changes.
const region = document.createElement('div');
region.setAttribute('role', 'status');
region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
document.body.append(region);

/** Said through a line that nobody sees. A new line is read even when it has the words of the last one. */
export function announce(words: string): void {
  region.replaceChildren(Object.assign(document.createElement('p'), { textContent: words }));
}
