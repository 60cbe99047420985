/*
 * Greets the user by the hour on the phone, with the name below as the screen's heading.
 */
import { t } from '@/i18n';
import { Column, Text } from '@/ui';

import { greetingKey } from './dashboardRules';

export function Greeting({ name, testID }: { name: string; testID?: string }) {
  return (
    <Column gap="xxs" padY="xs">
      <Text tone="secondary" testID={testID}>
        {t(greetingKey())}
      </Text>
      <Text variant="display" role="heading">
        {name}
      </Text>
    </Column>
  );
}
