import { useNavigation } from '@react-navigation/native';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { introductions } from '@/domain/introductions/introductions';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { openCrossBusinessShop } from '../lib/openCrossBusinessShop';
import { type Entries, EntryCard } from './EntryCard';

const HIDDEN = 4;

type Props = {
  /** Which offers the platform has switched on: see `BOTH` in `useUserCenter`. */
  offers: number;
  /** False until the platform's settings have loaded. */
  isKnown: boolean;
  /** Entries before the offers. */
  entries?: Entries;
};

/** What a shop can do besides restocking. */
export function MoreBusinessCard({ offers, isKnown, entries = [] }: Props) {
  const navigation = useNavigation();
  const { isBusy, run } = useBusy();
  const openShop = () => run(() => openCrossBusinessShop(() => navigation.isFocused()));
  if (offers === HIDDEN && !entries.some(Boolean)) return null;
  return (
    <>
      <EntryCard
        title="更多商机"
        rowsToCome={!isKnown && 1}
        entries={[
          ...entries,
          [1, 3].includes(offers) && { text: '融采汇开店', icon: 'set_up_shop', onPress: openShop },
          [2, 3].includes(offers) && {
            text: '定制酒',
            icon: 'bespoke_wine',
            onPress: () => NavigationService.push('LumoIntroduce', introductions.customWine),
          },
        ]}
      />
      <LoadingOverlay loading={isBusy} />
    </>
  );
}
