/*
 * Searches articles by title and lists what it finds. Submitting the bar sets `search`, which
 * makes `useRecord` load again, and `RecordPlace` hands the rows to `HotItems`.
 */
import { useState } from 'react';
import { SearchBar } from '@/components/form/SearchBar';
import { Header } from '@/components/page/Header';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { findArticles } from '../api';
import { HotItems } from '../components/HotItems';

/** Finds articles by a word of their title. */
export default function HotSearch() {
  // Undefined until the first submit. Each submit stores a new object, so the same word sent twice
  // still changes the dependency below.
  const [search, setSearch] = useState<{ title: string }>();
  // Before the first submit the loader resolves to an empty list without calling `findArticles`.
  const record = useRecord(async () => (search ? findArticles(search) : []), [search]);
  return (
    <SafePage>
      <Header title="看点搜索" />
      <SearchBar
        placeholder="搜索关键字"
        showCancelButton
        onSubmit={(title) => setSearch({ title })}
        onCancel={NavigationService.pop}
      />
      <RecordPlace record={record}>
        {(rows) => <HotItems loadData={rows} isSearch={false} />}
      </RecordPlace>
    </SafePage>
  );
}
