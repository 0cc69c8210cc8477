import { useEffect } from 'react';
import { create } from 'zustand';

/** Whether something of the squad lies under the first line of a result, which then makes room for it. */
export const useResultBanner = create<{ shown: boolean }>(() => ({ shown: false }));

/** Says so for as long as it is there. */
export function useBannerOnResult(shown: boolean): void {
  useEffect(() => {
    if (!shown) return;
    useResultBanner.setState({ shown: true });
    return () => useResultBanner.setState({ shown: false });
  }, [shown]);
}
