/*
 * Lets the user choose when reminders are sent, saving each choice as soon as it is pressed. The
 * screen loads the preferences and hands them to the form, which keeps no copy of its own. A press
 * sends just the changed field, and once it is accepted the preferences are invalidated, so the
 * new value comes back to the form through the query.
 */
import { useQuery } from '@tanstack/react-query';

import { notificationPreferencesApi, queryKeys, type NotificationPreferences } from '@/api-client';
import { notificationPreferencesQuery } from '@/queries/notificationPreferences';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Card,
  ChipChoice,
  Field,
  FormSection,
  LoadFailedState,
  Notice,
  Section,
  Text,
  ToggleRow,
  useAlertingMutation,
} from '@/ui';

/**
 * The values are minutes, as the preference fields hold them: 48 h is 48 × 60 = 2880.
 */
const SESSION_REMINDER_OPTIONS = [
  { value: 30, label: '30 min' },
  { value: 60, label: '1 h' },
  { value: 120, label: '2 h' },
  { value: 720, label: '12 h' },
  { value: 1440, label: '24 h' },
  { value: 2880, label: '48 h' },
];

/**
 * Zero is a real choice here and means no reminder. This reminder has no toggle of its own, so the
 * option has to be in the list.
 */
const CONFIRMATION_REMINDER_OPTIONS = [
  { value: 0, label: 'No avisar' },
  { value: 360, label: '6 h' },
  { value: 720, label: '12 h' },
  { value: 1440, label: '1 dia' },
  { value: 2880, label: '2 dies' },
  { value: 4320, label: '3 dies' },
];

export function NotificationsScreen() {
  const query = useQuery(notificationPreferencesQuery());
  // Data from an earlier load outlives a failed reload, so the error state appears only when there
  // is nothing at all to show.
  const preferences = query.data;

  return (
    <BackScreen
      title="Notificacions"
      fallback={routes.account.home}
      loading={query.isLoading}
      refreshable
    >
      {preferences ? (
        <Reminders preferences={preferences} />
      ) : (
        <LoadFailedState onRetry={() => void query.refetch()} />
      )}
    </BackScreen>
  );
}

/** There is no save button, so a press made while another is on its way must go out too. */
function useChangePreference() {
  // Invalidating the preferences is what makes an accepted change visible, since no value is set
  // locally.
  return useAlertingMutation({
    mutationFn: (change: Partial<NotificationPreferences>) =>
      notificationPreferencesApi.update(change),
    invalidates: [queryKeys.notifications.preferences()],
    subject: 'notification preferences',
    // The row is named after the changed field: `{ session_reminder_minutes_before: 60 }` gives
    // `session_reminder_minutes_before`, whatever the value is.
    rowOf: (change) => Object.keys(change).join(),
    busy: 'never',
    errorAlert: { fallbackText: "No s'ha pogut desar." },
  }).mutate;
}

/**
 * Each control shows the loaded value, so a refused change needs no undoing: the old choice was
 * never deselected.
 */
function Reminders({ preferences }: { preferences: NotificationPreferences }) {
  const change = useChangePreference();
  // A missing or null setting counts as off.
  const isEnabled = Boolean(preferences.session_reminder_enabled);

  // While the reminder is off the minutes field is hidden and the toggle becomes the last row,
  // hence `last={!isEnabled}`. Switching it off sends only the flag and leaves the chosen minutes
  // out of the request.
  return (
    <>
      <FormSection title="Recordatori de sessió">
        <ToggleRow
          label="Activat"
          sub="Avís abans que comenci la pròxima sessió."
          value={isEnabled}
          onChange={(enabled) => change({ session_reminder_enabled: enabled })}
          last={!isEnabled}
        />
        {isEnabled ? (
          <Field label="Quant abans?" last>
            <ChipChoice
              size="sm"
              options={SESSION_REMINDER_OPTIONS}
              value={preferences.session_reminder_minutes_before}
              onChange={(minutes) => change({ session_reminder_minutes_before: minutes })}
              testIDPrefix="session-reminder"
            />
          </Field>
        ) : null}
      </FormSection>
      <Section title="Confirmació d'assistència">
        <Card gap="md">
          <Text variant="small">
            {"Recordatori per dir si el jugador vindrà o no, perquè l'entrenador pugui comptar."}
          </Text>
          <Field label="Quant abans?" inline>
            <ChipChoice
              size="sm"
              options={CONFIRMATION_REMINDER_OPTIONS}
              value={preferences.confirmation_reminder_minutes_before}
              onChange={(minutes) => change({ confirmation_reminder_minutes_before: minutes })}
              testIDPrefix="confirmation-reminder"
            />
          </Field>
        </Card>
      </Section>
      <Notice>
        <Text variant="small" tone="primary">
          {"S'enviaran per "}
          <Text weight={700}>push</Text>
          {
            ' al teu dispositiu i, opcionalment, un correu de resum. Pots canviar-ho en qualsevol moment.'
          }
        </Text>
      </Notice>
    </>
  );
}
