import { SupplierGmvRankingCard } from './SupplierGmvRankingCard';
import { SupplierTrendCard } from './SupplierTrendCard';
import { type SalesScope, useSalesFilter } from './useSalesFilter';

/** What one provider sold, or one of the goods: both cards follow the filter of the upper one. */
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
