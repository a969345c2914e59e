import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Stays above the field that is shown. */
const AIR = 16;

/** Knows where the fields of a sheet stand, and brings one into sight. */
export function useFieldPlaces<Name extends string>() {
  const scroll = useRef<ScrollView>(null);
  const places = useRef<{ [Place in Name]?: number }>({});
  return {
    scroll,
    placeOf: (name: Name) => (event: LayoutChangeEvent) => {
      places.current[name] = event.nativeEvent.layout.y;
    },
    show: (name: Name) => scroll.current?.scrollTo({ y: (places.current[name] ?? 0) - AIR }),
  };
}
