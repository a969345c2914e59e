export default function FlashSales() {
  return null;
}
