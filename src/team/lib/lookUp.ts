import { StackActions } from '@react-navigation/native';
import type { ParamsOf, ScreenName, ScreenProps } from '@/kernel/routes';

type Navigation = ScreenProps<ScreenName>['navigation'];

/**
 * Back to the price lookup, also for another store than before; what is not given anew stays: a new
 * word is looked up for the store chosen last. Of two quick taps the first one counts.
 */
export const lookUp = (navigation: Navigation, params: ParamsOf<'GoodsData'>) =>
  navigation.isFocused() &&
  navigation.dispatch(StackActions.popTo('GoodsData', params, { merge: true }));
