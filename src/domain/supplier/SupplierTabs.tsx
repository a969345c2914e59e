/*
 * Passes titles to `UnderlineTabs` in suppliers' colours. It keeps no state: the caller holds the
 * chosen index and must change it in `onChoose`, or the old tab stays marked.
 */
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { createStyle, themes } from '@/components/theme';

type Props = {
  titles: readonly string[];
  /**
   * Index into `titles`, counted from 0.
   */
  chosen: number;
  onChoose: (index: number) => void;
};

/** Tabs in the style of suppliers' pages. */
export const SupplierTabs = ({ titles, chosen, onChoose }: Props) => (
  <UnderlineTabs
    tabs={titles.map((title) => ({ title }))}
    activeTab={chosen}
    goToPage={onChoose}
    animated={false}
    underlineStyle={styles.underline}
    tabBarBackgroundColor={themes.$white}
    tabBarInactiveTextColor={themes.$inkSoft}
    tabTextActiveStyle={styles.chosen}
  />
);

const styles = createStyle({
  underline: { width: 24, backgroundColor: '$brand_color' },
  chosen: { fontWeight: 'bold', color: '$brand_color' },
});
