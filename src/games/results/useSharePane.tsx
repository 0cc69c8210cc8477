import { type ReactNode, useState } from 'react';
import type { ResultShare } from './resultRecord';
import { ShareResultSheet, type SharePane } from './share/ShareResultSheet';
import { useShareLink } from './useShareLink';

/** Opens the share sheet for a result; `sheet` is drawn by whoever asks. */
export function useSharePane(result: ResultShare | null): { open: (pane: SharePane) => void; sheet: ReactNode } {
  const [pane, setPane] = useState<SharePane | null>(null);
  const link = useShareLink(result);
  const sheet = pane && result && <ShareResultSheet visible result={result} link={link} initialPane={pane} onClose={() => setPane(null)} />;
  return { open: setPane, sheet };
}
