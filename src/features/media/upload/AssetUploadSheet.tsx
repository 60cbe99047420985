/*
 * Draws the sheet in which material for a folder is chosen, described, dated and sent. The state
 * lives in useAssetUpload: the source buttons set the form's mode, the mode decides whether the
 * video fields or the count of chosen files appear, and the parts write back through the same
 * change function. Submitting is left to the hook, which closes the sheet through onOpenChange
 * after a successful upload.
 */
import { t } from '@/i18n';
import {
  Button,
  Card,
  ChipChoice,
  ChoiceRow,
  Column,
  Icon,
  type IconName,
  Input,
  Row,
  Sheet,
  space,
  T,
  Text,
  TextLink,
} from '@/ui';

import { DOC_TYPES } from '../assets/docTypes';
import type { UploadForm } from './uploadForm';
import { type AssetUploadOptions, useAssetUpload } from './useAssetUpload';

/**
 * Each field passes only its own key to change, so editing the title leaves the link and the date
 * as they are.
 */
type FormProps = { form: UploadForm; change: (changes: Partial<UploadForm>) => void };

export function AssetUploadSheet(props: AssetUploadOptions) {
  const upload = useAssetUpload(props);
  const { form, change } = upload;
  // Only tells the owner to close the sheet. The form is not emptied and an upload on its way is
  // not cancelled, so both outlast a press on cancel.
  const close = () => props.onOpenChange(false);

  return (
    <Sheet open={props.open} onClose={close} title={t('media.upload.title')}>
      <Row reflow>
        <SourceButton
          icon="image"
          label={t('media.upload.photos')}
          testID="upload-src-photos"
          onPress={upload.pickPhotos}
        />
        <SourceButton
          icon="file-text"
          label={t('media.upload.documents')}
          testID="upload-src-docs"
          onPress={upload.pickDocs}
        />
        <SourceButton
          icon="video"
          label={t('media.upload.video')}
          selected={form.mode === 'video'}
          onPress={upload.chooseVideo}
        />
      </Row>
      {form.mode === 'video' ? (
        <VideoFields form={form} change={change} />
      ) : (
        <Selection form={form} change={change} />
      )}
      <MaterialDate form={form} change={change} />
      <Button
        full
        size="lg"
        testID="upload-submit"
        disabled={!upload.canSubmit}
        loading={upload.isUploading}
        onPress={upload.submit}
      >
        {t('media.upload.submit')}
      </Button>
      <TextLink center tone="secondary" onPress={close}>
        {t('common.cancel')}
      </TextLink>
    </Sheet>
  );
}

/**
 * Everything but icon, label and selected is handed on to the Card, so onPress and testID work
 * there directly.
 */
type SourceButtonProps = {
  icon: IconName;
  label: string;
  selected?: boolean;
  onPress: () => void;
  testID?: string;
};

/**
 * Only the video button passes selected. The other two open a picker and leave it undefined, so
 * they keep the secondary look, and the count below the row shows what they brought.
 */
function SourceButton({ icon, label, selected, ...card }: SourceButtonProps) {
  const tone = selected ? 'accent' : 'secondary';
  return (
    <Card
      {...card}
      flex
      pad={space.xs}
      aria-selected={selected}
      tint={T.surfaceMuted}
      borderColor={selected ? T.teal : T.borderStrong}
    >
      <Column align="center" padY="md">
        <Icon name={icon} size={22} tone={tone} />
        <Text size={13} weight={600} tone={tone} numberOfLines={1}>
          {label}
        </Text>
      </Column>
    </Card>
  );
}

/**
 * None of these inputs checks its text. An empty link only keeps the submit button disabled, and
 * title and caption are trimmed when they are sent.
 */
function VideoFields({ form, change }: FormProps) {
  return (
    <Column>
      <Input
        aria-label="Enllaç del vídeo"
        placeholder="https://www.youtube.com/watch?v=…"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        value={form.videoUrl}
        onChangeText={(videoUrl) => change({ videoUrl })}
      />
      <Input
        aria-label={t('biblioteca.camps.titol')}
        placeholder={t('biblioteca.camps.titol')}
        testID="input-video-titol"
        value={form.title}
        onChangeText={(title) => change({ title })}
      />
      <Input
        multiline
        aria-label={t('biblioteca.camps.text')}
        placeholder={t('biblioteca.camps.text')}
        testID="input-video-text"
        value={form.caption}
        onChangeText={(caption) => change({ caption })}
      />
    </Column>
  );
}

/**
 * Shown for photos and documents. The type chips appear for documents only, and one choice applies
 * to the whole batch.
 */
function Selection({ form, change }: FormProps) {
  const count = form.files.length;
  if (count === 0) return <Text variant="small">{t('media.upload.nothingSelected')}</Text>;

  return (
    <>
      <Text variant="strong">{t('media.upload.selectedCount', { count })}</Text>
      {form.mode === 'document' ? (
        <ChipChoice
          options={DOC_TYPES.map(({ code, labelKey }) => ({ value: code, label: t(labelKey) }))}
          value={form.docType}
          onChange={(docType) => change({ docType })}
        />
      ) : null}
    </>
  );
}

/**
 * Ticking generic hides the date but keeps it in the form. With 2026-01-01 typed, ticking and
 * unticking brings back 2026-01-01, while an upload sent with the tick on carries no date.
 */
function MaterialDate({ form, change }: FormProps) {
  return (
    <Column gap="xs">
      <ChoiceRow
        plain
        kind="checkbox"
        label={t('media.upload.generic')}
        selected={form.generic}
        onPress={() => change({ generic: !form.generic })}
      />
      {form.generic ? null : (
        <Input
          aria-label="Data del material"
          placeholder={t('media.upload.datePlaceholder')}
          keyboardType="numbers-and-punctuation"
          value={form.materialDate}
          onChangeText={(materialDate) => change({ materialDate })}
        />
      )}
    </Column>
  );
}
