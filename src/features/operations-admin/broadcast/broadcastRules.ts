import { isPathSegment, type BroadcastBody, type BroadcastResult } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';

export type Broadcast = {
  title: string;
  message: string;
  sendsEmail: boolean;
  /** The path that a tap on the notification opens; empty for none. */
  destination: string;
  /** The destination is a content page, which may not have been picked yet. */
  toPage: boolean;
};

export const BLANK_BROADCAST: Broadcast = {
  title: '',
  message: '',
  sendsEmail: true,
  destination: '',
  toPage: false,
};

export const NOTIFICATION_TARGETS: { value: string; label: string }[] = [
  { value: '', label: t('admin.notifications.noScreen') },
  { value: routes.agenda(), label: t('admin.notifications.screenAgenda') },
  { value: routes.account.home, label: t('admin.notifications.screenAccount') },
  { value: routes.home, label: t('admin.notifications.screenHome') },
];

/** The slug stays one segment, so that no page can send every user to another screen. */
export function pageTargets(pages: readonly { slug?: string | null; title?: string | null }[]) {
  return pages.flatMap(({ slug, title }) =>
    slug && isPathSegment(slug)
      ? { value: `/pagines/${encodeURIComponent(slug)}`, label: title || slug }
      : [],
  );
}

export function canSend({ title, message }: Broadcast): boolean {
  return title.trim() !== '' && message.trim() !== '';
}

export function broadcastBody({
  title,
  message,
  sendsEmail,
  destination,
}: Broadcast): BroadcastBody {
  return {
    title: title.trim(),
    body: message.trim(),
    target: 'all',
    screen: destination || undefined,
    send_email: sendsEmail,
    email_subject: title.trim(),
  };
}

export function sentLines(result: BroadcastResult | null | undefined): string[] {
  return [
    t('admin.notifications.sentPush', { count: result?.sent_push ?? 0 }),
    t('admin.notifications.sentEmail', { count: result?.sent_email ?? 0 }),
  ];
}
