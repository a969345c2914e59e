/*
 * Draws a frame of fixed size with a title on top, a scrolling middle for the children and a
 * bottom that holds a button and notes. Just the middle scrolls, so long contents leave the button
 * in place. The pictures are laid out absolutely as the first child of their parent, which puts
 * them behind whatever follows.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { prizeBottom, prizeGround, turntableButton } from './pictures';

/**
 * The notes are their own React keys, so the lines in one list must differ from each other.
 */
type Props = {
  title: string;
  button: string;
  onPress: () => void;
  /** Lines of text below the button. */
  notes?: string[];
  children?: ReactNode;
};

/** The frame around a prize: 310 by 410. */
export const PrizeFrame = ({ title, button, onPress, notes = [], children }: Props) => (
  <View style={styles.frame}>
    <CachedImage source={prizeGround} resizeMode="stretch" style={styles.ground} />
    <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
    <View style={styles.bottom}>
      <CachedImage source={prizeBottom} resizeMode="stretch" style={styles.ground} />
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <CachedImage source={turntableButton} resizeMode="stretch" style={styles.ground} />
        <Text style={styles.buttonText}>{button}</Text>
      </Pressable>
      {notes.map((note) => (
        <Text key={note} style={styles.note}>
          {note}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * Of the 410, the title takes 28 + 62 and the bottom 120, which leaves 200 for the scrolling part.
 * Two title lines need 52 and fit within the 62, so the middle keeps its height for one line or
 * two. In the bottom, 120 - 30 - 44 = 46 remain for notes of 18 each: two fit, and a third would
 * be cut off by the frame.
 */
const styles = createStyle({
  frame: { width: 310, height: 410, borderRadius: 16, overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  title: {
    minHeight: 62,
    marginTop: 28,
    marginHorizontal: 24,
    fontSize: 20,
    lineHeight: 26,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '$primaryColor',
  },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 12 },
  bottom: { height: 120, paddingTop: 30, alignItems: 'center' },
  button: { width: 260, height: 44, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, fontWeight: 'bold', color: '#8A2A0C' },
  pressed: { opacity: 0.8 },
  note: { marginTop: 4, fontSize: 10, lineHeight: 14, color: '$white' },
});
