import { useQuery } from '@tanstack/react-query';

import { esErrorTerminal, isPathSegment } from '@/api-client';
import { t } from '@/i18n';
import { publicPageQuery } from '@/queries/publicSite';
import { useBackToCaller } from '@/shell/back';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { EmptyState, LoadFailedState, Screen, Text } from '@/ui';

import { MarkdownLite } from './MarkdownLite';

export function PublicPageScreen() {
  const slug = useTextParam('slug') ?? '';
  const goBack = useBackToCaller(routes.public.pages);
  const query = useQuery({
    ...publicPageQuery(slug),
    enabled: isPathSegment(slug),
  });
  // The cache still holds a page that has been withdrawn since it was read.
  const page = esErrorTerminal(query.error) ? null : query.data;

  return (
    <Screen title={page?.title || 'Pàgina'} onBack={goBack} loading={query.isLoading} gap="none">
      {page ? (
        <>
          <Text variant="display" size={24} role="heading">
            {page.title}
          </Text>
          <MarkdownLite content={page.content ?? ''} />
        </>
      ) : (
        <NoPage error={query.error} />
      )}
    </Screen>
  );
}

/** Only the server's own refusal means that there is no such page; an outage says nothing of it. */
function NoPage({ error }: { error: Error | null }) {
  if (error && !esErrorTerminal(error)) return <LoadFailedState text={t('common.loadError')} />;
  return <EmptyState icon="file-text" text="Aquesta pàgina no existeix o no és pública." />;
}
