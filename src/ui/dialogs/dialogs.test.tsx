/*
 * Tests the dialogs from the call that raises them to the button that answers them, and the match
 * of a typed name. The first group mounts a host before each test, so its dialogs pass through the
 * store's queue. Later tests set up their own screen, for taps with a position and for the
 * fallback to the system alert. The store is shared by the whole module, so its dialogs are
 * cleared before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { renderKit } from '@test/renderKit';
import { backOutOfOverlay } from '@test/systemBack';

import { Button } from '../primitives/Button';
import { confirmaAccioDelicada, crossAlert, crossConfirm } from './alerts';
import { useAppDialogStore, type AppDialogButton } from './appDialog.store';
import { AppDialogHost } from './AppDialogHost';
import { mateixTextEscrit } from './typedName';

/**
 * The button texts are given here because `press` finds a button by its visible text.
 */
const QUESTION = { title: 'Segur?', confirmText: 'Sí', cancelText: 'No' };

/**
 * Undefined when no dialog is drawn, since the query returns null instead of throwing.
 */
const shownTitle = () => screen.queryByTestId('app-dialog-title')?.children.join('');
const press = (text: string) => fireEvent.press(screen.getByText(text));
const tapOutside = () => fireEvent.press(screen.getByTestId('app-dialog-backdrop'));

// The update is merged, so the count of hosts stays as the mounts and unmounts have left it.
beforeEach(() => useAppDialogStore.setState({ current: null, queue: [] }));

describe('with a host', () => {
  beforeEach(() => render(<AppDialogHost />));

  test('dialogs show one at a time, and one raised by an action goes to the back of the queue', async () => {
    // Neither 'Repetit' has buttons, so the check for a repeated question does not apply and both
    // are kept. Answering 'Primer' shows the first of them and queues 'Últim' behind the second.
    await act(() => {
      crossAlert('Primer', 'Missatge', [{ onPress: () => crossAlert('Últim') }]);
      crossAlert('Repetit');
      crossAlert('Repetit');
    });
    expect(screen.getByText('Missatge')).toBeOnTheScreen();

    for (const title of ['Primer', 'Repetit', 'Repetit', 'Últim']) {
      expect(shownTitle()).toBe(title);
      await press("D'acord");
    }
    expect(shownTitle()).toBeUndefined();
  });

  describe.each([
    ['a tap outside', tapOutside],
    ['the system back', backOutOfOverlay],
  ])('%s', (_name, dismiss) => {
    // Each row gives the button styles in order, then the indexes of the buttons expected to be
    // pressed.
    test.each<[string, AppDialogButton['style'][], number[]]>([
      ['presses the first cancel button', ['destructive', 'cancel', 'cancel'], [1]],
      ['presses the only button', ['default'], [0]],
      ['presses neither of two ordinary buttons', ['default', 'destructive'], []],
    ])('%s', async (_case, styles, expected) => {
      const pressed: number[] = [];
      const buttons = styles.map((style, index) => ({ style, onPress: () => pressed.push(index) }));
      await act(() => crossAlert('Avís', undefined, buttons));

      await dismiss();

      expect(pressed).toEqual(expected);
      // The dialog goes even when the dismissal pressed nothing.
      expect(shownTitle()).toBeUndefined();
    });
  });

  test.each([
    ['confirming', () => press('Sí'), true],
    ['cancelling', () => press('No'), false],
    ['dismissing', backOutOfOverlay, false],
  ])('%s answers a question', async (_name, reply, expected) => {
    const answered = jest.fn();
    await act(() => void crossConfirm(QUESTION).then(answered));
    await reply();
    // Comparing the full list of calls also catches a question that is answered twice.
    expect(answered.mock.calls).toEqual([[expected]]);
  });

  test('a question asked twice by a double tap can be agreed to only once', async () => {
    const answered = jest.fn();
    await act(() => {
      void crossConfirm(QUESTION).then(answered);
      void crossConfirm(QUESTION).then(answered);
    });
    await press('Sí');
    // The second question finds the first one showing and resolves to false at once, so its answer
    // comes before the true from the press.
    expect(answered.mock.calls).toEqual([[false], [true]]);
    expect(shownTitle()).toBeUndefined();
  });

  test('a double tap runs the action once and leaves the next dialog waiting', async () => {
    const onPress = jest.fn();
    await act(() => {
      crossAlert('Pagar?', undefined, [{ text: 'Pagar', onPress }]);
      crossAlert('Següent');
    });
    // Taken once, so that both clicks run the handler of the same render. The second then finds
    // 'Següent' as the current dialog and stops.
    const { onClick } = screen.getByTestId('app-dialog-btn-0').props;

    await act(() => {
      onClick({ nativeEvent: {} });
      onClick({ nativeEvent: {} });
    });

    expect(onPress).toHaveBeenCalledTimes(1);
    expect(shownTitle()).toBe('Següent');
  });

  test('a delicate action runs only from its confirm button, and a double tap asks once', async () => {
    const onConfirmar = jest.fn();
    const ask = () =>
      act(() =>
        confirmaAccioDelicada({
          titol: 'Treure?',
          cos: '',
          confirmar: 'Treure',
          cancellar: 'No',
          onConfirmar,
        }),
      );

    await ask();
    await backOutOfOverlay();
    expect(onConfirmar).not.toHaveBeenCalled();

    await ask();
    // This repeat resolves to false while the first question is showing, so only the first can run
    // the action.
    await ask();
    await press('Treure');
    expect(onConfirmar).toHaveBeenCalledTimes(1);
    expect(shownTitle()).toBeUndefined();
  });
});

test('a double tap answers no dialog that it has opened, and no second one, and opens none again', async () => {
  const pay = jest.fn(() => crossAlert('Pagat'));
  const ask = () => crossAlert('Segur?', undefined, [{ text: 'Sí', onPress: pay }]);
  const user = await renderKit(<Button onPress={ask}>Pagar</Button>);
  const tap = (text: string, pageY: number) =>
    user.fire(text, 'press', { nativeEvent: { pageX: 180, pageY } });

  // 'Sí' at 510 is too near the opening tap at 500 and is ignored, but at 400 it counts and opens
  // 'Pagat'. The next tap, at the same 400, is ignored in turn until the wait has passed. Once
  // 'Pagat' is closed, a tap on 'Pagar' at that spot does not ask again.
  await tap('Pagar', 500);
  await tap('Sí', 510);
  expect(pay).not.toHaveBeenCalled();
  await tap('Sí', 400);
  await tap("D'acord", 400);
  expect(shownTitle()).toBe('Pagat');
  await user.wait(400);
  await tap("D'acord", 400);
  await tap('Pagar', 400);
  expect(shownTitle()).toBeUndefined();
  await user.press('Pagar');
  expect(shownTitle()).toBe('Segur?');
});

test('once the host is gone, the system alert asks instead', async () => {
  // Presses the second button, which is the confirming one because `crossConfirm` lists cancel
  // first.
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons?.[1]?.onPress?.());
  const host = await render(<AppDialogHost />);
  await host.unmount();

  await expect(crossConfirm(QUESTION)).resolves.toBe(true);

  // The refused dialog must not stay in the store, where a host mounted later would show it.
  expect(useAppDialogStore.getState().current).toBeNull();
  alert.mockRestore();
});

// Case, accents and extra spaces are forgiven, but a missing space or a missing middle dot is not.
// A blank expected name matches nothing, not even an empty input.
test.each([
  ['  tecnificacio   MARC ', 'Tecnificació Març', true],
  ['TecnificacióMarç', 'Tecnificació Març', false],
  ['collegi', 'Col·legi', false],
  ['', '  ', false],
])('typing "%s" for "%s" matches: %s', (typed, expected, matches) => {
  expect(mateixTextEscrit(typed, expected)).toBe(matches);
});
