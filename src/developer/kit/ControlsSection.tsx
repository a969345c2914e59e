/*
 * Lays out buttons, choices, search fields, input rows and progress marks in several states on one
 * page. Most samples are fixed, and their handlers at most show a toast. The agreement, the
 * payment and the kind of search are held in state here, so each press goes through a setter and
 * comes back as a prop. The word history is shared by two samples: the search field adds to it and
 * `LastWords` shows it.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { CopyButton } from '@/components/button/CopyButton';
import { KitButton } from '@/components/button/KitButton';
import { SegmentedControl } from '@/components/button/SegmentedControl';
import { InputItem } from '@/components/form/InputItem';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { KitRadio } from '@/components/form/KitRadio';
import { SearchBar } from '@/components/form/SearchBar';
import { SearchField } from '@/components/form/SearchField';
import { SearchLink } from '@/components/form/SearchLink';
import { LastWords } from '@/components/form/SearchWords';
import { useWordHistory } from '@/components/form/useWordHistory';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { Shadow } from '@/components/page/Shadow';
import { StepBar } from '@/components/page/StepBar';
import { Step, Steps } from '@/components/page/Steps';
import { Badge } from '@/components/text/Badge';
import { CountDown } from '@/components/text/CountDown';
import { Tag } from '@/components/text/Tag';
import { createStyle, themes } from '@/components/theme';
import { formatMoney } from '@/kernel/format';

/** Buttons, choices, input rows and small marks. */
export function ControlsSection() {
  // One history object serves both sides: `addWord` is the submit handler of the `SearchField`,
  // and the whole object goes to `LastWords`. Two separate calls of the hook might not see each
  // other's new words at once.
  const history = useWordHistory('searchHistory', 10);
  // This is an index into the two `names` of the search field, 0 for 搜订单 and 1 for 搜门店, hence the
  // narrow type. A third name would need a wider one.
  const [searched, setSearched] = useState<0 | 1>(0);
  // The checkbox doesn't keep this itself: its handler gets an event-like object, and
  // `target.checked` is stored and passed back.
  const [agreed, setAgreed] = useState(false);
  // Holds the key of the chosen radio button, not its label. The three buttons compare it with
  // their own `value`, so one at most is checked. `later` is disabled, which shows how a choice
  // that can't be taken looks.
  const [payment, setPayment] = useState('online');
  // The name of the agreement has its own press handler inside the checkbox's label; React Native
  // gives a touch to the innermost responder, so it can act as a link there. Read as milliseconds,
  // the countdown's 90061000 is one day, one hour, one minute and one second, which gives each of
  // its four parts something to show. The delivery steps are listed from the newest to the oldest,
  // with the one in process on top.
  return (
    <View style={styles.section}>
      <Header title="确认订单" rightContent={<Text>帮助</Text>} />
      <Header
        title="一个很长很长的页面标题会在第二行之后被截断而不会挤占返回按钮的位置以及右侧内容"
        headerStyle={{ backgroundColor: themes.$primaryColor }}
        titleStyle={{ color: '#fff' }}
        headerLeftIconColor="#fff"
      />

      <Buttons />

      <KitCheckbox
        accessibilityLabel="我已阅读并同意《用户注册协议》"
        checked={agreed}
        onChange={({ target }) => setAgreed(target.checked)}
      >
        <Text>
          我已阅读并同意
          <Text accessibilityRole="link" style={styles.link} onPress={() => toast.info('协议')}>
            《用户注册协议》
          </Text>
        </Text>
      </KitCheckbox>
      <KitCheckbox checked disabled>
        不可更改
      </KitCheckbox>
      <View accessibilityRole="radiogroup">
        {Object.entries({ online: '在线支付', offline: '线下转账', later: '货到付款' }).map(
          ([value, label]) => (
            <KitRadio
              key={value}
              name="payment"
              value={value}
              checked={payment === value}
              disabled={value === 'later'}
              onChange={setPayment}
            >
              {label}
            </KitRadio>
          ),
        )}
      </View>

      <SegmentedControl values={['电子普通发票', '增值税专用发票']} onValueChange={toast.info} />

      <SearchBar placeholder="搜索商品" onSubmit={(text) => toast.info(text)} />
      <SearchBar defaultValue="可口可乐" showCancelButton />
      <SearchField
        hasButton
        placeholder="搜索后记住"
        kinds={{ names: ['搜订单', '搜门店'], chosen: searched, onChoose: setSearched }}
        onSubmit={history.addWord}
      />
      <SearchLink text="搜索订单" onPress={() => toast.info('搜索页')} />
      <LastWords history={history} onPress={(word) => toast.info(word)} />
      <View>
        <InputItem placeholder="请填写快递单号" extra={<Icon type="ic-zorva-search" size="xs" />}>
          物流单号
        </InputItem>
        <InputItem last placeholder="请选择" editable={false} extra="顺风">
          物流公司
        </InputItem>
      </View>

      <View style={styles.row}>
        <Badge dot>
          <Text>消息</Text>
        </Badge>
        <Badge text={128}>
          <Text>购物车</Text>
        </Badge>
        <Tag text="满减" />
        <Tag text="直降" type="primary" styles={{ containerStyle: styles.tag }} />
      </View>
      <View style={styles.row}>
        <CountDown restTime={90061000} onEnd={() => {}}>
          {({ d, h, m, s }) => <Text>{`${d}天 ${h}:${m}:${s}`}</Text>}
        </CountDown>
        <Text>{`¥${formatMoney(123456)}`}</Text>
      </View>

      <StepBar
        current={1}
        steps={[
          { title: '支付定金', description: '2026.12.30' },
          { title: '支付尾款' },
          { title: '商家发货' },
        ]}
      />
      <Shadow distance={8} style={styles.card}>
        <Steps size="small">
          <Step status="process" title="派送中" description="2026-12-31 09:12:00" />
          <Step status="finish" title="已到达武汉转运中心" description="2026-12-30 21:40:00" />
          <Step status="finish" title="已发货" description="2026-12-30 10:05:00" />
        </Steps>
      </Shadow>
      <GradientView style={styles.gradient} />
    </View>
  );
}

/**
 * Kept apart from the section because it needs none of its state. The buttons have no press
 * handlers, so they show looks and not behaviour; `CopyButton` gets the text to copy along with a
 * name for it.
 */
function Buttons() {
  return (
    <>
      <KitButton type="primary">提交</KitButton>
      <KitButton type="primary" disabled>
        提交
      </KitButton>
      <KitButton type="primary" loading>
        提交中
      </KitButton>
      <KitButton type="ghost">返回首页</KitButton>
      <KitButton>暂无法使用</KitButton>
      <View style={styles.row}>
        <KitButton type="warning" size="small">
          免费下载
        </KitButton>
        <KitButton type="primary" size="small">
          绑定
        </KitButton>
        <KitButton type="ghost" size="small">
          解绑
        </KitButton>
        <KitButton size="small" disabled>
          已绑定
        </KitButton>
      </View>
      <View style={[styles.row, styles.wrapped]}>
        <ActionButton actionText="再次购买" isPrimary />
        <ActionButton actionText="去支付" isPrimary isEnable={false} />
        <ActionButton actionText="申请售后" />
        <ActionButton actionText="查看物流" isHighlight />
        <ActionButton actionText="已催单" isEnable={false} />
        <ActionButton actionText="修改价格" isEnable={false} />
        <CopyButton text="512001" what="订单号" />
      </View>
    </>
  );
}

/**
 * `wrapped` is laid over `row` in a style array, where the later entry wins: it replaces
 * `space-between` with `flex-start`, so that the buttons of a last, shorter line stay together at
 * the left.
 */
const styles = createStyle({
  section: { gap: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wrapped: { flexWrap: 'wrap', justifyContent: 'flex-start' },
  link: { color: '$colorTextBlue' },
  tag: { marginLeft: 8 },
  card: { padding: 16, borderRadius: 8, backgroundColor: '$white' },
  gradient: { height: 40, borderRadius: 20 },
});
