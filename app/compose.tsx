export { Compose as default } from '@/compose/Compose';
