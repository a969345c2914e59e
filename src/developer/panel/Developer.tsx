/*
 * Builds the developer page from sections for the account, the screens, test orders, the simulated
 * platform and the phone's abilities. The platform section sends its changes to paths under
 * `/dev/` and shows the switches that come back, so its chips reflect what the platform holds and
 * not what was pressed. The account section reads the user from the store and calls the app's own
 * login and logout flows.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { logOutToHome } from '@/domain/entry/session';
import { logoutAsSupplier } from '@/domain/entry/supplierSession';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import { store, useCommonData } from '@/kernel/store';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import { Orders } from './Orders';
import { Chip, Field, Row, Section } from './parts';
import { Screens } from './Screens';
import { Events, StandInAnswers } from './StandIns';

/** The page for developers, from which every part of the app can be reached and upset. */
export default function Developer({ navigation, route }: ScreenProps<'Developer'>) {
  // The chosen feature is kept in the route's params and not in state, so it belongs to this entry
  // of the navigation history and can also be given when the page is opened.
  return (
    <SafePage>
      <Header title="开发者面板" />
      <ScrollView keyboardShouldPersistTaps="handled">
        <Account />
        <Screens
          feature={route.params.feature}
          onChoose={(feature) => navigation.setParams({ feature })}
        />
        <Orders />
        <Server />
        <Events />
        <StandInAnswers />
      </ScrollView>
    </SafePage>
  );
}

/**
 * A user without an id counts as logged out, and a missing authentication status is written as 无.
 */
function Account() {
  const { user, authUser } = useCommonData();

  async function logOut() {
    // Read at the press, so it reflects the latest login. Any stored value other than the supplier
    // login, including none, leads to the ordinary logout.
    const mode = await appStorage.get(isLoginToSupplierKey);
    return mode === LoginToSupplierType.login ? logoutAsSupplier() : logOutToHome();
  }

  return (
    <Section title="当前用户">
      <Text>
        {user?.id
          ? `${user.id} · ${user.sourceType} · 认证状态 ${authUser?.authenticationStatus ?? '无'}`
          : '未登录'}
      </Text>
      <Row>
        <Chip text="登录" onPress={() => NavigationService.navigate('Login')} />
        <Chip text="退出登录" onPress={() => logOut()} />
        <Chip text="组件库" onPress={() => NavigationService.push('DeveloperKit')} />
      </Row>
    </Section>
  );
}

/**
 * The keys are sent to the platform as `update`, the values label the chips. `appUpdate` is
 * reloaded after the platform has answered, as an earlier reload could still read the former
 * setting.
 */
const UPDATES = { none: '无新版本', optional: '可选更新', forced: '强制更新' } as const;
/**
 * Every mood starts from this full set, so choosing one also undoes the one before: going from
 * 全部报错 to 慢 3 秒 sends `failing: {}` along with the latency of 3000.
 */
const CALM = { latency: 0, failing: {}, empty: [] };

/** Settings for how the platform answers the app's calls from now on. */
const MOODS = {
  正常应答: CALM,
  '慢 3 秒': { ...CALM, latency: 3000 },
  全部报错: { ...CALM, failing: { '/api/': 500 } },
  没有应答: { ...CALM, failing: { '/api/': 'hang' } },
  连接不上: { ...CALM, failing: { '/api/': 'unreachable' } },
  数据为空: { ...CALM, empty: ['/api/'] },
};

/**
 * Compares by JSON text, because the switches come out of parsed JSON and their objects and lists
 * are never identical to the ones here. The order of keys counts.
 */
const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/**
 * Returns text in every case: the platform's message if there is one, otherwise its data as JSON.
 * `change` relies on the second form when it parses the answer.
 */
async function askPlatform(path: string, body?: object): Promise<string> {
  // Without a body this is undefined, and `fetch` then sends a plain GET.
  const options = body && {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  };
  const response = await fetch(`${settings.buyerUrl}/dev/${path}`, options);
  const { data, message } = await response.json();
  return message ?? JSON.stringify(data);
}

/** Shows what a user would read elsewhere, such as SMS codes, and lets the platform fail. */
function Server() {
  const [mobile, setMobile] = useState('13800000001');
  const [answer, setAnswer] = useState('');
  const [switches, setSwitches] = useState<Record<string, unknown>>({});
  // Puts a failed request into the same text as the answers, so an error is seen on the page.
  const tell = (error: unknown) => setAnswer(String(error));
  const ask = (path: string, body?: object) => askPlatform(path, body).then(setAnswer, tell);
  // Sends just the given switches, then replaces the local copy with the full set from the answer.
  const change = (changes: object) =>
    askPlatform('switches', changes).then((now) => setSwitches(JSON.parse(now)), tell);
  // Looks at no keys but those the chip would send, so an update chip and a mood chip can be lit
  // together. Before the first answer `switches` is empty and no chip is lit.
  const isOn = (wanted: object) =>
    Object.entries(wanted).every(([key, value]) => isSame(switches[key], value));

  // An empty change alters nothing and is used to read the current switches when the page opens.
  useEffect(() => {
    change({});
  }, []);

  return (
    <Section title="模拟平台">
      <Row>
        <Field label="手机号" value={mobile} onChange={setMobile} />
        <Chip text="最近的验证码" onPress={() => ask(`sms?mobile=${mobile}`)} />
      </Row>
      <Row>
        {Object.entries(UPDATES).map(([update, text]) => (
          <Chip
            key={update}
            text={text}
            chosen={isOn({ update })}
            onPress={() => change({ update }).then(() => store.reload('appUpdate'))}
          />
        ))}
      </Row>
      <Row>
        {Object.entries(MOODS).map(([text, mood]) => (
          <Chip key={text} text={text} chosen={isOn(mood)} onPress={() => change(mood)} />
        ))}
        <Chip text="登录过期" onPress={() => ask('expire', { sessions: true })} />
      </Row>
      <Text selectable>{answer}</Text>
    </Section>
  );
}
