import { NavRow, type NavRowProps } from '../display/NavRow';
import { Card } from '../primitives/Card';
import { Section } from '../primitives/Section';

export type MenuLink = Omit<NavRowProps, 'last'>;

type LinkMenuProps = {
  title?: string;
  /** An entry may be left out with a condition: `isAdmin && { … }`. */
  links: readonly (MenuLink | false | null | undefined)[];
};

/** A card of rows that each open a screen or run an action. Without any, nothing is drawn. */
export function LinkMenu({ title, links }: LinkMenuProps) {
  const shown = links.filter((link): link is MenuLink => Boolean(link));
  if (shown.length === 0) return null;

  const card = (
    <Card pad={0}>
      {shown.map((link, index) => (
        <NavRow key={link.testID ?? link.label} {...link} last={index === shown.length - 1} />
      ))}
    </Card>
  );
  return title ? <Section title={title}>{card}</Section> : card;
}
