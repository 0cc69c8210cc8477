export { PartyGame as default } from '@/games/cinema-party/PartyGame';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
