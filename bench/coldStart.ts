import type { Figure } from './figure';
import type { Lab } from './lab';
import { compare } from './samples';
import { FAMILY_HOME, NOT_FOUND, openScreen, type Screen } from './screens';

export async function coldStart(lab: Lab): Promise<Figure> {
  const startAt = (screen: Screen) => () =>
    lab.visit({ as: 'family', slow: true }, (page) => openScreen(page, screen));

  const { ratio, text } = await compare(startAt(FAMILY_HOME), startAt(NOT_FOUND));
  return {
    name: 'Cold start to the family home, against not-found',
    value: ratio,
    target: 1.4,
    unit: 'times',
    details: [text],
  };
}
