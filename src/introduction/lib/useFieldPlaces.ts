import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** The space above a field that is scrolled into sight. */
const AIR = 16;

/** Remembers where the fields of a sheet are, and can scroll to one. */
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
