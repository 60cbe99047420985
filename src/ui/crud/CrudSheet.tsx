import type { ReactNode } from 'react';

import { Notice } from '../composites/Notice';
import { Button } from '../primitives/Button';
import { Sheet } from '../sheets/Sheet';

type CrudSheetProps = {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  title: string;
  /** The fields. */
  children?: ReactNode;
  onSave: () => void;
  saveLabel?: string;
  saveDisabled?: boolean;
  saving?: boolean;
  /** Why the last save failed, shown above the save button where it cannot be scrolled out of view. */
  error?: string | null;
  /** Any other outcome that must not be missed, shown in the same place. */
  notice?: ReactNode;
  /** As high as its content, for a form of one or two fields. */
  compact?: boolean;
  testID?: string;
  saveTestID?: string;
  errorTestID?: string;
};

/** A form in a bottom sheet, with its save button always in view. */
export function CrudSheet({
  open,
  onOpenChange,
  title,
  children,
  onSave,
  saveLabel = 'Desar',
  saveDisabled,
  saving,
  error,
  notice,
  compact,
  testID,
  saveTestID,
  errorTestID,
}: CrudSheetProps) {
  const footer = (
    <>
      {notice}
      {error ? <Notice tone="danger" text={error} testID={errorTestID} /> : null}
      <Button
        size="lg"
        full
        onPress={onSave}
        disabled={saveDisabled}
        loading={saving}
        testID={saveTestID}
      >
        {saveLabel}
      </Button>
    </>
  );

  return (
    <Sheet
      open={open}
      onClose={() => onOpenChange(false)}
      title={title}
      height={compact ? undefined : '90%'}
      footer={footer}
      testID={testID}
    >
      {children}
    </Sheet>
  );
}
