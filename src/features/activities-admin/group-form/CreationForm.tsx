/*
 * Lays out a creation screen with the caller's fields above a single full-width button. `creation`
 * supplies the action and its state: `canCreate` only enables the button, while `isCreating` puts
 * it in its loading state and adds the veil beside the screen, within the same column.
 */
import type { ReactNode } from 'react';

import { BusyVeil, Button, Column, Screen } from '@/ui';

type Props = {
  title: string;
  onBack: () => void;
  loading?: boolean;
  creation: { canCreate: boolean; isCreating: boolean; create: () => void };
  buttonLabel: string;
  buttonTestID: string;
  children: ReactNode;
};

/** A form that creates a group. It is veiled until the server has laid out the sessions. */
export function CreationForm({
  title,
  onBack,
  loading,
  creation,
  buttonLabel,
  buttonTestID,
  children,
}: Props) {
  const { canCreate, isCreating, create } = creation;

  return (
    <Column flex>
      <Screen title={title} onBack={onBack} loading={loading}>
        {children}
        <Button
          full
          size="lg"
          onPress={create}
          disabled={!canCreate}
          loading={isCreating}
          testID={buttonTestID}
        >
          {buttonLabel}
        </Button>
      </Screen>
      {isCreating ? <BusyVeil /> : null}
    </Column>
  );
}
