import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Avatar, Badge, Card, ChevR, Column, Row, space, Text } from '@/ui';

type PersonCardProps = {
  person: { full_name: string; email: string; is_active: boolean };
  /** Follows the name on its line. */
  badge?: ReactNode;
  /** Under the e-mail. */
  children?: ReactNode;
  /** With it the card is a row of a list; without it, the heading of the person's own screen. */
  onPress?: () => void;
  testID?: string;
  nameTestID?: string;
  emailTestID?: string;
};

/** An account or a member of the staff. */
export function PersonCard({
  person,
  badge,
  children,
  onPress,
  testID,
  nameTestID,
  emailTestID,
}: PersonCardProps) {
  const isRow = onPress !== undefined;

  return (
    <Card
      row
      gap="md"
      pad={isRow ? space.md : space.lg}
      onPress={onPress}
      style={isRow && !person.is_active && styles.dimmed}
      testID={testID}
    >
      <Avatar name={person.full_name} size={isRow ? 42 : 56} />
      <Column flex gap="xs">
        <Row wrap gap="xs">
          <Text
            variant={isRow ? 'strong' : 'heading'}
            numberOfLines={1}
            style={styles.name}
            testID={nameTestID}
          >
            {person.full_name}
          </Text>
          {person.is_active ? null : <InactiveBadge />}
          {badge}
        </Row>
        <Text variant="caption" numberOfLines={1} testID={emailTestID}>
          {person.email}
        </Text>
        {children}
      </Column>
      {isRow ? <ChevR /> : null}
    </Card>
  );
}

export function InactiveBadge() {
  return <Badge tone="danger">{t('admin.common.inactiveBadge')}</Badge>;
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  name: { maxWidth: '100%' },
});
