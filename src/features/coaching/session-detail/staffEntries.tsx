/*
 * Holds two rows that lead staff on from a session: one to the group's gallery, one to publishing
 * for the group.
 */
import { router } from 'expo-router';

import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { ListRow } from '@/ui';

export function GalleryEntry({ session }: { session: Session }) {
  // These three values are all that the gallery screen gets: whose media to show, its title, and
  // the date for uploads.
  const gallery = routes.sessions.gallery({
    scheduleId: session.schedule_id,
    name: session.activity?.name || t('media.title'),
    date: session.session_date,
  });

  return (
    <ListRow
      card
      icon="image"
      title={t('sessions.detail.galleryTitle')}
      sub={t('sessions.detail.gallerySub')}
      onPress={() => router.push(gallery)}
    />
  );
}

/**
 * The caller supplies the press, because each screen that shows this row publishes within its own
 * routes.
 */
export function BotoComentariAlGrup({ onPress }: { onPress: () => void }) {
  return (
    <ListRow
      card
      icon="message-square"
      title={t('sessions.detail.publishTitle')}
      sub={t('sessions.detail.publishSub')}
      onPress={onPress}
      testID="session-publish-group"
    />
  );
}
