/*
 * Draws one task as a card with a head, its conditions, the goods if there are any, and the
 * buttons. Only the head leads to the details page; it is a Pressable of its own, so a press on a
 * button below doesn't open the page. The buttons come from buttonsOf and hand their action and
 * the task to onAction, which decides what happens. Nothing is kept in state: the card follows the
 * task it gets and the width of the window.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { Icon } from '@/components/icons/Icon';
import { CachedImage } from '@/components/picture/CachedImage';
import { LabelValueUnit } from '@/components/text/LabelValueUnit';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { PhotoWall } from '@/components/upload/PhotoWall';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { DisplayTask } from '../api';
import { buttonsOf } from '../lib/taskButtons';
import type { HandleButton } from '../lib/useOperationGroup';
import { taskPicture } from '../pictures';
import { TAB_KEYS } from '../taskStatus';
import { StatusTag } from './StatusTag';

type Props = { task: DisplayTask; onAction: HandleButton };

/** A task in the list, with its buttons. */
export function TaskItem({ task, onAction }: Props) {
  const { taskId, taskName, taskStatus, totalCard, skuList } = task;
  // Four buttons stand in one row on small phones, too.
  const isNarrow = useWindowDimensions().width < 375;
  // A null userTaskId is sent as undefined, while taskId is sent in either case, so the details
  // page gets at least that one.
  const open = () =>
    NavigationService.navigate('MyTaskDetails', { id: task.userTaskId ?? undefined, taskId });
  // With the status RECEIVE the count of finished check-ins is left out. With any other, a missing
  // finishCard counts as 0, so a totalCard of 30 reads "已打卡0 / 需打卡30". A null or empty skuList
  // draws no photo wall. AUDITING is withheld from the buttons because StatusTag already shows the
  // same 待审核 in the head; such a task keeps 联系客服 and 打卡记录.
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={taskName}
        onPress={open}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <CachedImage source={taskPicture} style={styles.picture} />
        <View style={styles.heading}>
          <View style={styles.line}>
            <Text numberOfLines={2} style={styles.name}>
              {taskName}
            </Text>
            <Icon type="ic-zorva-right" size={14} color={themes.$inkFaint} />
            <View style={styles.tag}>
              <StatusTag status={taskStatus} />
            </View>
          </View>
          <Text style={styles.time}>
            {`报名时间：${dayOf(task.applyAtStart)}至${dayOf(task.applyAtEnd)}`}
          </Text>
          <Text style={styles.time}>
            {`活动时间：${dayOf(task.cardAtStart)}至${dayOf(task.cardAtEnd)}`}
          </Text>
        </View>
      </Pressable>

      <View style={styles.facts}>
        <LabelValueUnit label="打卡奖励：" text={task.activityName} infoType="warning" boldInfo />
        <LabelValueUnit label="剩余名额：" text={task.currUser} infoType="importance" boldInfo />
        <LabelValueUnit
          label="打卡条件："
          text={`总打卡次数(${totalCard}) \n每周打卡${task.perWeekCard}次，每周 ${task.weekCardDays}打卡`}
        />
        {taskStatus === TAB_KEYS.RECEIVE ? null : (
          <LabelValueUnit
            label="拍照打卡次数："
            text={`已打卡${task.finishCard ?? 0} / 需打卡${totalCard}`}
            infoType="importance"
            boldInfo
          />
        )}
      </View>
      {skuList?.length ? (
        <PhotoWall
          name="陈列商品："
          infoText="需要以下商品签收订单"
          photos={skuList.map(({ image, name }) => ({ url: image, label: name }))}
          style={styles.goods}
        />
      ) : null}
      <View style={styles.buttons}>
        {buttonsOf(task, ['AUDITING']).map(({ label, action, isMain, isOff }) => (
          <ActionButton
            key={action}
            actionText={label}
            isPrimary={isMain}
            isEnable={!isOff}
            styles={isNarrow ? styles.narrowButton : styles.button}
            textStyle={isNarrow ? styles.narrowLabel : styles.label}
            onPress={() => onAction(action, task)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * May stand below the component although it is a const: it is first called when a card renders,
 * after the whole module has been evaluated.
 */
const dayOf = (time: number | string) => formatDate(time, 'day');

/**
 * The narrow variants save 12 points a button, 4 in margins and 8 in padding, which makes 48 for
 * the four buttons of a task in progress. If they still don't fit, as with a large system font,
 * flexWrap moves the last ones to a second row.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12 },
  head: { flexDirection: 'row', columnGap: 8 },
  pressed: { opacity: 0.7 },
  picture: { width: 56, height: 56, borderRadius: 8 },
  heading: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: '$ink' },
  tag: { marginLeft: 'auto' },
  time: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  facts: { marginTop: 8 },
  goods: { marginTop: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 4 },
  button: { height: 32, margin: 4 },
  narrowButton: { height: 32, margin: 2 },
  label: { paddingHorizontal: 9, fontSize: 13 },
  narrowLabel: { paddingHorizontal: 5, fontSize: 12 },
});
