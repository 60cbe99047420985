/*
 * Converts market windows between the API shape and the form, checks the form before saving and
 * writes the line of details under a window's name. The form keeps its inputs as text, so the
 * checks work on what was typed, and conversion to numbers and nulls waits until the payload is
 * built.
 */
import type { CreateMarketWindowBody, MarketWindow } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, isoDay } from '@/lib/dates';
import { readWholeNumber, valueOrNull } from '@/lib/numbers';
import { joinFilled, joinWithDots } from '@/lib/text';

export const WINDOW_NAME_MAX = 60;

export type WindowForm = {
  season_id: string;
  name: string;
  window_number: string;
  is_main: boolean;
  opens_at: string;
  closes_at: string;
};

export const WINDOW_FORM_INITIAL: WindowForm = {
  season_id: '',
  name: '',
  window_number: '1',
  is_main: false,
  opens_at: '',
  closes_at: '',
};

export function windowItemToForm(item: MarketWindow): WindowForm {
  return {
    season_id: String(item.season_id ?? ''),
    name: item.name ?? '',
    window_number: String(item.window_number ?? ''),
    is_main: Boolean(item.is_main),
    opens_at: isoDay(item.opens_at),
    closes_at: isoDay(item.closes_at),
  };
}

/**
 * Call it only with a form that canSaveWindow accepts: Number('') is 0, so a blank number would be
 * sent as 0. When editing, the season may be blank because the update leaves it out.
 */
export function windowFormToPayload(form: WindowForm): CreateMarketWindowBody {
  return {
    season_id: Number(form.season_id),
    name: form.name.trim(),
    window_number: Number(form.window_number),
    is_main: form.is_main,
    opens_at: form.opens_at || null,
    closes_at: form.closes_at || null,
  };
}

/**
 * Gives null for whatever is not a whole number from 1 up: '', '0', '1.5' and 'dos' all fail,
 * while ' 2 ' gives 2.
 */
export function windowNumberValue(text: string): number | null {
  const value = valueOrNull(readWholeNumber(text));
  return value !== null && value >= 1 ? value : null;
}

/**
 * A missing season blocks only a new window.
 */
export function canSaveWindow(form: WindowForm, isNew: boolean): boolean {
  if (isNew && !form.season_id) return false;
  return form.name.trim() !== '' && windowNumberValue(form.window_number) !== null;
}

/**
 * Two dates are joined by an arrow, a single one needs its label to tell opening from closing, and
 * none gives ''.
 */
function windowDatesLabel({ opens_at, closes_at }: MarketWindow): string {
  const opens = opens_at && formatDate(isoDay(opens_at));
  const closes = closes_at && formatDate(isoDay(closes_at));
  if (opens && closes) return `${opens} → ${closes}`;
  if (opens) return `${t('league.market.windowOpensAt')}: ${opens}`;
  return closes ? `${t('league.market.windowClosesAt')}: ${closes}` : '';
}

export function windowRowMeta(item: MarketWindow): string {
  return joinWithDots(
    joinFilled(' ', [t('league.market.windowNumber'), item.window_number]),
    item.season_name,
    item.is_main ? t('league.market.windowMain') : null,
    windowDatesLabel(item),
  );
}
