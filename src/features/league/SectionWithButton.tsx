import type { ReactNode } from 'react';

import { Button, Section, SectionTitle } from '@/ui';

type Props = {
  title: string;
  sub?: string;
  button: { label: string; onPress: () => void; testID: string };
};

/** A list under its title, with the button that adds to it at the end of the title's line. */
export function SectionWithButton({ button, ...section }: Props & { children: ReactNode }) {
  return <Section {...section} gap="md" action={<AddButton {...button} />} />;
}

/** That title alone, for the head of a list that scrolls by itself. */
export function TitleWithButton({ button, ...title }: Props) {
  return <SectionTitle {...title} action={<AddButton {...button} />} />;
}

function AddButton({ label, ...button }: Props['button']) {
  return (
    <Button size="sm" {...button}>
      {label}
    </Button>
  );
}
