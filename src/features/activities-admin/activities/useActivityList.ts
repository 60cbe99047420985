/*
 * Supplies the activity list with its search text, billing filter and the rows that pass both. The
 * search is applied first, and the bucket then narrows what was found.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import { tCode } from '@/i18n';
import { adminActivitiesQuery } from '@/queries/activities';
import { useDebouncedValue } from '@/ui';

import { searchByName } from '../lookups/nameSearch';
import { BILLING_BUCKETS, type BucketFilter, inBucket } from './activityListRules';

const TYPING_PAUSE_MS = 250;
const FILTERS: BucketFilter[] = ['all', ...BILLING_BUCKETS];

export function useActivityList() {
  // However fresh: others may have changed a row's groups and prices.
  const list = useQuery({ ...adminActivitiesQuery(), refetchOnMount: 'always' });
  const { data } = list;
  const [search, setSearch] = useState('');
  const [bucket, setBucket] = useState<BucketFilter>('all');
  const settledSearch = useDebouncedValue(search, TYPING_PAUSE_MS);

  // The fallback to an empty list sits inside the memo; outside it, a new array at each render
  // would defeat the memo while there is no data.
  const found = useMemo(() => searchByName(data ?? [], settledSearch), [data, settledSearch]);
  // Counts come from the searched rows before the chosen bucket is applied, so each label tells
  // how many rows that choice would show.
  const bucketOptions = useMemo(
    () =>
      FILTERS.map((value) => ({
        value,
        label: `${tCode('admin.activitats.bucket', value)} (${inBucket(found, value).length})`,
      })),
    [found],
  );

  const shown = inBucket(found, bucket);
  return {
    isLoading: list.isLoading,
    shown,
    search,
    setSearch,
    bucket,
    setBucket,
    bucketOptions,
  };
}
