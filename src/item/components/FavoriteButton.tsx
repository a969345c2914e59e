/*
 * Keeps one mark for the current item and user, filled by a check on the server and changed by
 * taps. A tap shows the new state at once, then sends the request and puts the old state back if
 * it fails.
 */
import { useEffect, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { themes } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { whenKnown } from '@/domain/session/whoIsThere';
import { useCommonData } from '@/kernel/store';
import { useSubmit } from '@/kernel/useSubmit';
import { checkFavorite, createFavourite, removeFavourite } from '../api';
import { useItemDetail } from '../lib/itemContext';
import { BarIcon } from './BarIcon';

/** Adds the goods to the user's favourites, or removes them. */
export function FavoriteButton() {
  const { itemId, operatorId = '' } = useItemDetail().staticData.itemInfo;
  const userId = useCommonData(({ user }) => user?.id);
  // Undefined means not yet known and is drawn as not marked. The check fills only this gap, so a
  // mark set by a tap wins over a late answer.
  const [isMarked = false, setMarked] = useState<boolean>();

  useEffect(() => {
    // Cleared on cleanup, so an answer for an earlier item or user is dropped.
    let isNewest = true;
    if (itemId && userId)
      checkFavorite({ itemId }).then(
        // If the user has tapped the button meanwhile, the answer is outdated.
        (answer) => isNewest && setMarked((known) => known ?? Boolean(answer)),
        () => {},
      );
    return () => {
      isNewest = false;
    };
  }, [itemId, userId]);

  const toggle = useSubmit(async () => {
    // A true result from leadToLogin ends the tap before anything is changed or sent.
    if (!itemId || leadToLogin()) return;
    // isMarked keeps its value from this render even after the call. The choice of request, the
    // message and the way back below all rely on that old value.
    setMarked(!isMarked);
    const sent = isMarked ? removeFavourite(itemId) : createFavourite({ itemId, operatorId });
    // The request client tells why.
    const isDone = await sent.catch(() => false);
    // A falsy answer counts as a failure, just like a rejected request.
    if (isDone) toast.info(isMarked ? '取消收藏' : '收藏成功', 1);
    else setMarked(isMarked);
  });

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
