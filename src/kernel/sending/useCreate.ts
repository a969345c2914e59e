import { useRef } from 'react';
import { notify } from '../notify';
import { isAnswer, quietly, refusal } from '../request';
import { doOnce } from './doOnce';
import { holdsAll } from './holdsAll';

/** A record of the platform, with what is compared under the names under which it is sent. */
type Row = { id?: unknown };

type Kind<Own extends Row> = {
  /** The newest records of this kind. */
  list: () => Promise<readonly Own[]>;
  /** Opens what has come, or the list of all, above the form. */
  show: (come: readonly Own[]) => unknown;
};

/**
 * Sends what would come twice, such as a claim, a comment or a new address. It has arrived only if
 * there is a record that was not there before, and that holds all that was sent; of several sent at
 * once, each has to be there. Where an earlier try has left another one, its user may look at it
 * before he sends more.
 */
export function useCreate<Own extends Row>({ list, show }: Kind<Own>) {
  /** The records before the newest try whose end is unknown. */
  const unknown = useRef<unknown[]>(undefined);
  return async (sent: object | object[], send: () => Promise<unknown>): Promise<void> => {
    const isSent = (among: readonly Row[]) =>
      [sent].flat().every((each) => among.some((row) => holdsAll(row, each)));
    const earlier = unknown.current;
    // Whoever sends for the first time needs no list.
    const rows = await (earlier ? list() : quietly(list).catch(() => undefined));
    const come = rows && earlier ? newIn(rows, earlier) : [];
    if (!isSent(come)) {
      if (come.length && !(await notify.ask(OTHER_CAME, '仍要提交', '去查看'))) {
        show(come);
        throw refusal();
      }
      const before = rows && idsOf(rows);
      const hasCome = async () => before && isSent(newIn(await list(), before));
      await doOnce(send, hasCome).catch((failure) => {
        if (earlier || !isAnswer(failure)) unknown.current = before;
        throw failure;
      });
    }
    unknown.current = undefined;
  };
}

const OTHER_CAME = '上次提交的内容平台已收到，与现在填写的不同，仍要提交？';

export const idsOf = (rows: readonly Row[]) => rows.map(({ id }) => id);

export const newIn = <Own extends Row>(rows: readonly Own[], before: readonly unknown[]) =>
  rows.filter(({ id }) => !before.includes(id));
