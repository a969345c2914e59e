import Constants from 'expo-constants';
import { StatusBar } from 'react-native';

/**
 * How high the phone's own bar over the screens is. React Native asks the window, which may come later
 * than the script runs, and answers 0 until then.
 */
export const statusBarHeight = StatusBar.currentHeight || Constants.statusBarHeight;
