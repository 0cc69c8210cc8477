export { Shimmer as Skeleton, SkeletonTone } from './Shimmer';
