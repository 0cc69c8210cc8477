export { DrawEntry as default } from '@/games/draw/screens/DrawEntry';
export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
