export { PartyHome as default } from '@/games/party/home/PartyHome';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
