// Its preparations come before everything else.
import 'expo';
import { LogBox } from 'react-native';
import { start } from '@/app/start';

// Warnings stand in the console; over the app they hide what is being worked on.
LogBox.ignoreAllLogs();
start();
