import type { ReactElement } from 'react';

import type { FeedPost } from '@/api-client';
import { EmptyState, ScreenList } from '@/ui';

import { type PostActions, PostCard } from './PostCard';

type LifeFeedProps = PostActions & {
  posts: readonly FeedPost[];
  emptyText: string;
  /** After the last post. */
  footer?: ReactElement | null;
};

/** The body of a `Screen` with `scroll={false}`. A pull fetches again every query in use. */
export function LifeFeed({ posts, emptyText, footer, ...actions }: LifeFeedProps) {
  return (
    <ScreenList
      testID="life-feed"
      refreshable
      gap="md"
      data={posts}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <PostCard post={item} {...actions} />}
      ListEmptyComponent={<EmptyState icon="book-open" text={emptyText} />}
      ListFooterComponent={footer ?? undefined}
    />
  );
}
