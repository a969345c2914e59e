import { Text } from 'react-native';

export function App() {
  return <Text>小禾集</Text>;
}
