import { nativeModule } from './phone';

/** The native picture of the start, in builds that keep it until it is closed. */
export const splashScreen = nativeModule<{ closeScreen(): void }>('SplashScreenModule');
