import { t } from '@/i18n';
import { IconButton } from '@/ui';

type RowActionProps = {
  action: 'download' | 'edit' | 'delete';
  /** What the row holds, so that a screen reader tells one row's button from the next. */
  name: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
};

export function RowAction({ action, name, ...button }: RowActionProps) {
  const { verb, ...look } = (
    {
      download: { icon: 'download', tone: 'accent', verb: 'Descarregar' },
      edit: { icon: 'edit-2', tone: 'accent', verb: t('common.edit') },
      delete: { icon: 'trash-2', tone: 'danger', verb: t('common.delete') },
    } as const
  )[action];

  return <IconButton {...button} {...look} variant="plain" size={32} label={`${verb}: ${name}`} />;
}
