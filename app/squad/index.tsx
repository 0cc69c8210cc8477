export { SquadLobby as default } from '@/games/squad/lobby/SquadLobby';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
