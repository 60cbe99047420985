/*
 * Lets an admin write a notification, choose what a tap on it opens, and send it to everybody. The
 * form, the sending and its result live in `useBroadcast`; this screen turns each input into a
 * partial change of that form. The destination is picked in one step for the fixed screens, and in
 * two for a content page, whose list is loaded when it is needed. A success notice with the counts
 * appears under the button.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { View } from 'react-native';

import { t } from '@/i18n';
import { publicPagesQuery } from '@/queries/publicSite';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Button,
  Card,
  ChipChoice,
  Field,
  Input,
  Notice,
  Text,
  ToggleRow,
  type ScreenScrollRef,
} from '@/ui';

import { canSend, NOTIFICATION_TARGETS, pageTargets, sentLines } from './broadcastRules';
import { useBroadcast } from './useBroadcast';

/**
 * Marks the page chip and isn't a path itself: `chooseDestination` turns it into `toPage`, so it
 * doesn't end up as the destination.
 */
const A_PAGE = 'page';
const DESTINATIONS = [
  ...NOTIFICATION_TARGETS,
  { value: A_PAGE, label: t('admin.notifications.screenPage') },
];

export function AdminNotificacionsScreen() {
  const { form, change, send, isSending, result } = useBroadcast();
  // Used to bring the result into view once it has been laid out.
  const scroll = useRef<ScreenScrollRef>(null);

  // Going to a page clears the destination, or the path of the screen chosen before would still be
  // sent. Until a page is picked it stays empty, and the notification then goes out with no screen
  // to open.
  function chooseDestination(value: string) {
    const toPage = value === A_PAGE;
    change({ toPage, destination: toPage ? '' : value });
  }

  // While `toPage` is set the chips show the page choice whatever the destination is. An empty
  // destination would otherwise light up the "no screen" chip, whose value is also empty.
  return (
    <BackScreen
      title={t('admin.notifications.title')}
      fallback={routes.admin.home}
      scrollRef={scroll}
    >
      <Card pad={0}>
        <Field label={t('admin.notifications.messageTitle')}>
          <Input
            value={form.title}
            onChangeText={(title) => change({ title })}
            placeholder={t('admin.notifications.titlePlaceholder')}
            testID="notif-title"
          />
        </Field>
        <Field label={t('admin.notifications.messageBody')}>
          <Input
            multiline
            minHeight={100}
            value={form.message}
            onChangeText={(message) => change({ message })}
            placeholder={t('admin.notifications.bodyPlaceholder')}
            testID="notif-body"
          />
        </Field>
        <Field label={t('admin.notifications.destinationScreen')}>
          <ChipChoice
            options={DESTINATIONS}
            value={form.toPage ? A_PAGE : form.destination}
            onChange={chooseDestination}
          />
        </Field>
        {form.toPage ? (
          <Field label={t('admin.notifications.pickPage')}>
            <PageChoice
              value={form.destination}
              onChange={(destination) => change({ destination })}
            />
          </Field>
        ) : null}
        <ToggleRow
          last
          label={t('admin.notifications.sendEmail')}
          value={form.sendsEmail}
          onChange={(sendsEmail) => change({ sendsEmail })}
          testID="notif-email-toggle"
        />
      </Card>
      <Button
        size="lg"
        full
        icon="send"
        disabled={!canSend(form)}
        loading={isSending}
        onPress={send}
        testID="notif-send-btn"
      >
        {t('admin.notifications.send')}
      </Button>
      {result ? (
        // It appears below the fold, and is the only word that the notification went out.
        <View onLayout={() => scroll.current?.scrollToEnd()}>
          <Notice tone="success" title={t('admin.notifications.sent')} testID="notif-result">
            {sentLines(result).map((line) => (
              <Text key={line} variant="small">
                {line}
              </Text>
            ))}
          </Notice>
        </View>
      ) : null}
    </BackScreen>
  );
}

/**
 * Mounted only while the page chip is chosen, so the pages aren't requested before that.
 */
function PageChoice(choice: { value: string; onChange: (destination: string) => void }) {
  const { data: pages = [] } = useQuery(publicPagesQuery());
  const options = pageTargets(pages);
  // Looks at the options, not the pages: pages whose slug can't form a path segment are left out,
  // so a list that isn't empty may still offer nothing.
  if (options.length === 0) return <Text variant="small">{t('admin.notifications.noPages')}</Text>;

  // `choice` already has the `value` and `onChange` that the chips take.
  return <ChipChoice options={options} {...choice} />;
}
