/*
 * Sets the store up with its common items and one more, whose query tells the platform which build
 * and channel is running.
 */
import { getAppVersionName, getDefaultChannelCode, getPlatformCode } from './appInfo';
import { platformName } from './platform';
import { initCommonDataConfig } from './storeConfig';
import { commonDataItems } from './storeItems';

/** Sets the store's items up, the check for a new version with the given install channel. */
export function initCommonDataConfigWithChannel(code: number | string, text: string): void {
  // On Android without a channel of its own, code 5 and text "a" give `lumo_5_a_020000`.
  initCommonDataConfig({
    items: [
      ...commonDataItems,
      {
        name: 'appUpdate',
        url: '/api/misc/app/version/checkNewVersion',
        includeRoute: [],
        options: {
          quiet: true,
          data: {
            platform: platformName,
            currentVersion: getAppVersionName(),
            channel: `lumo_${code}_${text}_${getPlatformCode()}${getDefaultChannelCode()}`,
            clientType: 1,
          },
        },
        // An empty answer and a failure both end as an empty record.
        handleData: (data) => data || {},
        onError: () => ({}),
      },
    ],
  });
}
