import { Text } from 'react-native';

export const PlayerSection = () => <Text>…</Text>;
