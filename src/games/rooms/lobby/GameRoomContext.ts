import { createContext } from 'react';
import type { GameRules } from './gameRules';

/** What everything drawn inside a live room may ask for. */
export const GameRoomContext = createContext<{ rules?: GameRules; connected?: boolean }>({});
