import { expect, type Locator, type Page } from '@playwright/test';

import { DEFAULT_SIGN_IN_CODE, DEMO_ACCOUNTS, type DemoAccount } from '../demo-server/accounts';
import { pdfFile } from '../demo-server/drawing/pdf';

type Upload = { name: string; mimeType: string; buffer: Buffer };

const note = pdfFile('informe.pdf', [{ title: 'Justificant mèdic', lines: ['Cal repòs.'] }]);

export const DOCTORS_NOTE: Upload = {
  name: note.name,
  mimeType: note.type,
  buffer: Buffer.from(note.read()),
};

// The screens beneath the one on show stay in the page, hidden, with ids and texts of their own.
export function shown(page: Page, testId: string | RegExp) {
  return page.getByTestId(testId).filter({ visible: true });
}

export function shownText(page: Page, text: string | RegExp) {
  return page.getByText(text, { exact: true }).filter({ visible: true });
}

/** Of two buttons with one name, the last is on top: in a sheet or a dialog. */
export function press(within: Page | Locator, name: string) {
  return within.getByRole('button', { name, exact: true }).last().click();
}

export async function pickFiles(button: Locator, files: Upload | Upload[]) {
  const chooser = button.page().waitForEvent('filechooser');
  await button.click();
  await (await chooser).setFiles(files);
}

/** Fills in the sign-in screen, which is already on show. */
export async function signIn(page: Page, account: DemoAccount) {
  await page.getByTestId('input-email').fill(DEMO_ACCOUNTS[account].email);
  await page.getByTestId('btn-send-code').click();
  await page.getByTestId('input-code').fill(DEFAULT_SIGN_IN_CODE);
  await page.getByTestId('btn-verify-code').click();
}

export async function signInFromLanding(page: Page, account: DemoAccount) {
  await shown(page, 'btn-landing-login').click();
  await signIn(page, account);
}

/** Starts an enrolment from the family's payments, and picks its service, option and groups. */
export async function chooseEnrolment(page: Page, ...choices: (string | RegExp)[]) {
  await press(page, 'Nova inscripció');
  for (const choice of choices) await shownText(page, choice).click();
}

export async function goToHostedPage(page: Page) {
  await press(page, 'Anar a pagar');
  await page.getByTestId('confirmacio-confirmar').click();
  await expect(page).toHaveTitle('Pagament de demostració');
}

export async function payOnHostedPage(page: Page) {
  await expect(page).toHaveTitle('Pagament de demostració');
  await press(page, 'Pagar');
  await expect(shown(page, 'checkout-confirmed')).toBeVisible();
}

/** Says that the child of a session's card is ill, which brings the offer of a make-up. */
export async function declareIllness(card: Locator) {
  const page = card.page();
  await press(card, 'No vindrà');
  await page.getByTestId('absence-sheet').getByText('Malaltia').click();
  await expect(page.getByText('Vols sol·licitar la recuperació?')).toBeVisible();
}

/** Takes up that offer, with the doctor's note. */
export async function requestMakeUp(page: Page, name = DOCTORS_NOTE.name) {
  await press(page, 'Sol·licitar ara');
  await expect(page.getByRole('radio', { name: /^Malaltia/ })).toBeChecked();
  await pickFiles(page.getByTestId('recovery-pick-file'), { ...DOCTORS_NOTE, name });
  await expect(page.getByTestId('recovery-doc-name')).toHaveText(name);
  await page.getByRole('checkbox').click();
  await press(page, 'Enviar sol·licitud');
  await press(page, 'OK');
}

export async function readDocument(page: Page) {
  await page.getByTestId('view-document').click();
  await expect(page.getByTestId('document-pdf')).toBeVisible();
  await expect(page.getByTestId('document-loading')).toBeHidden();
  await expect(page.getByTestId('protected-file-error')).toBeHidden();
  await page.getByTestId('protected-file-close').click();
}

/** Approves the make-up request on show, and offers the family two or more sessions. */
export async function approveAndPropose(page: Page, sessionIds: number[]) {
  await press(page, 'Aprovar manualment');
  await press(page, 'Buscar sessions candidates');
  for (const id of sessionIds) await page.getByTestId(`recovery-candidate-${id}`).click();
  const bar = page.getByTestId('recovery-sticky-propose');
  await expect(bar).toBeInViewport({ ratio: 1 });
  await press(bar, `Proposar ${sessionIds.length} opcions al guardian`);
  await page.getByTestId('app-dialog-btn-0').click();
}

export async function chooseMakeUp(option: Locator) {
  const page = option.page();
  await option.click();
  await press(page, 'Sí, escollir');
  await page.getByTestId('app-dialog-btn-0').click();
  await expect(shownText(page, 'Recuperació programada')).toBeVisible();
}

export async function openMarkingList(page: Page, sessionId: number) {
  await shown(page, 'tab-coach').click();
  await shown(page, `coach-session-${sessionId}`).click();
}

export async function mark(playerRow: Locator, status: 'Present' | 'Absent') {
  await playerRow.getByRole('button', { name: status }).click();
  await expect(playerRow.getByTestId('attendance-pill')).toHaveText(status);
}
