/*
 * Shows a badge for a refused or unanswered image consent, and nothing for other values.
 */
import { View } from 'react-native';

import { t } from '@/i18n';
import { Badge } from '@/ui';

const MARKS = {
  no: {
    tone: 'danger',
    icon: 'camera-off',
    text: t('admin.dretsImatge.no'),
    label: t('admin.dretsImatge.noA11y'),
  },
  unanswered: {
    tone: 'warning',
    icon: 'help-circle',
    text: t('admin.dretsImatge.unanswered'),
    label: t('admin.dretsImatge.unansweredA11y'),
  },
} as const;

type Props = { consent: string | null | undefined; playerId: number };

/** Warns that the family has refused the use of the child's image, or has not answered yet. */
export function MarcaDretsImatge({ consent, playerId }: Props) {
  // Compares with the two keys instead of looking the value up in MARKS, where a string such as
  // 'constructor' would find an inherited property. Past this line the type allows only those
  // keys.
  if (consent !== 'no' && consent !== 'unanswered') return null;
  const { tone, icon, text, label } = MARKS[consent];

  return (
    <View accessible aria-label={label} testID={`player-image-${consent}-${playerId}`}>
      <Badge outlined tone={tone} icon={icon}>
        {text}
      </Badge>
    </View>
  );
}
