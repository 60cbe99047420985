import { act, fireEvent, screen } from '@testing-library/react-native';

/** A test id, a visible text, an accessibility label or a placeholder, tried in that order. */
export type Target = string | RegExp;

type Element = ReturnType<typeof screen.getByTestId>;

const STEP_MS = 20;
const QUIET_STEPS = 3;
const PATIENCE_MS = 1000;

function findAll(target: Target): Element[] {
  for (const query of [
    screen.queryAllByTestId,
    screen.queryAllByText,
    screen.queryAllByLabelText,
    screen.queryAllByPlaceholderText,
  ]) {
    const found = query(target);
    if (found.length > 0) return found;
  }
  return [];
}

function modalDepth(element: Element | null): number {
  return element ? Number(element.type === 'Modal') + modalDepth(element.parent) : 0;
}

/** Of several matches a user reaches the one in the topmost sheet or dialog, else the first. */
function topmost(elements: Element[]) {
  const inModals = elements.filter((element) => modalDepth(element) > 0);
  const depth = Math.max(...inModals.map(modalDepth));
  return inModals.findLast((element) => modalDepth(element) === depth) ?? elements[0];
}

function textOf(node: Element | string): string {
  return typeof node === 'string' ? node : node.children.map(textOf).join('');
}

/** The texts on screen in reading order; with a target, those inside it. */
function texts(inside?: Target) {
  const container = inside === undefined ? undefined : topmost(findAll(inside));
  const isInside = (element: Element | null): boolean =>
    element !== null && (element === container || isInside(element.parent));
  return screen
    .queryAllByText(/./)
    .filter((element) => inside === undefined || isInside(element))
    .map(textOf);
}

function failure(message: string, caller: (...args: never[]) => unknown) {
  const error = new Error(`${message}\nOn screen: ${texts().join(' | ')}`);
  Error.captureStackTrace(error, caller);
  return error;
}

/** Someone holding the phone. After each action they wait until `activity` has stopped changing. */
export function createUser(activity: () => unknown) {
  const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  async function settle() {
    for (let quiet = 0, steps = 0; quiet < QUIET_STEPS; steps += 1) {
      if (steps > 500) throw new Error('The app never stopped sending requests.');
      const before = activity();
      await advance(STEP_MS);
      quiet = activity() === before ? quiet + 1 : 0;
    }
  }

  /** Long enough for a debounce or a closing sheet; longer waits are spelled out with `wait`. */
  async function eventually(holds: () => boolean) {
    for (let waited = 0; waited < PATIENCE_MS && !holds(); waited += 100) await advance(100);
    return holds();
  }

  async function sees(target: Target) {
    await eventually(() => findAll(target).length > 0);
    const element = topmost(findAll(target));
    if (!element) throw failure(`Cannot see ${target}.`, sees);
    return element;
  }

  async function seesNo(target: Target) {
    if (await eventually(() => findAll(target).length === 0)) return;
    throw failure(`Still sees ${target}.`, seesNo);
  }

  async function fire(target: Target | Element, event: string, ...data: unknown[]) {
    const element =
      typeof target === 'string' || target instanceof RegExp ? await sees(target) : target;
    await fireEvent(element, event, ...data);
    await settle();
  }

  const press = (target: Target | Element) =>
    fire(target, 'press', { nativeEvent: {}, preventDefault() {}, stopPropagation() {} });

  return {
    settle,
    eventually,
    sees,
    seesNo,
    texts,
    fire,
    all: findAll,
    press,
    type: (target: Target | Element, text: string) => fire(target, 'changeText', text),
    toggle: (target: Target | Element, value: boolean) => fire(target, 'valueChange', value),

    async pressAll(targets: readonly Target[]) {
      for (const target of targets) await press(target);
    },

    /** Lifts a `hold` or another override, and waits for what follows. */
    async letThrough(release: () => void) {
      release();
      await settle();
    },

    async wait(ms: number) {
      await advance(ms);
      await settle();
    },

    /** Nothing is laid out here, so a long list holds only its first rows until this is done. */
    async scrollToEnd() {
      const list = screen.container
        .queryAll(({ type, props }) => type === 'RCTScrollView' && props.getItem !== undefined)
        .at(-1);
      if (!list) throw new Error('There is no list on screen.');
      await fireEvent(list, 'layout', { nativeEvent: { layout: { width: 360, height: 740 } } });
      await fireEvent(list, 'contentSizeChange', 360, 740);
      for (let drawn = 0; drawn !== texts().length;) {
        drawn = texts().length;
        await advance(100);
      }
    },

    async pullToRefresh() {
      const control = screen.container.queryAll(({ type }) => type === 'RCTRefreshControl').at(-1);
      if (!control) throw new Error('Nothing on screen can be pulled to refresh.');
      await fireEvent(control, 'refresh');
      await settle();
    },
  };
}
