import { SupplierGmvRankingCard } from './SupplierGmvRankingCard';
import { SupplierTrendCard } from './SupplierTrendCard';
import { type SalesScope, useSalesFilter } from './useSalesFilter';

/** The sales of one provider or one item. Both cards use the filter of the upper one. */
export function SalesCards({ operatorId, itemId }: SalesScope) {
  const filter = useSalesFilter();
  const sales = { filter, operatorId, itemId };
  return (
    <>
      <SupplierTrendCard {...sales} />
      <SupplierGmvRankingCard {...sales} isFollowing />
    </>
  );
}
