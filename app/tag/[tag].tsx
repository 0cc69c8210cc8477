export { HashtagFeed as default } from '@/home/hashtag/HashtagFeed';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
