export { GameErrorBoundary as ErrorBoundary } from '@/games/shell/GameErrorBoundary';
export { JodiJodo as default } from '@/games/jodi/JodiJodo';
