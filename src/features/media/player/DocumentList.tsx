/*
 * Lists documents as cards with an icon, a name and a line of details, and a download button if
 * the caller wants one. It holds no state and does no downloading; the press goes back to the
 * caller with the document.
 */
import type { MediaAsset } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { Card, Column, IconBox, space, Text } from '@/ui';

import { assetName } from '../assets/assetDisplay';
import { documentGlyph } from '../assets/docTypes';
import { RowAction } from '../assets/RowAction';

type DocumentListProps = {
  documents: readonly MediaAsset[];
  /**
   * Without it the cards have no download button.
   */
  onDownloadPress?: (document: MediaAsset) => void;
};

/**
 * Returns the bare cards with no container around them, so spacing and scrolling are up to the
 * parent, and an empty list draws nothing.
 */
export function DocumentList({ documents, onDownloadPress }: DocumentListProps) {
  return documents.map((document) => {
    const name = assetName(document, t('media.document'));
    // A document without a type contributes only its date. When the joined text is empty, the
    // caption below is left out.
    const details = joinWithDots(
      document.doc_type && tCode('media.docType', document.doc_type),
      formatDate(document.material_date),
    );
    return (
      <Card key={document.id} row gap="md" pad={space.md} testID={`asset-${document.id}`}>
        <IconBox icon={documentGlyph(document)} size={40} />
        <Column flex gap="xxs">
          <Text variant="strong" numberOfLines={2}>
            {name}
          </Text>
          {details ? <Text variant="caption">{details}</Text> : null}
        </Column>
        {onDownloadPress ? (
          <RowAction action="download" name={name} onPress={() => onDownloadPress(document)} />
        ) : null}
      </Card>
    );
  });
}
