import { t } from '@/i18n';
import { openUrl } from '@/platform/links';
import { Button, Card, Icon, Row, Text } from '@/ui';

import { telefonPerWhatsapp, whatsappLink } from './whatsapp';

type Props = {
  /** The academy's phone, as it comes with the lists of groups. */
  whatsapp: string | null | undefined;
  nomDelGrup?: string | null;
  testID?: string;
};

/** Explains a group of another level than the child's, and how to ask for a trial in it. */
export function AvisNivellNoEncaixa({ whatsapp, nomDelGrup, testID = 'avis-nivell' }: Props) {
  const phone = telefonPerWhatsapp(whatsapp);
  const message = nomDelGrup
    ? t('nivell.whatsappText', { grup: nomDelGrup })
    : t('nivell.whatsappTextSenseGrup');

  return (
    <Card gap="md" testID={testID}>
      <Row gap="md" align="start">
        <Icon name="info" size={18} tone="warning" />
        <Text variant="small" flex>
          {t('nivell.avis')}
        </Text>
      </Row>
      {phone ? (
        <Button
          variant="outline"
          icon="message-circle"
          full
          testID={`${testID}-whatsapp`}
          onPress={() => void openUrl(whatsappLink(phone, message)).catch(() => {})}
        >
          {t('nivell.whatsappCta')}
        </Button>
      ) : null}
    </Card>
  );
}
