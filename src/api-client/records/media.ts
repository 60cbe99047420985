/** From the most open to the least: anyone, signed-in users, club members. */
export type MediaAccessLevel = 'public' | 'registrats' | 'club';
export type MediaScope = 'player' | 'activity' | 'club';
export type MediaType = 'photo' | 'video' | 'document';
export type MediaDocType = 'diploma' | 'certificate' | 'report';

export type MediaFolder = {
  id: number;
  name: string;
  scope: MediaScope;
  parent_id?: number | null;
  /** Absent or unrecognised counts as "club". */
  access_level?: MediaAccessLevel | null;
  /** A default folder cannot be renamed or deleted. */
  is_default?: boolean | null;
  /** The user may not open it. */
  locked?: boolean | null;
  items_count?: number | null;
};

/** A sub-folder, or a top folder of a child, of a group or (with no target) of the club. */
export type FolderCreateBody =
  | { name: string; parentId: number }
  | { name: string; scope: MediaScope; targetId?: number };

type MediaItem = {
  id: number;
  type: MediaType;
  title?: string | null;
  caption?: string | null;
  created_at?: string | null;
  /** "youtube" and "vimeo" can be embedded. */
  video_provider?: string | null;
  video_id?: string | null;
  video_url?: string | null;
};

export type MediaAsset = MediaItem & {
  original_filename?: string | null;
  file_url?: string | null;
  file_path?: string | null;
  material_date?: string | null;
  doc_type?: MediaDocType | null;
  /** Null marks a draft. */
  published_at?: string | null;
  /** Null follows the folder's level. */
  access_level?: MediaAccessLevel | null;
};

export type FeedPost = MediaItem & { asset?: MediaAsset | null };

export type AssetUploadOptions = { materialDate?: string | null; docType?: MediaDocType | null };

export type VideoUpload = {
  video_url: string;
  title?: string | null;
  caption?: string | null;
  material_date?: string | null;
};

export type AssetChanges = Pick<MediaAsset, 'title' | 'caption'>;
export type AssetPublication = { published: boolean } | { access_level: MediaAccessLevel | null };

export type MediaCounts = {
  photos?: number | null;
  videos?: number | null;
  documents?: number | null;
};

export type SessionMediaCounts = MediaCounts & {
  session_id: number;
  activity_name?: string | null;
  session_date: string;
};

export type PlayerMediaSummary = {
  individual?: MediaCounts | null;
  sessions?: SessionMediaCounts[] | null;
};

/** What a visitor would see after signing in. */
export type LockedMediaSummary = {
  total?: number | null;
  photo?: number | null;
  video?: number | null;
  document?: number | null;
  folders?: { name: string }[] | null;
};
