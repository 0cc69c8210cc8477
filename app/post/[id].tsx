export { PostDetail as default } from '@/feed/detail/PostDetail';
