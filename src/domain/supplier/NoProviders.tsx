import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';

/** Shown in place of a choice of providers if the supplier has none yet: leads to his first ones. */
export const NoProviders = ({ onLeave }: { onLeave: () => void }) => (
  <Empty
    style={styles.place}
    imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.picture} /> }}
    emptyLabel="暂无可选的服务商，请先覆盖区域"
    render={() => (
      <PrimaryButton
        title="一键覆盖"
        onPress={() => {
          onLeave();
          NavigationService.navigate('SupplierAreaManager');
        }}
        style={styles.button}
      />
    )}
  />
);

const styles = createStyle({
  place: { paddingVertical: 24 },
  picture: { width: 120, height: 120 },
  button: { width: 160, height: 40, marginTop: 16, backgroundColor: '$brand_color' },
});
