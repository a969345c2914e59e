/*
 * Builds the chain of plugins in which the navigator is wrapped. getCommonTumbler lays the outer
 * part, with design pages, environment and safe area, and getTumbler adds the store, overlays,
 * update gate, position and quick buying inside it. Both work on one shared tumbler, so the order
 * of the calls is the order of nesting. The design plugin gets its shop pages through
 * refreshShopPages, which loads them for an operator and brings them into shape.
 */
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { errorModal } from '@/components/overlay/dialogs';
import { ModalProvider } from '@/components/overlay/ModalProvider';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { Picture } from '@/components/picture/Picture';
import { rnThemeCover, themes } from '@/components/theme';
import type { DesignOwner } from '@/design/api';
import { Busy } from '@/design/Busy';
import { DEFAULT_LAYOUT, formatDesignPages, formatDesignShopPages } from '@/design/pageData';
import { designPlugin } from '@/design/plugin';
import { designComponentsMap } from '@/design/widgetMap';
import { locationPlugin } from '@/domain/area/position';
import { loadShopPages } from '@/domain/area/shopPages';
import { QuickBuyHost } from '@/domain/buying/QuickBuyHost';
import { envPlugin, getEnvAsync } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { commonDataPlugin } from '@/kernel/store';
import { type Tumbler, tumbler } from '@/kernel/tumbler';
import { AppUpdateGate } from './AppUpdateGate';

/** The plugins that every root of the platform's apps begins with, outermost first. */
export function getCommonTumbler(): Tumbler {
  // The tumbler is shared by the whole program, so a new chain begins with a reset instead of
  // adding to an earlier one.
  tumbler.reset();
  return tumbler
    .plugin(
      designPlugin(
        {
          appType: 'mobile',
          componentsMap: designComponentsMap,
          layouts: { [DEFAULT_LAYOUT]: [{ partKey: 'body' }] },
          // Design pages name their targets by path, so the path is passed in an object and not as
          // a screen name.
          gotoPage: (path) => NavigationService.navigate({ path }),
          LoadingComponent: DesignLoading,
          ErrorComponent: Busy,
          // A page that could not be loaded says so in its place.
          onError: (_, kind) => {
            // Other kinds of errors open no dialog.
            if (kind === 'component')
              errorModal('加载异常，请重新打开APP', null, undefined, { activeOk: true });
          },
        },
        { refreshShopPages, forgetShopPages: () => ({ owner: '', shopPages: [] }) },
      ),
    )
    .plugin(envPlugin(getEnvAsync))
    .plugin({ component: SafeAreaProvider });
}

/**
 * The whole chain around the navigator. With `isFirstPatient` the first screen shows before the platform
 * has told who is logged in.
 */
export const getTumbler = (isFirstPatient?: Promise<boolean>): Tumbler =>
  getCommonTumbler()
    .plugin(commonDataPlugin({}, true, isFirstPatient))
    .plugin({ component: ModalProvider })
    .plugin({ component: AppUpdateGate })
    .plugin(locationPlugin())
    .plugin({ component: OverlayHost, props: { theme: rnThemeCover(themes) } })
    .plugin({ component: QuickBuyHost });

/**
 * A failed load is not caught here: the promise rejects, and the caller has to deal with it.
 */
async function refreshShopPages(operatorId: DesignOwner) {
  // The owner is the one that the answer names, not the operatorId asked for, and the pages are
  // formatted for that owner before the general formatting runs over them.
  const { owner, namespace, shopPages } = await loadShopPages(operatorId);
  return {
    owner,
    namespace,
    shopPages: formatDesignPages(formatDesignShopPages(shopPages, owner)),
  };
}

/**
 * Stands below its use, which works because getCommonTumbler reads it only when called; a call
 * while this module is still being evaluated would come too early.
 */
const DesignLoading = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Picture name="loading" style={{ width: 100, height: 50 }} />
  </View>
);
