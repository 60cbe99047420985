/*
 * Shows one market window as a card: a row that leads to its detail, a switch that opens or closes
 * it, and the buttons to edit, delete or see its transfers. It holds no state; the callbacks and
 * busy flags come from the parent, and the item is the only source of what is drawn.
 */
import { router } from 'expo-router';

import type { MarketWindow } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, ListCard, ListRow, Row, Spacer, Text, ToggleRow } from '@/ui';

import { EditDeleteButtons } from '../EditDeleteButtons';
import { windowRowMeta } from './windowRules';
import { WindowState } from './WindowState';

type Props = {
  item: MarketWindow;
  /**
   * Gets no new value, because the parent decides between opening and closing from the item
   * itself.
   */
  onToggle: () => void;
  /** Some window is being opened or closed, or this one does not show it yet. */
  isSwitching: boolean;
  onEdit: () => void;
  onDelete: () => void;
  isDeleting: boolean;
};

export function WindowCard({ item, onToggle, isSwitching, onEdit, onDelete, isDeleting }: Props) {
  // For item 7, idOf('toggle') gives market-window-toggle-7. The tests build the same strings, so
  // a renamed part breaks them.
  const idOf = (part: string) => `market-window-${part}-${item.id}`;
  const openDetail = () => router.push(routes.admin.league.marketWindow(item.id));

  // The switch and the state badge both read item.is_open, so a press alone moves neither; they
  // change when a refreshed item arrives.
  return (
    <ListCard testID={idOf('card')}>
      <ListRow
        title={item.name}
        titleLines={1}
        right={<WindowState isOpen={item.is_open} testID={idOf('state')} />}
        onPress={openDetail}
        testID={idOf('row')}
        titleTestID={idOf('name')}
      >
        <Text variant="caption" testID={idOf('meta')}>
          {windowRowMeta(item)}
        </Text>
      </ListRow>
      <ToggleRow
        last
        label={t('league.market.isOpen')}
        value={Boolean(item.is_open)}
        onChange={onToggle}
        disabled={isSwitching}
        testID={idOf('toggle')}
      />
      <Row wrap padX="lg" padY="md">
        <EditDeleteButtons
          onEdit={onEdit}
          onDelete={onDelete}
          isDeleting={isDeleting}
          testIDOf={idOf}
        />
        <Spacer />
        <Button size="sm" onPress={openDetail} testID={idOf('transfers')}>
          {t('league.market.transfers')}
        </Button>
      </Row>
    </ListCard>
  );
}
