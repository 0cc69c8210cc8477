export { PartyGame as default } from '@/games/pass-the-phone/PartyGame';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
