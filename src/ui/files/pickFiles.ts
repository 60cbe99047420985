import { currentSession, hasSessionEnded, type FileDescriptor } from '@/api-client';
import { t } from '@/i18n';
import { UNKNOWN_MIME_TYPE } from '@/lib/mimeTypes';
import { LIMIT_JUSTIFICANT_MB, LIMIT_PUJADA_MB, mbDe, primerQueNoCap } from '@/lib/uploadLimits';
import { openDocumentPicker } from '@/platform/documentPicker';
import {
  type ImageOptions,
  openCamera,
  openImageLibrary,
  requestCameraPermission,
  requestLibraryPermission,
} from '@/platform/imagePicker';
import type { PickedFile } from '@/platform/pickedFile';

import { crossAlert } from '../dialogs/alerts';

const LIMITS = {
  upload: { mb: LIMIT_PUJADA_MB, refusal: 'upload.tooBigBody' },
  justification: { mb: LIMIT_JUSTIFICANT_MB, refusal: 'upload.tooBigJustificant' },
} as const;

type Limit = keyof typeof LIMITS | 'none';

let isPicking = false;

/** A picker takes a moment to cover the screen, and a second tap meanwhile must not open another. */
async function oneAtATime(pick: () => Promise<PickedFile[]>): Promise<PickedFile[]> {
  if (isPicking) return [];
  isPicking = true;
  const session = currentSession();
  try {
    const files = await pick();
    // What one account picked must not be sent in the name of the next.
    return hasSessionEnded(session) ? [] : files;
  } finally {
    isPicking = false;
  }
}

/** One file over the limit drops the whole pick, with an alert. */
async function withinLimit(files: PickedFile[], limit: Limit): Promise<PickedFile[]> {
  if (limit === 'none') return files;
  const { mb, refusal } = LIMITS[limit];
  const tooBig = await primerQueNoCap(files, (file) => file.size, mb);
  if (!tooBig) return files;
  crossAlert(t('upload.tooBigTitle'), t(refusal, { mida: mbDe(tooBig.bytes), limit: mb }));
  return [];
}

type PickImagesOptions = ImageOptions & {
  /** Takes a photo instead, falling back on the library when the camera fails. */
  camera?: boolean;
  /** False opens the library without asking for the permission first. */
  askPermission?: boolean;
  onDenied?: () => void;
  limit?: Limit;
  /** The name of an image that the picker gives none for. */
  fallbackName?: (position: number) => string;
};

async function chooseImages(options: PickImagesOptions): Promise<PickedFile[]> {
  const { camera, askPermission = true, onDenied } = options;
  const requestPermission = camera ? requestCameraPermission : requestLibraryPermission;
  if (askPermission && !(await requestPermission())) {
    onDenied?.();
    return [];
  }
  if (!camera) return openImageLibrary(options);
  return openCamera(options).catch(() => chooseImages({ ...options, camera: false }));
}

/** Images ready to upload. Empty when the user cancels, denies the permission or picks one too big. */
export async function pickImages(options: PickImagesOptions = {}): Promise<FileDescriptor[]> {
  const { limit = 'upload', fallbackName = (position) => `photo-${position}.jpg` } = options;
  const images = await withinLimit(await oneAtATime(() => chooseImages(options)), limit);
  return images.map(({ uri, name, type }, position) => ({
    uri,
    name: name || fallbackName(position),
    type: type || 'image/jpeg',
  }));
}

type PickDocumentsOptions = {
  mimeTypes?: string[];
  multiple?: boolean;
  limit?: Limit;
  fallbackType?: string;
};

/** Documents ready to upload, by default PDFs and images. Empty when the user cancels or picks one too big. */
export async function pickDocuments({
  mimeTypes = ['application/pdf', 'image/*'],
  multiple,
  limit = 'upload',
  fallbackType = UNKNOWN_MIME_TYPE,
}: PickDocumentsOptions = {}): Promise<FileDescriptor[]> {
  const picked = await oneAtATime(() => openDocumentPicker(mimeTypes, multiple));
  const documents = await withinLimit(picked, limit);
  return documents.map(({ uri, name, type }) => ({
    uri,
    name: name || 'document',
    type: type || fallbackType,
  }));
}
