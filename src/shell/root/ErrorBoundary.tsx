/*
 * Catches what its descendants throw while drawing and shows the error in place of the whole tree.
 * React first derives the state that switches to the error page, then reports the component stack,
 * which the page adds in a second draw. Errors in event handlers and promises do not come through
 * here.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { SHELL_BACKGROUND } from '../shellBackground';

type Props = { children: ReactNode };
type State = { error: Error | null; info: string };

/** The last resort when drawing fails. It uses nothing of the kit, which may be what broke. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { error: null, info: '' };

  /**
   * Anything can be thrown, so a value that is not an `Error` is wrapped: `throw 'x'` is shown as
   * "Error: x".
   */
  static getDerivedStateFromError(thrown: unknown): State {
    return { error: thrown instanceof Error ? thrown : new Error(String(thrown)), info: '' };
  }

  override componentDidCatch(error: Error, info: ErrorInfo) {
    this.setState({ info: info.componentStack ?? '' });
    console.error('[ErrorBoundary]', error, info);
  }

  override render() {
    const { error, info } = this.state;
    // Nothing sets `error` back to null, so the error page stays until the boundary is mounted
    // anew.
    if (!error) return this.props.children;

    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Text style={styles.title}>App crash</Text>
        <Text style={styles.message} selectable>
          {`${error.name}: ${error.message}`}
        </Text>
        <Text style={styles.stack} selectable>
          {error.stack}
        </Text>
        {info !== '' && (
          <Text style={styles.stack} selectable>
            {info}
          </Text>
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: SHELL_BACKGROUND },
  content: { gap: 16, paddingHorizontal: 20, paddingVertical: 64 },
  title: { color: '#FF6B6B', fontSize: 22, fontWeight: '700' },
  message: { color: '#FDFDFD', fontSize: 15 },
  stack: { color: '#B8C2D9', fontFamily: 'monospace', fontSize: 11 },
});
