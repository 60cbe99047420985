import type { MediaAccessLevel, MediaAsset, MediaFolder, MediaScope } from '@/api-client';
import { t } from '@/i18n';
import { type IconName, T } from '@/ui';

/** Most open first. The server applies the levels; the app never filters by them. */
export const NIVELLS: readonly MediaAccessLevel[] = ['public', 'registrats', 'club'];

export const NIVELL_ICONA: Record<MediaAccessLevel, IconName> = {
  public: 'globe',
  registrats: 'users',
  club: 'lock',
};

export const NIVELL_COLOR: Record<MediaAccessLevel, string> = {
  public: T.teal,
  registrats: T.tSecondary,
  club: T.tTertiary,
};

export const ICONA_HERETA: IconName = 'folder';

/** Null is the choice of following the folder. */
export function levelLabel(level: MediaAccessLevel | null): string {
  return t(`biblioteca.nivell.${level ?? 'hereta'}`);
}

function knownLevel(code: string | null | undefined): MediaAccessLevel | null {
  return NIVELLS.find((level) => level === code) ?? null;
}

export function nivellDeCarpeta(folder: Pick<MediaFolder, 'access_level'>): MediaAccessLevel {
  return knownLevel(folder.access_level) ?? 'club';
}

/** Null when the asset follows its folder. */
export function nivellDAsset(asset: Pick<MediaAsset, 'access_level'>): MediaAccessLevel | null {
  return knownLevel(asset.access_level);
}

export function esMesObert(a: MediaAccessLevel, b: MediaAccessLevel): boolean {
  return NIVELLS.includes(a) && NIVELLS.indexOf(a) < NIVELLS.indexOf(b);
}

export function carpetesMesObertesPrimer(folders: readonly MediaFolder[]): MediaFolder[] {
  return NIVELLS.flatMap((level) => folders.filter((folder) => nivellDeCarpeta(folder) === level));
}

/** Drafts, publishing and levels exist only in the club's library. */
export function potPublicarContingut(scope: MediaScope, canManage: boolean): boolean {
  return canManage && scope === 'club';
}

/** A top folder's level covers everything inside it, so a sub-folder has none. */
export function potPortarNivell(
  folder: Pick<MediaFolder, 'scope' | 'parent_id'>,
  canManage: boolean,
): boolean {
  return potPublicarContingut(folder.scope, canManage) && folder.parent_id == null;
}

/** An asset that lacks the field altogether counts as published. */
export function esEsborrany(asset: Pick<MediaAsset, 'published_at'>): boolean {
  return asset.published_at === null;
}
