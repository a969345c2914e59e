import type {
  BottomTabNavigationOptions,
  BottomTabScreenProps,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';

type Tab = Pick<BottomTabScreenProps<ParamListBase>, 'navigation' | 'route'>;

/**
 * What all tabs share. Phones don't draw the tabs that are not in front; a browser would go on drawing
 * them below the others.
 */
export function tabOptions({ navigation, route }: Tab): BottomTabNavigationOptions {
  const { routes, index } = navigation.getState();
  const isInFront = routes[index]?.key === route.key;
  return {
    headerShown: false,
    sceneStyle: (isInFront ? undefined : { contentVisibility: 'hidden' }) as object | undefined,
  };
}
