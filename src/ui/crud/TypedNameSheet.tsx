import { type ReactNode, useState } from 'react';

import { mateixTextEscrit } from '../dialogs/typedName';
import { SheetField } from '../forms/Field';
import { Input } from '../forms/Input';
import { Text } from '../primitives/Text';
import { CrudSheet } from './CrudSheet';

type TypedNameSheetProps = {
  open: boolean;
  onClose: () => void;
  title: string;
  /** What is about to happen. */
  children?: ReactNode;
  /** The name that has to be typed. */
  name: string;
  fieldLabel: string;
  confirmLabel: string;
  onConfirm: () => void;
  confirming?: boolean;
  nameTestID?: string;
  inputTestID?: string;
};

/** Guards a change that destroys data or widens access: the user has to type a name, anew at each opening. */
export function TypedNameSheet({ open, ...props }: TypedNameSheetProps) {
  return open ? <OpenTypedNameSheet {...props} /> : null;
}

function OpenTypedNameSheet({
  onClose,
  title,
  children,
  name,
  fieldLabel,
  confirmLabel,
  onConfirm,
  confirming,
  nameTestID,
  inputTestID,
}: Omit<TypedNameSheetProps, 'open'>) {
  const [typed, setTyped] = useState('');

  return (
    <CrudSheet
      open
      compact
      onOpenChange={onClose}
      title={title}
      onSave={onConfirm}
      saveLabel={confirmLabel}
      saveDisabled={!mateixTextEscrit(typed, name)}
      saving={confirming}
    >
      {children}
      <SheetField label={fieldLabel}>
        <Text size={16} weight={700} testID={nameTestID}>
          {name}
        </Text>
        <Input
          value={typed}
          onChangeText={setTyped}
          placeholder={name}
          autoCapitalize="none"
          autoCorrect={false}
          testID={inputTestID}
        />
      </SheetField>
    </CrudSheet>
  );
}
