export { Image as ImageView, type ImageProps as ImageViewProps } from 'expo-image';
