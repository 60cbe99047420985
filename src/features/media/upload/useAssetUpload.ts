/*
 * Holds the upload form and sends it. Picking or typing changes the form, submit sends a copy of
 * it together with the folder, and the answer decides whether the form is emptied and the sheet
 * closed. Both steps first compare the sent copy with the form, because the user can go on editing
 * while the upload runs.
 */
import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import { assetsApi, type FileDescriptor, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { elServidorDiuQueEsMassaGran, LIMIT_PUJADA_MB } from '@/lib/uploadLimits';
import { alertError, pickDocuments, pickImages, useAlertingMutation, useFormState } from '@/ui';

import { emptyUploadForm, holdSameMaterial, isReadyToUpload, type UploadForm } from './uploadForm';

export type AssetUploadOptions = {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  folderId: number | null;
  /** What an upload makes stale besides the folder's list. */
  countKeys: readonly QueryKey[];
  defaultMaterialDate?: string | null;
};

/**
 * The folder travels with the form, so the answer refreshes the list of the folder that was sent
 * to, even if another one is open by then.
 */
type Upload = UploadForm & { folderId: number };

function send({ folderId, mode, ...form }: Upload) {
  const materialDate = form.generic ? null : form.materialDate;
  if (mode !== 'video') {
    // The form always has a document type, so photos must drop it here.
    const docType = mode === 'document' ? form.docType : null;
    return assetsApi.uploadBatch(folderId, form.files, { materialDate, docType });
  }
  return assetsApi.uploadVideo(folderId, {
    video_url: form.videoUrl,
    title: form.title.trim(),
    caption: form.caption.trim(),
    material_date: materialDate,
  });
}

function failureAlert(error: Error) {
  // A file too large for the server gets a message that names the limit. Other failures are worded
  // by status.
  if (!elServidorDiuQueEsMassaGran(error))
    return { byStatus: PERHAPS_DONE, fallback: 'media.upload.failed' } as const;
  const message = t('upload.tooBigServer', { limit: LIMIT_PUJADA_MB });
  return { title: t('upload.tooBigTitle'), message };
}

/** The form outlives the closed sheet: only a successful upload empties it. */
export function useAssetUpload(options: AssetUploadOptions) {
  const { open, onOpenChange, folderId, countKeys, defaultMaterialDate } = options;
  const [form, change, setForm] = useFormState(() => emptyUploadForm(defaultMaterialDate));

  // Each opening starts again from the default date.
  const preset = open ? defaultMaterialDate : null;
  // The preset is null while the sheet is closed, so reopening with the same date counts as a
  // change: 2026-11-11, null, 2026-11-11. The comparison also stops the state set during render
  // from looping.
  const [appliedPreset, setAppliedPreset] = useState(preset);
  if (preset !== appliedPreset) {
    setAppliedPreset(preset);
    if (preset) change({ generic: false, materialDate: preset });
  }

  // Keeps the document type, so the next batch starts with the same one.
  const emptied = ({ docType }: UploadForm) => emptyUploadForm(defaultMaterialDate, docType);

  const upload = useAlertingMutation({
    mutationFn: send,
    opening: open,
    rowOf: (sent) => sent.folderId,
    busy: 'untilAnswered',
    invalidates: (_, sent) => [queryKeys.media.assetsInFolder(sent.folderId), ...countKeys],
    errorAlert: failureAlert,
    onAccepted: (_, sent) =>
      setForm((current) => (holdSameMaterial(current, sent) ? emptied(current) : current)),
    onSuccess(_, sent) {
      // What was picked meanwhile has not been sent yet.
      if (holdSameMaterial(form, sent)) onOpenChange(false);
    },
  });

  function select(mode: UploadForm['mode'], picking: Promise<FileDescriptor[]>) {
    // An empty pick changes nothing, so the earlier mode and files stay.
    picking.then(
      (files) => files.length > 0 && change({ mode, files }),
      () => alertError(),
    );
  }

  return {
    form,
    change,
    pickPhotos: () => select('photo', pickImages({ multiple: true, askPermission: false })),
    pickDocs: () => select('document', pickDocuments({ multiple: true })),
    chooseVideo: () => change({ mode: 'video', files: [] }),
    canSubmit: folderId !== null && isReadyToUpload(form),
    isUploading: upload.isPending,
    submit() {
      if (folderId !== null) upload.mutate({ ...form, folderId });
    },
  };
}
