const LONGEST = 24;

/** What fits of a squad's name, cut between characters, never in one. */
export function cutName(name: string): string {
  let cut = '';
  for (const letter of name) {
    if (cut.length + letter.length > LONGEST) break;
    cut += letter;
  }
  return cut;
}
