import { useRef, type ReactNode } from 'react';

import { Notice } from '../composites/Notice';
import { UntilFilled } from '../forms/UntilFilled';
import type { Filling } from '../forms/useFreshRecord';
import { Button } from '../primitives/Button';
import { FieldLock } from '../primitives/FieldLock';
import { Column } from '../primitives/layout';
import { Sheet, type SheetScrollRef } from '../sheets/Sheet';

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
  /** For the `FieldLock`. */
  locked?: boolean;
  /** While the record is awaited, its loading state or load error stands in for the form. */
  filling?: Filling;
  /** Why the last save failed, shown above the save button and scrolled into view. */
  error?: string | null;
  /** Any other outcome that must not be missed, shown in the same place. */
  notice?: ReactNode;
  /** As high as its content, for a form of one or two fields. */
  compact?: boolean;
  testID?: string;
  saveTestID?: string;
  errorTestID?: string;
};

/** A form in a bottom sheet, with its save button last, after all that must be read. */
export function CrudSheet({
  open,
  onOpenChange,
  title,
  children,
  onSave,
  saveLabel = 'Desar',
  saveDisabled,
  saving,
  locked = false,
  filling,
  error,
  notice,
  compact,
  testID,
  saveTestID,
  errorTestID,
}: CrudSheetProps) {
  const body = useRef<SheetScrollRef>(null);

  return (
    <Sheet
      open={open}
      onClose={() => onOpenChange(false)}
      title={title}
      height={compact ? undefined : '90%'}
      scrollRef={body}
      testID={testID}
    >
      <UntilFilled filling={filling}>
        <FieldLock value={locked}>{children}</FieldLock>
        {notice || error ? (
          <Outcome key={error} onShown={() => body.current?.scrollToEnd()}>
            {notice}
            {error ? <Notice tone="danger" text={error} testID={errorTestID} /> : null}
          </Outcome>
        ) : null}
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
      </UntilFilled>
    </Sheet>
  );
}

/** Reports its first layout only: a later one comes from the user's editing, further up. */
function Outcome({ onShown, children }: { onShown: () => void; children: ReactNode }) {
  const wasShown = useRef(false);

  function reportOnce() {
    if (!wasShown.current) onShown();
    wasShown.current = true;
  }

  return <Column onLayout={reportOnce}>{children}</Column>;
}
