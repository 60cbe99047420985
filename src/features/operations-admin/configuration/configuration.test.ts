/*
 * Checks the configuration screen: which files the exports save on the fake device, and how the
 * figures on AI checks read.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

test('saves both exports, also once the token has expired, and says when one fails', async () => {
  const app = await startApp('/admin/configuracio', { as: 'admin' });

  await app.press('export-insurance');
  // The second download meets expired tokens and must still be saved, with no dialog.
  app.server.expireAccessTokens();
  await app.press('export-billing');
  expect(device.savedFiles.map(({ name }) => name)).toEqual(['insurance.xlsx', 'billing.xlsx']);
  expect(app.requests('GET', '/admin/export/billing.xlsx')[0]?.query).toEqual({});
  await app.seesNo('app-dialog');

  app.fail('GET', '/admin/export/billing.xlsx', 500);
  await app.press('export-billing');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  // Still the two from before: the failed download has saved nothing.
  expect(device.savedFiles).toHaveLength(2);
});

test('a month without checks reads as zero, with the tokens of both directions', async () => {
  const usage = { count: 0, cost_usd: 0, input_tokens: 12_000, output_tokens: 345 };
  const app = await startApp('/admin/configuracio', {
    as: 'admin',
    prepare: ({ answer }) => answer('GET', '/admin/ai-usage', usage),
  });

  await app.sees('0');
  await app.sees('$0.00');
  // The sum of 12000 and 345. \D accepts whichever separator the digits are grouped with.
  await app.sees(/^12\D345 tokens$/);

  await app.press('Pagaments');
  await app.isAt('/admin/pagaments');
});
