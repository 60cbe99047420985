import { t } from '@/i18n';
import { Column, Text } from '@/ui';

import { greetingKey } from './dashboardRules';

export function Greeting({ name, testID }: { name: string; testID?: string }) {
  // The one place that reads the phone's clock: it greets the user's day, not the academy's.
  const hour = new Date().getHours();

  return (
    <Column gap="xxs" padY="xs">
      <Text tone="secondary" testID={testID}>
        {t(greetingKey(hour))}
      </Text>
      <Text variant="display" role="heading">
        {name}
      </Text>
    </Column>
  );
}
