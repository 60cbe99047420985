import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { todayLocalISO } from '@/lib/dates';
import { onForeground } from '@/platform/appState';

/**
 * What `read` gives, read again whenever the user comes back to the screen, which may have stayed
 * open for hours behind another tab or with the app in the background.
 */
export function useWhenSeen<Value>(read: () => Value): Value {
  const [value, setValue] = useState(read);

  useFocusEffect(
    useCallback(() => {
      const update = () => setValue(read);
      update();
      return onForeground(update);
    }, [read]),
  );
  return value;
}

const readToday = () => todayLocalISO();

/** Today's date, also on a screen that was left open overnight. */
export function useToday(): string {
  return useWhenSeen(readToday);
}
