/*
 * Covers folders, the assets inside them and the public library. Reads that list media items pass
 * through `getMediaItems`, which evens out the item type and the envelope before a caller sees
 * them; folder lists and summaries come straight from the client. Files are uploaded as one
 * multipart form, while a video is posted as JSON with its URL to the same assets path. Reads use
 * the plain paths, and changes to folders and assets use the `/admin` ones.
 */
import { apiClient, type ApiResponse, type RequestPath } from '../core/client';
import { unwrapList, type DataBody } from '../core/envelopes';
import { appendFile, postMultipart, type FileDescriptor } from '../core/multipart';
import { path } from '../core/paths';
import { TIMEOUT_MS } from '../core/transport';
import type {
  AssetChanges,
  AssetPublication,
  AssetUploadOptions,
  FeedPost,
  FolderCreateBody,
  LockedMediaSummary,
  MediaAccessLevel,
  MediaAsset,
  MediaFolder,
  PlayerMediaSummary,
  VideoUpload,
} from '../records/media';

/**
 * Shared answer type of the four folder reads, so they can feed the same screen code without a
 * conversion.
 */
type Folders = DataBody<MediaFolder[]>;

/** The server calls a picture "photo" or "image"; past this point it is always "photo". */
async function getMediaItems<Item extends { type: string }>(
  from: RequestPath,
): Promise<ApiResponse<DataBody<Item[]>>> {
  const response = await apiClient.get<DataBody<Item[]>>(from);
  // Items are copied, not changed in place, and only when their type is "image": `{ id: 1, type:
  // 'image' }` becomes `{ id: 1, type: 'photo' }`, while an item of another type passes through as
  // the same object.
  const items = unwrapList(response.data).map((item) =>
    item.type === 'image' ? { ...item, type: 'photo' } : item,
  );
  // Wraps the list again after `unwrapList`, so callers find it at `response.data.data`; the other
  // fields of the response are kept.
  return { ...response, data: { data: items } };
}

export const foldersApi = {
  byPlayer: (playerId: number) => apiClient.get<Folders>(path`/players/${playerId}/folders`),
  /** In spite of its name and path, this takes a group's id. */
  byActivity: (scheduleId: number) =>
    apiClient.get<Folders>(path`/activities/${scheduleId}/folders`),
  byClub: () => apiClient.get<Folders>('/club/folders'),
  clubLibrary: () => getMediaItems<MediaAsset>('/club/library'),
  children: (folderId: number) => apiClient.get<Folders>(path`/folders/${folderId}/children`),
  create: (body: FolderCreateBody) => apiClient.post('/admin/folders', body),
  // Patches the same path as `setAccessLevel`. Each sends just its own field, so a rename carries
  // no access level and the other way round.
  rename: (folderId: number, name: string) =>
    apiClient.patch(path`/admin/folders/${folderId}`, { name }),
  setAccessLevel: (folderId: number, level: MediaAccessLevel) =>
    apiClient.patch(path`/admin/folders/${folderId}`, { access_level: level }),
  // The count in the answer may be missing or null, so callers need a fallback before showing it.
  publicar: (folderId: number) =>
    apiClient.post<DataBody<{ published?: number | null }>>(
      path`/admin/folders/${folderId}/publicar`,
    ),
  remove: (folderId: number) => apiClient.delete(path`/admin/folders/${folderId}`),
};

export const assetsApi = {
  inFolder: (folderId: number) => getMediaItems<MediaAsset>(path`/folders/${folderId}/assets`),
  // Sends all the files in one request, so they share one answer. The options default to an empty
  // object, which lets a caller leave them out.
  uploadBatch: async (
    folderId: number,
    files: readonly FileDescriptor[],
    { materialDate, docType }: AssetUploadOptions = {},
  ) => {
    const form = new FormData();
    // Awaited one at a time, so the parts stand in the form in the order of `files`. All must be
    // appended before the form is posted.
    for (const file of files) await appendFile(form, 'files[]', file);
    // An empty or absent date adds no part to the form, and the same goes for the document type
    // below.
    if (materialDate) form.append('material_date', materialDate);
    if (docType) form.append('doc_type', docType);
    // Each file has a request's time, or a phone's connection would never get a batch through.
    return postMultipart(path`/admin/folders/${folderId}/assets`, form, files.length * TIMEOUT_MS);
  },
  // Empty fields are treated in two ways. A blank title or caption becomes undefined, which JSON
  // leaves out, whereas a blank date is sent as an explicit null. The URL loses its surrounding
  // spaces, as pasted text often has them.
  uploadVideo: (folderId: number, video: VideoUpload) =>
    apiClient.post(path`/admin/folders/${folderId}/assets`, {
      video_url: video.video_url.trim(),
      title: video.title || undefined,
      caption: video.caption || undefined,
      material_date: video.material_date || null,
    }),
  update: (assetId: number, changes: AssetChanges) =>
    apiClient.patch(path`/admin/assets/${assetId}`, changes),
  publicacio: (assetId: number, body: AssetPublication) =>
    apiClient.patch(path`/admin/assets/${assetId}/publicacio`, body),
  remove: (assetId: number) => apiClient.delete(path`/admin/assets/${assetId}`),
  /** Relative to the server's origin, for `getMediaUrl`. */
  fileUrl: (assetId: number) => path`/api/v1/assets/${assetId}/file`.build(),
  playerSessionsMedia: (playerId: number) =>
    apiClient.get<DataBody<PlayerMediaSummary>>(path`/players/${playerId}/sessions-media`),
  playerSessionMedia: (playerId: number, sessionId: number) =>
    getMediaItems<MediaAsset>(path`/players/${playerId}/sessions/${sessionId}/media`),
};

export const publicLibraryApi = {
  feed: () => getMediaItems<FeedPost>('/public/library/feed'),
  locked: () => apiClient.get<DataBody<LockedMediaSummary>>('/public/library/locked'),
};
