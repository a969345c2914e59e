/*
 * Switches between web pages of several sources and the busy view of designed pages. The pressed
 * name is the one thing that decides: if it is a key of `sources` the web view is shown, otherwise
 * `Busy` inside a `HomeProvider`. A script injected into each web page posts the text of its first
 * `h2`, which comes back through `onMessage` and is written above the page.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { WebPageView } from '@/components/web/WebPageView';
import type { WebFrameProps } from '@/components/web/webFrameProps';
import { Busy } from '@/design/Busy';
import { HomeProvider } from '@/design/home';
import { settings } from '@/kernel/settings';

/**
 * The keys are button labels, page titles and React keys at once. For the HTML sample the script
 * posts 商品详情, and for a page without an `h2` it posts an empty text.
 */
const sources: Record<string, WebFrameProps['source']> = {
  网页: { uri: `${settings.buyerUrl}/dev/page` },
  'HTML 内容': { html: '<!doctype html><h2>商品详情</h2><p>净含量 500 毫升，常温保存。</p>' },
  无法打开的网页: { uri: 'file:///etc/hosts' },
};

/** Web pages, and what is shown while a designed page loads. */
export function WebSection() {
  const [shown, setShown] = useState('网页');
  const [message, setMessage] = useState('');
  // Undefined for 首页装修 and 其他装修页, which are added to the buttons but not to `sources`. The first
  // then gives the provider the path '/index', the second no path. For real sources `key={shown}`
  // mounts a new web view on each switch instead of reusing the former page.
  const source = sources[shown];
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        {[...Object.keys(sources), '首页装修', '其他装修页'].map((name) => (
          <KitButton key={name} size="small" style={styles.button} onPress={() => setShown(name)}>
            {name}
          </KitButton>
        ))}
      </View>
      {source ? (
        <>
          <Text style={styles.note}>{`网页消息：${message}`}</Text>
          <WebPageView
            key={shown}
            title={shown}
            source={source}
            injectedJavaScript="window.ReactNativeWebView.postMessage(document.querySelector('h2')?.textContent ?? '')"
            onMessage={setMessage}
          />
        </>
      ) : (
        <HomeProvider value={{ path: shown === '首页装修' ? '/index' : undefined }}>
          <Busy />
        </HomeProvider>
      )}
    </View>
  );
}

const styles = createStyle({
  section: { flex: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  button: { height: 32 },
  note: { paddingHorizontal: 12, paddingBottom: 12, fontSize: 14, color: '$gray' },
});
