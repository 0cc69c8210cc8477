export { GiveawayScreen as default } from '@/shop/giveaway/GiveawayScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
