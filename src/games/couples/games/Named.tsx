import type { ReactNode } from 'react';
import { CouplesGate } from '../kit/CouplesGate';
import { NamesFirst } from '../kit/NamesFirst';

/** Whoever agrees to something does it by name: the names are known before the first question. */
export const Named = ({ title, children }: { title: string; children: ReactNode }) => (
  <CouplesGate>
    <NamesFirst title={title}>{() => children}</NamesFirst>
  </CouplesGate>
);
