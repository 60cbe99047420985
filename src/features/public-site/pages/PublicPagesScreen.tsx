/*
 * Lists the public content pages as a menu in the order received, or shows a notice when there are
 * none.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { publicPagesQuery } from '@/queries/publicSite';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState, LinkMenu } from '@/ui';

export function PublicPagesScreen() {
  const pages = useQuery(publicPagesQuery());
  // A page without a slug has no address to open, so it is left out; if no other remains, the
  // notice appears.
  const links = (pages.data ?? [])
    .filter(({ slug }) => slug)
    .map(({ slug, title }) => ({
      label: title,
      testID: `public-page-${slug}`,
      onPress: () => router.push(routes.public.page(slug)),
    }));

  return (
    <BackScreen title="Informació" fallback={routes.public.landing} loading={pages.isLoading}>
      {links.length > 0 ? (
        <LinkMenu links={links} />
      ) : (
        <EmptyState icon="file-text" text="Encara no hi ha pàgines publicades." />
      )}
    </BackScreen>
  );
}
