import { StackActions } from '@react-navigation/native';
import type { ParamsOf, ScreenName, ScreenProps } from '@/kernel/routes';

type Navigation = ScreenProps<ScreenName>['navigation'];

/**
 * Goes back to the price lookup and changes some of its parameters. The others stay: a new word is looked up
 * for the same store. Of two quick taps only the first counts.
 */
export const lookUp = (navigation: Navigation, params: ParamsOf<'GoodsData'>) =>
  navigation.isFocused() &&
  navigation.dispatch(StackActions.popTo('GoodsData', params, { merge: true }));
