/*
 * Lets a developer decide what the simulated phone does. One section fixes the answer of each
 * ability from now on, the other sets off single events: a tapped notice or a change of the
 * network. The chosen answers live in `standIns`, outside React, so the component has to ask for a
 * new render itself.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { pretendNetwork } from '@/device/network';
import { pretendNotice } from '@/device/push';
import { ABILITIES, type Ability, standIns } from '@/device/standIns';
import { Chip, Field, Row, Section } from './parts';

/**
 * `push` is left out here, as notices are set off in `Events`. The cast is needed because
 * `Object.keys` returns plain strings.
 */
const abilities = Object.keys(ABILITIES).filter((name) => name !== 'push') as Ability[];

/** Chooses how the stand-ins for the phone's abilities answer from now on. */
export function StandInAnswers() {
  // The count is never read. Changing it renders the section again, so that `standIns.current` is
  // asked anew and the right chip lights up.
  const [, setChanges] = useState(0);
  return (
    <Section title="手机能力的模拟应答">
      {abilities.map((name) => (
        <Row key={name}>
          <Text>{name}</Text>
          {ABILITIES[name].map((answer) => (
            <Chip
              key={answer}
              text={answer}
              chosen={standIns.current(name) === answer}
              onPress={() => {
                standIns.always(name, answer);
                setChanges((count) => count + 1);
              }}
            />
          ))}
        </Row>
      ))}
    </Section>
  );
}

/**
 * Both notice chips send the link as it stands in the field at the press, one for a running app
 * and one for an app that the notice starts.
 */
export function Events() {
  const [url, setUrl] = useState('/items/9');
  return (
    <Section title="推送与网络">
      <Row>
        <Field label="推送链接（空：消息中心）" value={url} onChange={setUrl} />
      </Row>
      <Row>
        <Chip text="应用打开时点推送" onPress={() => pretendNotice(url, 'running')} />
        <Chip text="点推送启动应用" onPress={() => pretendNotice(url, 'closed')} />
        <Chip text="断网" onPress={() => pretendNetwork(false)} />
        <Chip text="恢复网络" onPress={() => pretendNetwork(true)} />
      </Row>
    </Section>
  );
}
