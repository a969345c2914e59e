import AsyncStorage from '@react-native-async-storage/async-storage';
import { setUpTests } from 'react-native-reanimated';
import { standIns } from '@/device/standIns';

setUpTests();

afterEach(async () => {
  standIns.reset();
  await AsyncStorage.clear();
});
