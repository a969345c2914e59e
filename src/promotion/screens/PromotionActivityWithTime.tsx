export default function PromotionActivityWithTime() {
  return null;
}
