import { ListRow, Text, TextLink } from '@/ui';

type Props = {
  list: 'staff' | 'squad';
  id: number;
  name: string | null | undefined;
  meta: string;
  /** False for a line that stays only as history. */
  isCurrent: boolean | null | undefined;
  action: { label: string; onPress: () => void; disabled: boolean; testID: string };
};

/** A person of the staff or a player of the squad. */
export function RosterRow({ list, id, name, meta, isCurrent, action: { label, ...link } }: Props) {
  const dimmed = isCurrent ? undefined : 'tertiary';

  return (
    <ListRow
      title={name ?? ''}
      titleTone={dimmed}
      right={
        isCurrent ? (
          <TextLink tone="danger" {...link}>
            {label}
          </TextLink>
        ) : null
      }
      testID={`league-${list}-row-${id}`}
    >
      <Text variant="caption" tone={dimmed} testID={`league-${list}-meta-${id}`}>
        {meta}
      </Text>
    </ListRow>
  );
}
