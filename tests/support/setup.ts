import AsyncStorage from '@react-native-async-storage/async-storage';
import { setUpTests } from 'react-native-reanimated';

setUpTests();

afterEach(async () => {
  await AsyncStorage.clear();
});
