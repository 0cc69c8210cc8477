export { CourtHome as default } from '@/games/court/screens/CourtHome';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
