/*
 * Turns or fades its content through CSS keyframes, with the animation styles placed after the
 * caller's so that they win.
 */
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

// The browser moves these by itself, also while scripts are busy.

export const Turning = ({ style, ...rest }: ViewProps) => (
  <View style={[style, styles.turning]} {...rest} />
);

export const Breathing = ({ style, ...rest }: ViewProps) => (
  <View style={[style, styles.breathing]} {...rest} />
);

/**
 * `alternate` plays the fade backwards every second time, so a full breath takes 1400 ms. The cast
 * is needed because React Native's style types don't know keyframes.
 */
const styles = StyleSheet.create({
  turning: {
    animationKeyframes: { to: { transform: 'rotate(360deg)' } },
    animationDuration: '900ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
  breathing: {
    animationKeyframes: { from: { opacity: 0.42 }, to: { opacity: 1 } },
    animationDuration: '700ms',
    animationTimingFunction: 'ease-in-out',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
  },
} as Record<string, ViewStyle>);
