import AsyncStorage from '@react-native-async-storage/async-storage';
import { standIns } from '@/device/standIns';

afterEach(async () => {
  standIns.reset();
  await AsyncStorage.clear();
});
