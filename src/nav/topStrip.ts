import { useEffect } from 'react';
import { create } from 'zustand';

/** How much of every screen's top a strip takes that belongs to none of them, such as the way back into a call. */
export const useTopStrip = create<{ height: number }>(() => ({ height: 0 }));

/** Screens begin below it for as long as it is there. */
export function useTopStripOf(height: number): void {
  useEffect(() => {
    useTopStrip.setState({ height });
    return () => useTopStrip.setState({ height: 0 });
  }, [height]);
}
