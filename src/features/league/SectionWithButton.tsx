import type { ReactNode } from 'react';

import { Button, Section } from '@/ui';

type Props = {
  title: string;
  sub?: string;
  button: { label: string; onPress: () => void; testID: string };
  children: ReactNode;
};

/** A list under its title, with the button that adds to it at the end of the title's line. */
export function SectionWithButton({ button: { label, ...button }, ...section }: Props) {
  const action = (
    <Button size="sm" {...button}>
      {label}
    </Button>
  );
  return <Section {...section} gap="md" action={action} />;
}
