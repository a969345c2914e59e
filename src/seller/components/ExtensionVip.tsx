/*
 * Shows two memberships behind a pair of tabs, with the paid one open at first. The chosen tab is
 * the only state: slogan, colours, privileges and the bar at the bottom all follow from it. The
 * paid membership ends in its prices and a button that calls onOpenVip, the ordinary one in a
 * plain sentence. The button is exported as well, so its size is left to whoever places it.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import { memberships } from '../lib/promotionTools';
import { Sign } from './Sign';

/**
 * The order here is the order of the tabs. The constant also yields the type of the state, and
 * each entry must be a key of memberships.
 */
const states = ['vip', 'normal'] as const;

/** Compares the paid membership with the ordinary one. */
export function ExtensionVip({ onOpenVip }: { onOpenVip: () => unknown }) {
  const [state, setState] = useState<(typeof states)[number]>('vip');
  const isVip = state === 'vip';
  // The names of the privileges serve as keys in the grid, so they must differ within one
  // membership.
  const { slogan, ground, privileges } = memberships[state];
  const accent = isVip ? themes.$primaryColor : themes.$darkGray;
  return (
    <View style={styles.card}>
      <View accessibilityRole="tablist" style={styles.switches}>
        {states.map((each) => {
          const isChosen = each === state;
          // A tab that isn't chosen gets a gradient from white to white. Both tabs thus keep the
          // same elements, and switching changes only their colours.
          const [start, end] = isChosen ? memberships[each].ground : ['#fff', '#fff'];
          return (
            <Pressable
              key={each}
              accessibilityRole="tab"
              aria-selected={isChosen}
              onPress={() => setState(each)}
              style={styles.fill}
            >
              <GradientView start={start} end={end} style={styles.switch}>
                <Text style={[styles.switchText, isChosen && styles.white]}>
                  {memberships[each].name}
                </Text>
              </GradientView>
            </Pressable>
          );
        })}
      </View>
      <Text style={[styles.slogan, { color: accent }]}>{slogan}</Text>
      <View style={styles.grid}>
        {privileges.map(({ name, value, sign }, at) => (
          <View key={name} style={styles.privilege}>
            {at % 3 > 0 ? (
              <SvgIcon icon="extension-add" size={12} color={accent} style={styles.plus} />
            ) : null}
            <Sign name={sign} size={60} style={styles.round} />
            <Text style={styles.name}>{name}</Text>
            <Text style={[styles.value, { color: accent }]}>{value}</Text>
          </View>
        ))}
      </View>
      <SvgIcon icon="extension-equil" size={12} color={accent} style={styles.equal} />
      <GradientView start={ground[0]} end={ground[1]} style={styles.bar}>
        {isVip ? (
          <>
            <View style={styles.fill}>
              <Text style={styles.old}>原价：2050元/月</Text>
              <Text style={styles.offer}>
                优惠价：<Text style={styles.large}>599</Text>元/月
              </Text>
            </View>
            <OpenVipButton onPress={onOpenVip} style={styles.open} />
          </>
        ) : (
          <Text style={[styles.offer, styles.fill, styles.middle]}>
            您只要在小禾集开店 <Text style={styles.large}>0元</Text> 使用以上权利
          </Text>
        )}
      </GradientView>
    </View>
  );
}

type ButtonProps = { onPress: () => unknown; style: object };

/**
 * The caller's style comes after the pill's and wins where both set the same property. The pill
 * has no width or height of its own. The hitSlop lets presses count up to 6 points outside it.
 */
export const OpenVipButton = ({ onPress, style }: ButtonProps) => (
  <Pressable accessibilityRole="button" hitSlop={6} onPress={onPress}>
    <GradientView start="#FFD9BC" end="#FFB78C" style={[styles.pill, style]}>
      <Text style={styles.pillText}>开通VIP</Text>
    </GradientView>
  </Pressable>
);

/**
 * The grid has three columns, so a plus stands before the items at 1, 2, 4 and 5, but not before 0
 * and 3, which begin a row. It is 12 wide and sits at left -6, centred on the border between two
 * columns. Its top follows from the sign: 14 of padding and half of 60 give 44, less half of the
 * icon makes 38. Change these sizes together, as well as the radius of 30 that makes the sign
 * round.
 */
const styles = createStyle({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: '$white' },
  switches: { flexDirection: 'row' },
  fill: { flex: 1 },
  switch: { height: 44, alignItems: 'center', justifyContent: 'center' },
  switchText: { fontSize: 15, fontWeight: '600', color: '$gray' },
  white: { color: '$white' },
  slogan: { marginTop: 14, fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  privilege: { width: '33.333%', paddingTop: 14, paddingHorizontal: 4, alignItems: 'center' },
  plus: { position: 'absolute', left: -6, top: 38 },
  round: { borderRadius: 30 },
  name: { marginTop: 8, fontSize: 12, lineHeight: 17, textAlign: 'center', color: '$ink' },
  value: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  equal: { alignSelf: 'center', marginVertical: 10 },
  bar: {
    minHeight: 70,
    paddingVertical: 10,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
  },
  old: { fontSize: 12, lineHeight: 17, color: '$white', textDecorationLine: 'line-through' },
  offer: { fontSize: 13, lineHeight: 34, color: '$white' },
  middle: { textAlign: 'center' },
  large: { fontSize: 26, fontWeight: '600' },
  open: { width: 120, height: 50 },
  pill: { borderRadius: 25, alignItems: 'center', justifyContent: 'center' },
  pillText: { fontSize: 15, fontWeight: '600', color: '#903E1B' },
});
