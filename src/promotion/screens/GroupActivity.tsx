export default function GroupActivity() {
  return null;
}
