import type { App } from './startApp';

/** Opens the select with this test id and picks the option with this value. */
export async function choose(app: App, select: string, value: number | string) {
  await app.press(select);
  await app.press(`${select}-option-${value}`);
}
