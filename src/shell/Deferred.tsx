import { useEffect, useState, type ReactNode } from 'react';
import { afterSettle } from '@/nav/afterSettle';

/** Mounts its children once the first frames have settled, or at once when woken; they stay. */
export function Deferred({ wake = false, children }: { wake?: boolean; children: ReactNode }) {
  const [mounted, setMounted] = useState(false);
  if (wake && !mounted) setMounted(true);
  useEffect(() => {
    if (mounted) return;
    const settle = afterSettle(() => setMounted(true), { minMs: 400 });
    return () => settle.cancel();
  }, [mounted]);
  return mounted ? children : null;
}
