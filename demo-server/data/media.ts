/*
 * Seeds the media folders and the photos, documents and videos filed in them. `photo`, `paper` and
 * `video` each make a partial asset, and `filed` completes it with the defaults, a folder and
 * dates taken from the demo clock. Folders have fixed ids, which the assets and the subfolders use
 * to point at them. Pictures and PDFs are generated in code, while a video is only a link split
 * into provider and id.
 */
import type { MediaAccessLevel, MediaDocType, MediaScope, MediaType } from '@/api-client';

import { timestampOf } from '../core/clock';
import type { StoredFile } from '../core/files';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { pdfFile } from '../drawing/pdf';
import { pitchPhoto } from '../drawing/pitch';
import { FOLDER, GROUP, PLAYER } from '../ids';

export type FolderRow = Row & {
  name: string;
  scope: MediaScope;
  /** The child or the group; null in the club's library. */
  target_id: number | null;
  /**
   * Null for a folder at the top level.
   */
  parent_id: number | null;
  access_level: MediaAccessLevel | null;
  is_default: boolean;
  members_only: boolean;
};

export type AssetRow = Row & {
  folder_id: number;
  type: MediaType;
  title: string | null;
  caption: string | null;
  /**
   * Null for a video, which has its link in `video_url`.
   */
  file: StoredFile | null;
  doc_type: MediaDocType | null;
  video_provider: string | null;
  video_id: string | null;
  video_url: string | null;
  /**
   * The day of the session that the material belongs to, which may differ from the day it was
   * added.
   */
  material_date: string | null;
  created_at: string;
  published_at: string | null;
  access_level: MediaAccessLevel | null;
};

export const FOLDER_DEFAULTS = {
  parent_id: null,
  access_level: null,
  is_default: false,
  members_only: false,
};

/**
 * Spread these first, so that real values win. They leave out `folder_id`, `type`, `created_at`
 * and `published_at`, which whoever builds the row has to give.
 */
export const ASSET_DEFAULTS = {
  title: null,
  caption: null,
  file: null,
  doc_type: null,
  video_provider: null,
  video_id: null,
  video_url: null,
  material_date: null,
  access_level: null,
};

/**
 * The first group of each pattern is the video id. Leave out the `g` flag: `videoOf` calls `test`
 * and then `exec` on the same pattern, and with the flag `exec` would start after the first match
 * and find nothing.
 */
const PROVIDERS = {
  youtube: /(?:youtu\.be\/|youtube\.com\/watch\?v=)([\w-]+)/,
  vimeo: /vimeo\.com\/(\d+)/,
};

/** A link of any other site is kept, with no provider and no id. */
export function videoOf(video_url: string) {
  // With no match the empty array makes the provider null and leaves `pattern` undefined, which in
  // turn makes the id null. The Vimeo link seeded below gives 'vimeo' and '100000001'; the
  // interview gives null for both.
  const [video_provider = null, pattern] =
    Object.entries(PROVIDERS).find(([, link]) => link.test(video_url)) ?? [];
  const video_id = pattern?.exec(video_url)?.[1] ?? null;
  return { type: 'video', video_url, video_provider, video_id } as const;
}

export function seedFolders(): FolderRow[] {
  // Each base fixes the scope together with its target, so a folder cannot get one without the
  // other.
  const club = { ...FOLDER_DEFAULTS, scope: 'club', target_id: null } as const;
  const group = { ...FOLDER_DEFAULTS, scope: 'activity', target_id: GROUP.aleviWednesday } as const;
  const pau = { ...FOLDER_DEFAULTS, scope: 'player', target_id: PLAYER.pau } as const;

  return [
    { ...club, id: FOLDER.memberDrills, name: 'Tècnica a casa', access_level: 'club' },
    { ...club, id: FOLDER.news, name: "Vida de l'acadèmia", access_level: 'registrats' },
    { ...club, id: FOLDER.highlights, name: 'Millors moments', access_level: 'public' },
    { ...club, id: FOLDER.goalkeeping, name: 'Porters', parent_id: FOLDER.memberDrills },
    { ...group, id: FOLDER.groupSessions, name: 'Sessions', is_default: true },
    { ...group, id: FOLDER.groupTournaments, name: 'Tornejos' },
    { ...group, id: FOLDER.autumnTournament, name: 'Tardor', parent_id: FOLDER.groupTournaments },
    { ...pau, id: FOLDER.pauDocuments, name: 'Diplomes i informes', is_default: true },
    { ...pau, id: FOLDER.pauPhotos, name: 'Fotos' },
    { ...pau, id: FOLDER.pauAnalysis, name: 'Anàlisi de vídeo', members_only: true },
  ];
}

type Content = Partial<AssetRow> & Pick<AssetRow, 'type'>;

function photo(name: string, title: string | null = null): Content {
  // The number comes from the lengths of the texts, so a photo is drawn with the same one at every
  // start: 'xuts.png' with 'Roda de xuts' gives 8 + 12 = 20, and 'escalfament.png' without a title
  // gives 15.
  return { type: 'photo', title, file: pitchPhoto(name, name.length + (title?.length ?? 0)) };
}

function paper(name: string, title: string, doc_type: MediaDocType | null = null): Content {
  const lines = ['Tavmir Sports', 'Document de mostra de la temporada.'];
  return { type: 'document', title, doc_type, file: pdfFile(name, [{ title, lines }]) };
}

function video(link: string, title: string): Content {
  return { ...videoOf(link), title };
}

export function seedAssets({ clock }: Db): AssetRow[] {
  /** The contents are listed newest first, a day apart. */
  const filed = (folder_id: number, daysAgo: number, contents: Content[]) =>
    contents.map((content, index) => {
      // The four items of the news folder, filed from day 3, get days 3 to 6 ago. The content is
      // spread after the dates, which lets the 'circuit.png' photo set `published_at` back to
      // null.
      const created_at = timestampOf(clock.day(-daysAgo - index));
      return { ...ASSET_DEFAULTS, folder_id, created_at, published_at: created_at, ...content };
    });

  // Only `material_date` follows the week. Each call files its contents from today backwards, so
  // the three sets overlap in `created_at`, and sorting by that does not put the sessions in
  // order.
  const ofWednesday = (weeks: number, contents: Content[]) => {
    const material_date = clock.weekday(weeks, 3);
    return filed(FOLDER.groupSessions, 0, contents).map((asset) => ({ ...asset, material_date }));
  };

  // The tournament folders and Pau's analysis folder get nothing, so the demo also has empty
  // folders.
  return numbered([
    ...filed(FOLDER.highlights, 1, [
      {
        ...photo('final-tardor.png', 'Campions del torneig de tardor'),
        caption: 'L’aleví va remuntar la final als últims cinc minuts. Enhorabona, equip!',
      },
      video('https://www.youtube.com/watch?v=tavmirGols1', 'Els millors gols del mes'),
    ]),
    ...filed(FOLDER.news, 3, [
      photo('portes-obertes.png', 'Jornada%20de%20portes%20obertes'),
      paper('calendari.pdf', 'Calendari de la temporada'),
      video('https://vimeo.com/100000001', 'Un dia al campus'),
      video('https://example.com/entrevista', 'Entrevista al coordinador'),
    ]),
    ...filed(FOLDER.memberDrills, 7, [
      { ...photo('circuit.png', 'Circuit de conducció'), published_at: null },
      video('https://youtu.be/tavmirToc01', 'Deu minuts de toc de pilota'),
      { ...paper('estiraments.pdf', "Guia d'estiraments"), access_level: 'registrats' },
    ]),
    ...filed(FOLDER.goalkeeping, 10, [photo('blocatge.png', 'Blocatge i caiguda')]),
    ...ofWednesday(-1, [
      photo('rondo.png', 'Rondo de quatre'),
      photo('partidet.png', 'Partidet final'),
      video('https://youtu.be/tavmirPas01', 'Sortida de pilota'),
      paper('informe-sessio.pdf', 'Informe de la sessió', 'report'),
    ]),
    ...ofWednesday(-3, [photo('escalfament.png'), photo('xuts.png', 'Roda de xuts')]),
    ...ofWednesday(-4, [paper('objectius.pdf', 'Objectius del trimestre')]),
    ...filed(FOLDER.pauDocuments, 12, [
      paper('diploma.pdf', 'Diploma del campus', 'diploma'),
      paper('certificat.pdf', "Certificat d'assistència", 'certificate'),
    ]),
    ...filed(FOLDER.pauPhotos, 20, [photo('primer-gol.png', 'El primer gol')]),
  ]);
}
