import type { ReactElement, ReactNode } from 'react';
import type { Loaded } from '@/kernel/useRecord';
import { NothingThere } from './Empty';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';
import type { WayOn } from './NoNetwork';

export interface RecordPlaceProps<Value> {
  /** What `useRecord` gave. */
  record: Loaded<Value>;
  children: (value: Value) => ReactNode;
  /** Shown until the record is there. */
  skeleton?: ReactElement;
  /** Shown when there is no such record: a text, or a view of one's own. */
  absent?: string | ReactElement;
  /** Where to go if the platform refuses the record; by default home. */
  wayOn?: WayOn;
}

/** Shows a record, or in its place that it is loading, that it failed, or that there is none. */
export function RecordPlace<Value>({
  record,
  children,
  skeleton,
  absent = '内容不存在或已被删除',
  wayOn,
}: RecordPlaceProps<Value>) {
  const { value, loading, failure, reload } = record;
  if (value !== undefined) return children(value);
  if (loading) return skeleton ?? <LoadingOverlay loading />;
  if (failure) return <LoadFailure reason={failure} wayOn={wayOn} onReload={reload} />;
  return typeof absent === 'string' ? <NothingThere hasGround label={absent} /> : absent;
}
