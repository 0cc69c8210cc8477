import { useSession } from '@/core/session/SessionProvider';

/** By then the server has counted the match. */
const COUNTED_MS = 1500;

/** After a match: reads one's profile again, so that its points show everywhere. */
export function usePointsRefresh(): () => void {
  const { refreshMe } = useSession();
  return () => void setTimeout(() => void refreshMe().catch(() => {}), COUNTED_MS);
}
