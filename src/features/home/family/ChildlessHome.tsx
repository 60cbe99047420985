import type { AuthUser } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';

import { Greeting } from '../Greeting';
import { AddChildCard } from './AddChildCard';

export function ChildlessHome({ user }: { user: AuthUser }) {
  return (
    <>
      <Greeting name={fullName(user)} testID="home-welcome" />
      <AddChildCard eyebrow={t('home.noPlayersEyebrow')} buttonTestID="home-add-first-player" />
    </>
  );
}
