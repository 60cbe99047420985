/*
 * Provides the lower part of the account screen: the children in the user's charge, links to
 * payments and settings, and signing out. The children come from the player store and the role
 * from useIsAdmin, not from the account record. An administrator gets neither the children nor the
 * two payment links. Signing out needs no account data either, so it remains usable when that
 * could not be loaded.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { useSignOut } from '@/shell/endSession';
import { useIsAdmin } from '@/shell/roles';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';
import { Avatar, Card, Column, LinkMenu, ListCard, ListRow, NavRow, Section, Text } from '@/ui';

import { avatarName, childLine } from './profileRules';

export function ChildrenInCharge() {
  const players = usePlayerStore((state) => state.players);
  const isAdmin = useIsAdmin();
  // Leaves out the whole section, heading included, both for an administrator and for a family
  // without children.
  if (isAdmin || players.length === 0) return null;

  return (
    <Section title="Jugadors a càrrec">
      <ListCard>
        {players.map((child) => (
          <ListRow
            key={child.id}
            left={<Avatar size={36} name={avatarName(child)} />}
            title={fullName(child)}
            sub={childLine(child)}
            onPress={() => router.push(routes.players.file(child.id))}
          />
        ))}
      </ListCard>
    </Section>
  );
}

/**
 * For an administrator the first two entries are `false` instead of links, so LinkMenu has to skip
 * such values. Notifications and the privacy policy are there for both roles.
 */
export function PreferenceLinks() {
  const isAdmin = useIsAdmin();

  return (
    <LinkMenu
      title="Preferències"
      links={[
        !isAdmin && {
          featherIcon: 'credit-card',
          label: t('myPayments.navLabel'),
          sub: t('myPayments.navSub'),
          onPress: () => router.push(routes.account.payments),
        },
        !isAdmin && {
          featherIcon: 'credit-card',
          label: t('paymentMethod.title'),
          sub: t('paymentMethod.body'),
          onPress: () => router.push(routes.account.paymentMethod()),
        },
        {
          featherIcon: 'bell',
          label: 'Notificacions',
          sub: 'Recordatoris de sessió',
          onPress: () => router.push(routes.account.notifications),
        },
        {
          featherIcon: 'shield',
          label: t('legal.privacyPolicy'),
          sub: t('legal.privacySub'),
          // The privacy policy is a public page, so the account's home goes along as `from` to say
          // where the user came from.
          onPress: () =>
            router.push(routes.public.page('politica-privacitat', { from: routes.account.home })),
          testID: 'link-privacy-policy',
        },
      ]}
    />
  );
}

/**
 * The row starts the sign-out held by useSignOut, and the line below it shows only while that is
 * under way. The test signs out after GET /me has failed, so this must not come to depend on the
 * account record.
 */
export function SignOut() {
  const { logout, isLoggingOut } = useSignOut();

  return (
    <Column>
      <Card pad={0}>
        <NavRow
          featherIcon="log-out"
          label={t('auth.logout')}
          danger
          last
          onPress={logout}
          testID="btn-logout"
        />
      </Card>
      {isLoggingOut ? (
        <Text variant="caption" align="center">
          Sortint…
        </Text>
      ) : null}
    </Column>
  );
}
