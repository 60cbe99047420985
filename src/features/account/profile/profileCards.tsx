/*
 * Draws the two summary cards of an account's profile: one with the avatar, name, email and role
 * badges, the other with the billing lines. The profile comes in as a prop and its wording from
 * profileRules, while the roles come from the auth store. The first card also renders before the
 * profile has arrived, with its edit link disabled; the second needs a loaded profile.
 */
import type { MeProfile } from '@/api-client';
import { t, tCode } from '@/i18n';
import { fullName } from '@/lib/text';
import { useAuthStore } from '@/store/auth.store';
import { Avatar, Badge, Card, Column, Eyebrow, Row, Text, TextLink } from '@/ui';

import { avatarName, billingLines } from './profileRules';

export function ProfileCard({ me, onEdit }: { me: MeProfile | undefined; onEdit: () => void }) {
  // An absent or an empty role list falls back below to a single 'guardian' badge, so the badge
  // row always has something in it.
  const roles = useAuthStore((state) => state.user?.tavmir_roles);

  return (
    <Card row gap="md">
      <Avatar size={56} name={avatarName(me)} />
      <Column flex gap="xs">
        <Row reflow align="start">
          <Text variant="heading" flex testID="account-name">
            {fullName(me)}
          </Text>
          {/* Saving a form that started empty would erase the billing data. */}
          <TextLink onPress={onEdit} disabled={!me} testID="account-edit">
            {t('common.edit')}
          </TextLink>
        </Row>
        <Text variant="small" numberOfLines={1} testID="account-email">
          {me?.email}
        </Text>
        <Row wrap gap="xs">
          {(roles?.length ? roles : ['guardian']).map((role) => (
            <Badge key={role} uppercase>
              {tCode('roles', role)}
            </Badge>
          ))}
        </Row>
      </Column>
    </Card>
  );
}

export function BillingCard({ me }: { me: MeProfile }) {
  const lines = billingLines(me);
  // No lines means no card, heading included: a profile with just a postal code and a province
  // renders nothing here.
  if (lines.length === 0) return null;

  return (
    <Card gap="sm" testID="account-billing">
      <Eyebrow role="heading">{t('account.billingTitle')}</Eyebrow>
      <Column gap="xxs">
        {lines.map((line, index) => (
          <Text key={index}>{line}</Text>
        ))}
      </Column>
    </Card>
  );
}
