import { Refusal } from './errors';
import type { StoredFile } from './files';

function invalid(name: string): Refusal {
  return new Refusal(422, `El camp «${name}» falta o no és vàlid.`);
}

function required<Value>(name: string, value: Value | null | undefined): Value {
  if (value == null) throw invalid(name);
  return value;
}

function toInt(name: string, value: unknown): number {
  const number = typeof value === 'string' ? Number(value) : value;
  if (typeof number !== 'number' || !Number.isInteger(number)) throw invalid(name);
  return number;
}

/**
 * Reads a query, a JSON body or a form alike. A missing or malformed field answers 422; the
 * `optional…` readers give null for one that is absent or blank.
 */
export class Fields {
  private readonly values: Record<string, unknown>;
  private readonly uploads: Map<string, StoredFile[]>;
  private readonly unread: Set<string>;
  private readonly nested = new Map<string, Fields[]>();

  constructor(raw: unknown, uploads = new Map<string, StoredFile[]>()) {
    this.values = typeof raw === 'object' && raw !== null ? { ...raw } : {};
    this.uploads = uploads;
    this.unread = new Set([...Object.keys(this.values), ...uploads.keys()]);
  }

  has(name: string): boolean {
    return this.values[name] !== undefined;
  }

  /** As it was sent, unchecked. */
  value(name: string): unknown {
    this.unread.delete(name);
    return this.values[name];
  }

  optionalText(name: string): string | null {
    const value = this.value(name) ?? '';
    if (typeof value !== 'string') throw invalid(name);
    return value.trim() || null;
  }

  text(name: string): string {
    return required(name, this.optionalText(name));
  }

  oneOf<const Value extends string>(name: string, values: readonly Value[]): Value {
    const text = this.text(name);
    const match = values.find((value) => value === text);
    return required(name, match);
  }

  date(name: string): string {
    const date = this.text(name);
    if (!/^\d{4}-\d\d-\d\d$/.test(date) || Number.isNaN(Date.parse(date))) throw invalid(name);
    return date;
  }

  /** A JSON list of dates. Empty when absent. */
  dates(name: string): string[] {
    const value = this.value(name);
    return Array.isArray(value) ? value.map((item) => new Fields({ [name]: item }).date(name)) : [];
  }

  /** A time of day, as HH:MM:SS. */
  time(name: string): string {
    const [, hour, minute] = /^([01]?\d|2[0-3]):([0-5]\d)(:[0-5]\d)?$/.exec(this.text(name)) ?? [];
    return `${required(name, hour).padStart(2, '0')}:${minute}:00`;
  }

  optionalInt(name: string): number | null {
    const value = this.value(name) ?? '';
    return value === '' ? null : toInt(name, value);
  }

  int(name: string): number {
    return required(name, this.optionalInt(name));
  }

  /** A JSON list, or ids joined by commas. Empty when absent. */
  ints(name: string): number[] {
    const value = this.value(name);
    const items = Array.isArray(value) ? value : (this.optionalText(name)?.split(',') ?? []);
    return items.map((item) => toInt(name, item));
  }

  optionalFlag(name: string): boolean | null {
    const value = this.value(name);
    return value == null ? null : ['true', '1'].includes(String(value));
  }

  flag(name: string): boolean {
    return required(name, this.optionalFlag(name));
  }

  /** A nested object. */
  record(name: string): Fields {
    return this.records(name)[0] ?? new Fields({});
  }

  /** A list of nested objects. Empty when absent. */
  records(name: string): Fields[] {
    const known = this.nested.get(name);
    if (known) return known;
    const items = [this.value(name) ?? []].flat().map((item) => new Fields(item));
    this.nested.set(name, items);
    return items;
  }

  files(name: string): StoredFile[] {
    this.unread.delete(name);
    return this.uploads.get(name) ?? [];
  }

  file(name: string): StoredFile {
    return required(name, this.files(name)[0]);
  }

  /** Those of the named fields that were sent, unchecked: the changes of a partial update. */
  pick<Target>(names: readonly (keyof Target & string)[]): Partial<Target> {
    const sent = names.filter((name) => this.has(name));
    return Object.fromEntries(sent.map((name) => [name, this.value(name)])) as Partial<Target>;
  }

  /** Names fields that the app rightly sends and the demo has no use for. */
  ignore(...names: string[]): void {
    for (const name of names) this.unread.delete(name);
  }

  /** Answers 422 for a field that no reader has asked for: it would seem saved and be gone. */
  refuseUnread(): void {
    const names = this.unreadNames().map((name) => `«${name}»`);
    if (names.length === 0) return;
    const message = `La demo no llegeix ${names.join(', ')}.`;
    // Many screens put a refusal in words of their own.
    console.warn(message);
    throw new Refusal(422, message);
  }

  private unreadNames(): string[] {
    const inner = [...this.nested].flatMap(([name, items]) =>
      items.flatMap((item) => item.unreadNames().map((unread) => `${name}.${unread}`)),
    );
    return [...new Set([...this.unread, ...inner])];
  }
}

async function readForm(request: Request): Promise<Fields> {
  // The app's typings describe React Native's FormData, which cannot be read back.
  const parts = (await request.formData()) as unknown as Iterable<[string, string | File]>;
  const texts: Record<string, string> = {};
  const uploads = new Map<string, StoredFile[]>();

  for (const [name, part] of parts) {
    if (typeof part === 'string') {
      texts[name] = part;
    } else {
      const bytes = new Uint8Array(await part.arrayBuffer());
      const file = { name: part.name, type: part.type, read: () => bytes };
      uploads.set(name, [...(uploads.get(name) ?? []), file]);
    }
  }
  return new Fields(texts, uploads);
}

export async function readBody(request: Request): Promise<Fields> {
  if (request.method === 'GET') return new Fields({});
  try {
    if (request.headers.get('Content-Type')?.includes('form')) return await readForm(request);
    return new Fields(JSON.parse((await request.text()) || '{}'));
  } catch {
    throw new Refusal(400, "No s'ha pogut llegir la petició.");
  }
}
