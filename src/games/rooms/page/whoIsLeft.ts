/** What the result says when all players but one have left the match. Whoever comes to look isn't that one. */
export const whoIsLeft = (me: string, last: { id: string; name: string }): string => (last.id === me ? 'Everybody else has left' : `Only ${last.name} stayed to the end`);
