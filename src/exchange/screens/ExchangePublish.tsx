import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import type { ExchangeListing } from '../api';
import { ListingForm } from '../components/ListingForm';
import { findRow } from '../lib/findRow';

/** Offers goods on the board, or changes an own offer. */
export default function ExchangePublish({ navigation, route }: ScreenProps<'ExchangePublish'>) {
  const { id } = route.params;
  const edited = useRecord<Partial<ExchangeListing> | undefined>(
    // Reads the listing anew: another phone may have changed it since the board was loaded.
    () => (id ? findRow(2, { id }) : {}),
    [id],
  );
  const goToBoard = () => {
    const isBelow = navigation.getState().routes.some(({ name }) => name === 'ExchangeGoods');
    if (isBelow || !navigation.isFocused()) return leave(navigation);
    // Opened by a link, so there is no board below that would show the listing.
    NavigationService.replace('ExchangeGoods', { tab: 2 });
    toast.success('发布成功');
  };
  return (
    <RecordPage
      title="我要换货"
      record={edited}
      scrolls={false}
      style={{ backgroundColor: themes.$colorBackground }}
    >
      {(value) => <ListingForm listing={value} onSaved={goToBoard} />}
    </RecordPage>
  );
}
