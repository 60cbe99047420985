/*
 * Shows the public feed and, beneath it, a summary of what only registered users can open. A
 * locked post and the summary both lead to the same invitation, whose second button goes to the
 * registration form. The feed's query governs the loading state; the one for locked media merely
 * adds the footer when its answer comes.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import type { LockedMediaSummary } from '@/api-client';
import { LifeFeed } from '@/features/media';
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { lockedMediaQuery, publicFeedQuery } from '@/queries/media';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { crossAlert, ListRow, Text } from '@/ui';

function inviteToRegister() {
  crossAlert(t('biblioteca.publica.panyTitol'), t('biblioteca.publica.panyCos'), [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t('biblioteca.publica.panyCta'), onPress: () => router.push(routes.register) },
  ]);
}

export function ContingutsPublicsScreen() {
  const posts = useQuery(publicFeedQuery());
  // With a total of 0, or no answer yet, the footer is null.
  const { data: locked } = useQuery(lockedMediaQuery());

  return (
    <BackScreen
      title={t('biblioteca.publica.titol')}
      fallback={routes.public.landing}
      loading={posts.isLoading}
      scroll={false}
    >
      <LifeFeed
        mode="public"
        posts={posts.data ?? []}
        emptyText={t('biblioteca.publica.buit')}
        onPostTancat={inviteToRegister}
        footer={locked?.total ? <LockedSummary {...locked} /> : null}
      />
    </BackScreen>
  );
}

function LockedSummary({ photo, video, document, folders }: LockedMediaSummary) {
  // A kind that the server leaves out counts as 0, so the sentence has a number for all three.
  const counts = { fotos: photo ?? 0, videos: video ?? 0, documents: document ?? 0 };
  // A folder without a name yields no text of its own, which avoids a lone padlock.
  const folderLine = joinWithDots(...(folders ?? []).map(({ name }) => name && `${name} 🔒`));

  return (
    <ListRow
      card
      icon="lock"
      iconTone="accent"
      title={t('biblioteca.publica.mesTitol')}
      sub={t('biblioteca.publica.mesCos', counts)}
      onPress={inviteToRegister}
      testID="life-pany-resum"
    >
      {folderLine ? (
        <Text variant="caption" tone="tertiary" testID="life-pany-carpetes">
          {folderLine}
        </Text>
      ) : null}
    </ListRow>
  );
}
