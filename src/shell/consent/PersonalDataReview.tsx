/*
 * Reads two independent queries, the child by id and the signed-in guardian's billing data, and
 * lays each out in the same kind of card. Either card can fill in before the other. A warning
 * waits until its own query is past the first load, so that data still on its way is not reported
 * as missing.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { fullName, joinFilled } from '@/lib/text';
import { myBillingQuery } from '@/queries/accounts';
import { playerQuery } from '@/queries/players';
import { Card, Eyebrow, T, Text } from '@/ui';

/** The child's and the guardian's data. What is missing is pointed out, but never blocks. */
export function PersonalDataReview({ playerId }: { playerId: number }) {
  // An id of 0, a negative one or NaN sends no request, and the card is drawn without the child's
  // data.
  const child = useQuery({
    ...playerQuery(playerId),
    enabled: Number.isFinite(playerId) && playerId > 0,
  });
  // The warning needs both dni and address_line to be filled: an address without a dni still
  // warns, although the dni is not among the details shown.
  const guardian = useQuery(myBillingQuery());
  const me = guardian.data;

  return (
    <>
      <Person
        heading={t('confirmDades.player')}
        name={fullName(child.data)}
        details={[child.data?.dni]}
      >
        {!isFirstLoad(child) && !child.data?.dni && (
          <Text variant="caption" tone="warning">
            {t('confirmDades.faltaDocument')}
          </Text>
        )}
      </Person>
      <Person
        heading={t('confirmDades.guardian')}
        name={fullName(me)}
        details={[
          me?.email,
          me?.address_line,
          joinFilled(', ', [me?.postal_code, me?.city, me?.province_name]),
        ]}
      >
        {!isFirstLoad(guardian) && !(me?.dni && me.address_line) && (
          <Text variant="caption" tone="warning" testID="confirmacio-falten-dades">
            {t('confirmDades.faltenDades')}
          </Text>
        )}
      </Person>
    </>
  );
}

type PersonProps = {
  heading: string;
  name: string;
  details: (string | null | undefined)[];
  children: ReactNode;
};

/**
 * Null, undefined and empty details are dropped before the list is drawn, so callers can pass
 * optional fields as they come without leaving blank lines.
 */
function Person({ heading, name, details, children }: PersonProps) {
  return (
    <Card tint={T.surfaceMuted} pad={14} gap="xs">
      <Eyebrow>{heading}</Eyebrow>
      <Text variant="strong">{name}</Text>
      {details.filter(Boolean).map((detail, index) => (
        <Text key={index} variant="small">
          {detail}
        </Text>
      ))}
      {children}
    </Card>
  );
}
