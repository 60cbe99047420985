/*
 * Renders the demo payment page as a single HTML response with its styles inline.
 * hostedPageResponse fills in the title, the amount and the status line, and adds the buttons of
 * formOf until the page is paid. The form names no action, so it posts to the page's own address,
 * with outcome set to pay, fail or cancel by the button pressed.
 */
import type { HostedPageRow } from '../data/hostedPages';

const STYLE = `
  body { margin: 0; padding: 32px 20px; background: #f4f6fa; color: #14213d; font: 16px/1.4 system-ui, sans-serif; }
  main, form { display: grid; gap: 12px; }
  main { max-width: 360px; margin: auto; padding: 24px; border-radius: 16px; background: #fff; }
  h1, p { margin: 0; }
  h1 { font-size: 20px; }
  small { color: #5b6780; }
  strong { font-size: 32px; }
  button { padding: 14px; border: 1px solid #c9d1e0; border-radius: 10px; background: #fff; color: inherit; font: inherit; }
  button:first-child { border-color: #14213d; background: #14213d; color: #fff; }
`;

/**
 * Turns the five characters that have a meaning in HTML into numeric references, so that a title
 * containing an ampersand (code 38) is shown as written.
 */
function escaped(text: string): string {
  return text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

function formOf({ amount_cents }: HostedPageRow): string {
  return `<form method="post">
    <button name="outcome" value="pay">${amount_cents === null ? 'Guardar la targeta' : 'Pagar'}</button>
    <button name="outcome" value="fail">Simular una targeta rebutjada</button>
    <button name="outcome" value="cancel">Cancel·lar</button>
  </form>`;
}

export function hostedPageResponse(page: HostedPageRow, message = ''): Response {
  // 1250 cents read 12,50. A null amount means that a card is being saved: it counts as 0 here,
  // but the page then leaves the amount out.
  const euros = ((page.amount_cents ?? 0) / 100).toFixed(2).replace('.', ',');
  const status = page.is_paid ? 'Fet. Ja pots tornar a l’app.' : message;
  const html = `<!doctype html>
<html lang="ca">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Pagament de demostració</title>
<style>${STYLE}</style>
<main>
  <small>Pagament de demostració: no es fa cap càrrec real.</small>
  <h1>${escaped(page.title)}</h1>
  ${page.amount_cents === null ? '' : `<strong>${euros} €</strong>`}
  ${status && `<p role="status">${status}</p>`}
  ${page.is_paid ? '' : formOf(page)}
</main>`;
  return new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
}
