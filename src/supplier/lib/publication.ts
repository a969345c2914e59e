import type { AreaSkuGroup, OperatorPublishList, PublishOperator } from '../goodsApi';

/** How far the release of goods to a regional operator is. */
export const PublicationStatus = {
  UNPUBLISHED: 'UNPUBLISHED',
  PENDING: 'PENDING',
  PUBLISHED: 'PUBLISHED',
} as const;
export type PublicationStatus = (typeof PublicationStatus)[keyof typeof PublicationStatus];

type Step = {
  key: PublicationStatus;
  title: string;
  color: string;
  operatorsIn: (lists: OperatorPublishList) => PublishOperator[] | undefined;
};

export const publicationSteps: readonly Step[] = [
  {
    key: 'UNPUBLISHED',
    title: '未发布',
    color: '#4E5969',
    operatorsIn: ({ unPushOperators }) => unPushOperators,
  },
  {
    key: 'PENDING',
    title: '待处理',
    color: '#FF7D00',
    operatorsIn: ({ auditingOperators }) => auditingOperators,
  },
  {
    key: 'PUBLISHED',
    title: '已发布',
    color: '#00B42A',
    operatorsIn: ({ pushedOperators }) => pushedOperators,
  },
];

/** The operators who have any version of the goods, on their shelves or not. */
export const sellersIn = (listings: readonly AreaSkuGroup[] | undefined): ReadonlySet<number> =>
  new Set(listings?.flatMap(({ areaSkuList }) => areaSkuList.map(({ operatorId }) => operatorId)));

/** What the supplier still has to release: new goods, or a change to goods that operators already sell. */
export function unreleasedPart(
  lists: OperatorPublishList | undefined,
  listings: readonly AreaSkuGroup[] | undefined,
): 'goods' | 'change' | undefined {
  if (!lists?.unPushOperators?.length) return undefined;
  const { unPushOperators, auditingOperators, pushedOperators } = lists;
  if (!auditingOperators?.length && !pushedOperators?.length && !listings?.length) return 'goods';
  const sellers = sellersIn(listings);
  return unPushOperators.some(({ operatorId }) => sellers.has(operatorId)) ? 'change' : undefined;
}

/** The operator has the goods on his shelves: there is nothing to release to him. */
export const isListed = ({ areaItemStatus }: PublishOperator) => areaItemStatus === 1;
