import { type BackEnd, json } from '../../backEnd';
import type { RouteRow } from '../routeTable';

export type Fault = {
  /** Makes the back end misbehave. */
  prepare?: (backEnd: BackEnd) => void;
  /** Takes the place of every route parameter. */
  garbage?: string;
};

type Change = (value: unknown, name: string) => unknown;

/** Every load but the health probe, whose failure covers the app with a screen of its own. */
const LOADS = /^\/(?!health$)/;

/** What makes a record that record, and a user who they are. No server leaves these out. */
const IDENTITY = /^(id|user_id|tavmir_roles|data)$/;

/** Free text, as opposed to the codes, dates and addresses that also travel as text. */
const FREE_TEXT = /(name|title|label|description|notes?|body|text|message|reason|city|address\w*)$/;

const HOSTILE_TEXT = `<img src=x onerror=alert(1)> {{count}} $t(common.save) % \u202Eمرحبا 🧑‍🦽 (${'Llarguíssim'.repeat(40)}`;

const ADDRESS = /(url|_path|photo|logo|badge|image)$/;

/** Each looks like the back end, or turns into another host once the back end's origin is put before it. */
const FOREIGN_ADDRESSES = [
  'https://api.example.com.example.net/a.png',
  'https://api.example.com@example.net/a.png',
  '.example.net/a.png',
  '@example.net/a.png',
];

const isNested = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Applies `change` to every field at every depth, outermost first. */
function changeFields(value: unknown, change: Change): unknown {
  if (Array.isArray(value)) return value.map((item) => changeFields(item, change));
  if (!isNested(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      changeFields(IDENTITY.test(name) ? field : change(field, name), change),
    ]),
  );
}

function everyLoad(answer: () => Response): Fault {
  return { prepare: (backEnd) => backEnd.intercept('GET', LOADS, async () => answer()) };
}

function everyBody(rewrite: (body: unknown) => unknown): Fault {
  return { prepare: (backEnd) => backEnd.rewrite('GET', LOADS, rewrite) };
}

const everyField = (change: Change) => everyBody((body) => changeFields(body, change));

function swapEnvelope(body: unknown) {
  if (Array.isArray(body)) return { data: body };
  return isNested(body) && 'data' in body && Array.isArray(body.data) ? body.data : body;
}

function everyAddressForeign(): Fault {
  let turn = 0;
  return everyField((value, name) =>
    ADDRESS.test(name) && !isNested(value)
      ? FOREIGN_ADDRESSES[turn++ % FOREIGN_ADDRESSES.length]
      : value,
  );
}

export const FAULTS = {
  'every load answers 500': everyLoad(() => json({ error: { message: 'Error intern' } }, 500)),
  'every load answers 404': everyLoad(() => json({ error: 'Not found' }, 404)),
  'the connection drops': { prepare: (backEnd) => backEnd.drop('GET', LOADS) },
  'every body is empty': everyLoad(() => new Response('')),
  'lists come in their other envelope': everyBody(swapEnvelope),
  'plain fields are absent': everyField((value) => (isNested(value) ? value : undefined)),
  'plain fields are null': everyField((value) => (isNested(value) ? value : null)),
  'nested fields are absent': everyField((value) => (isNested(value) ? undefined : value)),
  'nested fields are null': everyField((value) => (isNested(value) ? null : value)),
  'texts are hostile': everyField((value, name) =>
    typeof value === 'string' && FREE_TEXT.test(name) ? HOSTILE_TEXT : value,
  ),
  'addresses point to other hosts': everyAddressForeign(),
  'route parameters climb out of the path': { garbage: '../../../escaped?x=1#' },
  'route parameters are no ids': { garbage: '-1.5e3' },
  'route parameters are broken escapes': { garbage: '%' },
} satisfies Record<string, Fault>;

export function withGarbage(row: RouteRow, garbage: string): RouteRow {
  const names = Object.keys(row.params ?? {});
  return { ...row, params: Object.fromEntries(names.map((name) => [name, garbage])) };
}
