/** The community that posts go to when nobody chose one. */
const DEFAULT_COMMUNITY_NAME = 'quipzy india';

interface Joinable {
  id: string;
  name: string;
  joined: boolean;
}

export function defaultCommunityId(communities: readonly Joinable[] | null | undefined): string | null {
  const joined = (communities ?? []).filter((community) => community.joined);
  const home = joined.find(({ name }) => name.trim().toLowerCase() === DEFAULT_COMMUNITY_NAME);
  return (home ?? joined[0])?.id ?? null;
}
