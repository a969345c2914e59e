/*
 * Mounts the real modal provider, opens the seller alert through it and presses the right button,
 * once with the flag at "1" and once with it unset. Each run checks the route asked for and that
 * the alert has gone.
 */
import { act, render, screen } from '@testing-library/react-native';
import { type ModalOperations, ModalProvider, useModal } from '@/components/overlay/ModalProvider';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { pressButton } from '../../../tests/support/steps';
import { showSellerAlert } from './sellerAlert';

/**
 * Carried out of the tree by Screen, since `useModal` is a hook and can't be called in the test
 * body.
 */
let modal: ModalOperations;
function Screen() {
  modal = useModal();
  return null;
}

test.each([
  ['1', '查询后台地址', 'AlreadyCommitInfo'],
  [undefined, '我要开店', 'SellerShopSupport'],
] as const)(
  'with the shop-opening flag %s the seller alert offers %s',
  async (info, button, route) => {
    store.set('sellerSettledInfo', info);
    const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
    render(
      <ModalProvider>
        <Screen />
      </ModalProvider>,
    );
    act(() => showSellerAlert(modal));
    pressButton(button);
    expect(navigate.mock.lastCall?.[0]).toBe(route);
    expect(screen.queryByText(button)).toBeNull();
  },
);
