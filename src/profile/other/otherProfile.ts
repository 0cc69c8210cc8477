/** What a profile page works out about somebody else. */

const normalised = (tag: string) => tag.trim().replace(/^#/, '').toLowerCase();

/** The interests of both, as the other one wrote them. */
export function sharedInterests(own: readonly string[] | null | undefined, theirs: readonly string[] | null | undefined): string[] {
  const open = new Set((own ?? []).map(normalised));
  open.delete('');
  return (theirs ?? []).filter((tag) => open.delete(normalised(tag)));
}

/** Whether a bio folded to so many lines hides something; lines wrap at about `width` characters. */
export function bioNeedsMore(bio: string | null | undefined, lines = 3, width = 40): boolean {
  if (!bio) return false;
  const written = bio.split('\n');
  return written.reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / width)), 0) > lines;
}

interface ActionPlan {
  /** The button that comes first. */
  lead: 'message' | 'friend';
  showMessage: boolean;
}

export const actionPlan = (state: string | null | undefined, showMessage: boolean): ActionPlan => ({
  lead: state === 'friends' && showMessage ? 'message' : 'friend',
  showMessage,
});
