export { PostDetail as default } from '@/feed/PostDetail';
