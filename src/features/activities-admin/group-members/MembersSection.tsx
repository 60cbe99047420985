/*
 * Gives a list of members its common frame: a title, a link that opens or closes the add panel,
 * the panel itself, and the rows or a loading state. Whether the panel is open is the caller's
 * state, changed through `setShowAdd`.
 */
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { Card, ListCard, LoadingState, Section, T, TextLink } from '@/ui';

type MembersSectionProps = {
  title: string;
  addLabel: string;
  emptyText: string;
  isLoading: boolean;
  showHistory: boolean;
  showAdd: boolean;
  setShowAdd: (open: boolean) => void;
  /** The form that adds a member. */
  panel: ReactNode;
  /** The rows. */
  children: ReactNode;
};

export function MembersSection({
  title,
  addLabel,
  emptyText,
  isLoading,
  showHistory,
  showAdd,
  setShowAdd,
  panel,
  children,
}: MembersSectionProps) {
  const panelSwitch = (
    <TextLink onPress={() => setShowAdd(!showAdd)}>
      {showAdd ? t('common.cancel') : addLabel}
    </TextLink>
  );
  // The history view is for looking back, so its header has no link to add.
  return (
    <Section
      title={showHistory ? `${title} ${t('admin.scheduleEdit.historySuffix')}` : title}
      action={showHistory ? null : panelSwitch}
    >
      {showAdd ? (
        <Card gap="md" borderColor={T.borderTeal}>
          {panel}
        </Card>
      ) : null}
      {isLoading ? <LoadingState compact /> : <ListCard emptyText={emptyText}>{children}</ListCard>}
    </Section>
  );
}
