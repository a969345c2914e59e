import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  /** Lines of text, or pieces of their own look. */
  children: ReactNode;
};

/** A card in a list about money: a title with its figures below. */
export const FactCard = ({ title, children }: Props) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

export const factStyles = createStyle({
  fact: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  money: { fontWeight: '600', color: '$price_color' },
});

const styles = createStyle({
  card: {
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    rowGap: 6,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  title: { marginBottom: 2, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
});
