import { Empty } from '@/components/page/Empty';
import { noPointsPicture } from '../pictures';

/** Shown where there are no offers, tasks or records of points. */
export const NoPoints = ({ label }: { label: string }) => (
  <Empty imgOpt={{ img: noPointsPicture, width: 240, height: 146 }} emptyLabel={label} />
);
