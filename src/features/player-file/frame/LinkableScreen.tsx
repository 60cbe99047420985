import { createContext, use, useRef, useMemo, type ComponentProps, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { FilaRessaltada } from '@/shell/highlight/FilaRessaltada';
import { Screen, space, type ScreenProps, type ScreenScrollRef } from '@/ui';

type RowProps = ComponentProps<typeof FilaRessaltada>;

const ScrollRefs = createContext<Pick<RowProps, 'scrollRef' | 'interiorRef'>>({});

/** The body of a tab that a link can open on one of its `LinkableRow`s. */
export function LinkableScreen({ children, ...props }: ScreenProps) {
  const scrollRef = useRef<ScreenScrollRef>(null);
  const interiorRef = useRef<ComponentRef<typeof View>>(null);
  const refs = useMemo(() => ({ scrollRef, interiorRef }), []);

  return (
    <Screen embedded refreshable scrollRef={scrollRef} {...props}>
      <View ref={interiorRef} collapsable={false} style={styles.interior}>
        <ScrollRefs value={refs}>{children}</ScrollRefs>
      </View>
    </Screen>
  );
}

/** While active it is highlighted and scrolled into view. */
export function LinkableRow(props: Pick<RowProps, 'actiu' | 'testID' | 'children'>) {
  return <FilaRessaltada {...use(ScrollRefs)} {...props} />;
}

const styles = StyleSheet.create({
  interior: { flexGrow: 1, gap: space.lg },
});
