/*
 * Draws an edit and a delete button without a wrapper of their own, so their layout is up to the
 * parent.
 */
import { t } from '@/i18n';
import { Button } from '@/ui';

type Props = {
  onEdit: () => void;
  onDelete: () => void;
  /**
   * Blocks only the delete button, against a second press; editing stays possible.
   */
  isDeleting: boolean;
  testIDOf: (action: 'edit' | 'delete') => string;
};

/** The two buttons under a record, to be placed in a row. */
export function EditDeleteButtons({ onEdit, onDelete, isDeleting, testIDOf }: Props) {
  return (
    <>
      <Button variant="outline" size="sm" onPress={onEdit} testID={testIDOf('edit')}>
        {t('common.edit')}
      </Button>
      <Button
        variant="dangerSoft"
        size="sm"
        disabled={isDeleting}
        onPress={onDelete}
        testID={testIDOf('delete')}
      >
        {t('common.delete')}
      </Button>
    </>
  );
}
