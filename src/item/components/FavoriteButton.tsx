import { useEffect, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { themes } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { checkFavorite, createFavourite, removeFavourite } from '@/domain/goods/api';
import { whenKnown } from '@/domain/session/whoIsThere';
import { useCommonData } from '@/kernel/store';
import { useSubmit } from '@/kernel/useSubmit';
import { useItemDetail } from '../lib/itemContext';
import { BarIcon } from './BarIcon';

/** Marks the goods as a favourite, or takes the mark away. */
export function FavoriteButton() {
  const { itemId, operatorId = '' } = useItemDetail().staticData.itemInfo;
  const userId = useCommonData(({ user }) => user?.id);
  const [isMarked, setMarked] = useState(false);

  useEffect(() => {
    let isNewest = true;
    if (itemId && userId)
      checkFavorite({ itemId }).then(
        (answer) => isNewest && setMarked(Boolean(answer)),
        () => {},
      );
    return () => {
      isNewest = false;
    };
  }, [itemId, userId]);

  const toggle = useSubmit(
    async () => {
      if (!itemId || leadToLogin()) return;
      const isDone = await (isMarked
        ? removeFavourite(itemId)
        : createFavourite({ itemId, operatorId }));
      if (!isDone) return;
      setMarked(!isMarked);
      toast.info(isMarked ? '取消收藏' : '收藏成功', 1);
    },
    // The request client tells why.
    () => {},
  );

  if (!itemId) return null;
  return (
    <BarIcon
      icon={isMarked ? 'action-collect-select-icon' : 'action-collect-normal-icon'}
      color={isMarked ? themes.$primaryColor : '#666666'}
      label={isMarked ? '已收藏' : '收藏'}
      onPress={() => whenKnown(toggle)}
    />
  );
}
