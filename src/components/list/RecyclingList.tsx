/** Draws the rows near the screen only, and hands the views of those that leave to the next ones. */
export { FlashList as RecyclingList } from '@shopify/flash-list';
