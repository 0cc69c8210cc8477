export { ErrorBoundary, Reels as default } from '@/media/reels/Reels';
