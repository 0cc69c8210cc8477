export { SquadJoin as default } from '@/games/squad/SquadJoin';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
