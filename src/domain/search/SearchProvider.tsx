import { createContext, type ReactNode, use, useState } from 'react';
import { type Paging, usePagedList } from '@/components/list/usePagedList';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { RecommendationBlock } from '@/domain/cards/ProductRecommender';
import { getSearchResult } from '@/domain/goods/api';
import type { MallGoodsItem, SearchArgs, SearchResult } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { type Blocks, rowsOf, type SearchRow, withBlock } from './rows';
import { customerArgs, initialArgs } from './searchArgs';

type Answer = SearchResult & { data: MallGoodsItem[]; total?: number };
type Update = SearchArgs | ((args: SearchArgs) => SearchArgs);

export type Search = {
  args: SearchArgs;
  /** Those with which the screen opened. */
  firstArgs: SearchArgs;
  /** Changes some of the arguments, and searches again from the first page on. */
  setArgs: (update: Update) => void;
  paging: Paging<Answer>;
  /** The goods found so far, with what is recommended behind some of them. */
  rows: SearchRow[];
  /** The newest answer, for what it tells besides its goods. */
  result?: SearchResult;
  /** For whom a salesman orders. */
  customer?: Customer;
  /** Inserts recommended goods behind an item; a block without goods removes them. */
  setRecommendData: (goodsId: number, block: RecommendationBlock) => void;
};

export const SearchContext = carryIntoLayers(createContext<Search | undefined>(undefined));

export function useSearch(): Search {
  const search = use(SearchContext);
  if (!search) throw new Error('useSearch needs a SearchProvider above it');
  return search;
}

type Props = {
  /** The parameters of the page. Those that are no arguments of a search do no harm. */
  asked?: object;
  /** For whom a salesman searches. */
  customer?: Customer;
  /** The call that searches. */
  load?: (args: SearchArgs) => Promise<SearchResult>;
  children?: ReactNode;
};

/** Runs a search for goods: at first with the page's parameters, then with what its bars change. */
export function SearchProvider({ asked, customer, load = getSearchResult, children }: Props) {
  const [firstArgs] = useState(() => initialArgs(asked));
  const [args, setArgs] = useState(firstArgs);
  const firstPage = Number(args.pageNo) || 1;
  const skipped = (firstPage - 1) * (Number(args.pageSize) || 0);

  const paging = usePagedList<Answer>({
    load: async ({ pageNo }) => {
      const query = { ...args, ...customerArgs(customer), pageNo: firstPage + pageNo - 1 };
      const result = await load(query);
      return { ...result, data: result.entities.data, total: result.entities.total };
    },
    query: [args, customer?.buyerId],
    // The bars keep their options while a new search runs.
    keepRows: true,
    hasMore: ({ total = 0 }, rows) => total > skipped + rows.length,
  });

  const { version } = paging;
  const [placed, setPlaced] = useState<{ version: number; blocks: Blocks }>(NONE);
  const setRecommendData = (goodsId: number, block: RecommendationBlock) =>
    setPlaced((last) => {
      // The goods of an earlier search are gone.
      if (version < last.version) return last;
      const blocks = last.version === version ? last.blocks : {};
      return { version, blocks: withBlock(blocks, goodsId, block) };
    });

  return (
    <SearchContext
      value={{
        args,
        firstArgs,
        setArgs: (update) =>
          setArgs((last) => ({
            ...last,
            pageNo: 1,
            ...(typeof update === 'function' ? update(last) : update),
          })),
        paging,
        rows: rowsOf(paging.rows, placed.version === version ? placed.blocks : {}),
        result: paging.answer,
        customer,
        setRecommendData,
      }}
    >
      {children}
    </SearchContext>
  );
}

const NONE = { version: 0, blocks: {} };
