import type { FileDescriptor, MediaDocType } from '@/api-client';

export type UploadForm = {
  mode: 'photo' | 'document' | 'video';
  files: FileDescriptor[];
  videoUrl: string;
  title: string;
  caption: string;
  /** Generic material belongs to no day. */
  generic: boolean;
  materialDate: string;
  docType: MediaDocType;
};

export function emptyUploadForm(
  defaultMaterialDate: string | null | undefined,
  docType: MediaDocType = 'certificate',
): UploadForm {
  return {
    mode: 'photo',
    files: [],
    videoUrl: '',
    title: '',
    caption: '',
    generic: !defaultMaterialDate,
    materialDate: defaultMaterialDate ?? '',
    docType,
  };
}

/** What is said of the material does not count: sent again for that, it would be there twice. */
export function holdSameMaterial(one: UploadForm, other: UploadForm): boolean {
  if (one.mode !== other.mode) return false;
  return one.mode === 'video' ? one.videoUrl === other.videoUrl : one.files === other.files;
}

/** Only the date's shape is checked here; whether the link or the day exists is for the server. */
export function isReadyToUpload({ mode, files, videoUrl, generic, materialDate }: UploadForm) {
  const hasMaterial = mode === 'video' ? videoUrl.trim() !== '' : files.length > 0;
  return hasMaterial && (generic || /^\d{4}-\d{2}-\d{2}$/.test(materialDate));
}
