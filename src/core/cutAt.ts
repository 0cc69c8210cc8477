/** No more than `max` units, and never half an emoji or half a flag at the end. */
export function cutAt(text: string, max: number): string {
  const cut = text.slice(0, max).replace(/[\uD800-\uDBFF]$/, '');
  if (cut.length === text.length) return cut;
  // A flag is two letters of their own kind, with two units each.
  const letters = /[\u{1F1E6}-\u{1F1FF}]+$/u.exec(cut)?.[0].length ?? 0;
  return letters % 4 ? cut.slice(0, -2) : cut;
}
