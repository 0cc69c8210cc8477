export { ReferralLink as default } from '@/shop/referrals/ReferralLink';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
