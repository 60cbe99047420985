/*
 * Runs list writes and sheet forms against a server made of three variables: `rows` is what it
 * stores, `load` reads it and `send` takes the writes. The tests decide how the two mocks answer,
 * tap, let time pass, and then check the calls that went out or the text on the screen. A test
 * that makes `load` slow or failing does so after the first render, so that the list has its rows
 * by then and only reloads suffer.
 */
import { onlineManager, useQuery } from '@tanstack/react-query';
import { Activity, useState } from 'react';

import { withSameId } from '@/lib/collections';
import { refusal, renderKit, slowly } from '@test/renderKit';

import { Button, CrudSheet, Input, Text, useAlertingMutation, useSheetForm } from '..';
import type { AlertingMutationOptions } from './writeOptions';

type Row = { id: number; name: string };

const KEY = ['rows'];

let rows: Row[];
let load: jest.Mock<Promise<Row[]>>;
let send: jest.Mock;

/**
 * Until something invalidates it, the data stays fresh for 30 seconds, so mounting the list again
 * does not by itself ask for a load.
 */
const useRows = () => useQuery({ queryKey: KEY, queryFn: () => load(), staleTime: 30_000 });
/**
 * `rows` is read when a load begins, not when it answers: a load that started before a write still
 * brings the old rows.
 */
const loadIn = (ms: number) => load.mockImplementation(() => slowly(rows, ms));
const loadFails = () => load.mockRejectedValue(refusal(500));

beforeEach(() => {
  // The ids equal the places 0 to 2 until a row is deleted. An id of 0 also catches code that
  // takes a falsy id for no row.
  rows = ['Aleví', 'Infantil', 'Cadet'].map((name, id) => ({ id, name }));
  load = jest.fn(async () => rows);
  send = jest.fn(async () => {});
});

// The online state belongs to the library's one shared manager, not to a render, so it would carry
// over into the next test.
afterEach(() => onlineManager.setOnline(true));

describe("a row's write", () => {
  type Options = Partial<AlertingMutationOptions<unknown, number>> & { isDelete?: boolean };

  function List({ isDelete, ...options }: Options) {
    const { data = [] } = useRows();
    const write = {
      mutationFn: (id: number) => send(id),
      invalidates: [KEY],
      subject: 'row',
      rowOf: (id: number) => id,
      rowIds: isDelete ? data.map(({ id }) => id) : undefined,
      ...options,
    };
    // The two hooks are separate senders, but they share a subject, so a row that one has written
    // is busy for the other too.
    const accept = useAlertingMutation(write);
    const reject = useAlertingMutation(write);
    return data.map(({ id, name }, place) => (
      <Text key={id}>
        <Text testID={`row-${place}`}>{accept.isBusy(id) ? `${name}…` : name}</Text>
        <Text testID={`accept-${place}`} onPress={() => accept.mutate(id)} />
        <Text testID={`reject-${place}`} onPress={() => reject.mutate(id)} />
      </Text>
    ));
  }

  // Porta unmounts the list and mounts it again with new hooks, so only what is kept outside the
  // component can still tell that a row is busy.
  function Visits(options: Options) {
    const [isHere, setHere] = useState(true);
    return (
      <>
        <Button onPress={() => setHere(!isHere)}>Porta</Button>
        {isHere ? <List {...options} /> : null}
      </>
    );
  }

  test('is told at once, and keeps its row, and no other, until the list has reloaded', async () => {
    const user = await renderKit(<Visits successAlert={{ title: 'Fet' }} />);
    loadIn(5000);
    await user.press('accept-0');
    await user.sees('Fet');
    // This tap on the row's other button, and the one on `accept-0` after the new mount, must both
    // be ignored. Hence only two calls below.
    await user.press('reject-0');
    await user.press('Porta');
    await user.press('Porta');
    await user.sees('Aleví…');
    await user.press('accept-0');
    await user.press('reject-1');
    expect(send.mock.calls).toEqual([[0], [1]]);

    // The first reload was asked for before the second write, and frees only the first row.
    await user.wait(5000);
    await user.sees('Aleví');
    await user.sees('Infantil…');
    await user.wait(5000);
    await user.sees('Infantil');
  });

  test('is not offered again after a failed reload, until a good one', async () => {
    const user = await renderKit(<List />);
    loadFails();
    await user.press('accept-0');
    await user.wait(20_000);
    await user.press('reject-0');
    expect(send).toHaveBeenCalledTimes(1);

    // No tap asks for this load: it must be tried again by itself within the six seconds, and only
    // its success frees the row.
    loadIn(0);
    await user.wait(6000);
    await user.press('reject-0');
    expect(send).toHaveBeenCalledTimes(2);
  });

  // A write takes 1000 ms and a reload 5000, so the fourth tap comes after the first answer but
  // before its reload: too early for `untilReloaded`, in time for `untilAnswered`. With `never`,
  // the writes of a row go out one after another, so by 2000 ms no more than three can have
  // started.
  test.each([
    ['untilReloaded', 1],
    ['untilAnswered', 2],
    ['never', 3],
  ] as const)('that is busy %s sends %i of four taps', async (busy, sent) => {
    const user = await renderKit(<List busy={busy} />);
    send.mockImplementation(() => slowly(null, 1000));
    loadIn(5000);
    await user.pressAll(['accept-0', 'accept-0', 'reject-0']);
    await user.wait(1000);
    await user.press('accept-0');
    await user.wait(1000);
    expect(send).toHaveBeenCalledTimes(sent);
  });

  test('that sets a value goes out after the earlier one of its row, whatever came of that', async () => {
    const user = await renderKit(<List busy="never" />);
    // Only the first call is slow and fails; later ones get the instant answer from `beforeEach`.
    // The second write of row 0 waits for that failure, while row 1 does not.
    send.mockImplementationOnce(() => slowly(null, 1000).then(() => Promise.reject(refusal(500))));
    await user.press('accept-0');
    await user.press('reject-0');
    await user.press('accept-1');
    expect(send.mock.calls).toEqual([[0], [1]]);
    await user.wait(1000);
    expect(send.mock.calls).toEqual([[0], [1], [0]]);
  });

  test.each([
    ['does not keep its row busy', async () => null],
    ['lost its answer', () => Promise.reject(refusal(500))],
  ])('shows after a failed reload, also when it %s', async (_, answer) => {
    const user = await renderKit(<List busy="never" />);
    // The name is stored before the answer, so even a rejected write has changed the list and
    // needs a good reload.
    send.mockImplementation(() => {
      rows = [{ id: 0, name: 'Benjamí' }];
      return answer();
    });
    loadFails();
    await user.press('accept-0');
    loadIn(0);
    await user.wait(6000);
    await user.sees('Benjamí');
  });

  test('ignores the tap on the row that slid under the finger', async () => {
    send.mockImplementation(async (id) => (rows = rows.filter((row) => row.id !== id)));
    const user = await renderKit(<List isDelete />);
    await user.press('accept-0');
    // The deletion moves id 1 to place 0, which starts the 700 ms pause of `usePause`. A tap after
    // 300 ms falls within it; after 300 + 400 ms the same place may send id 1.
    await user.wait(300);
    await user.press('accept-0');
    expect(send.mock.calls).toEqual([[0]]);

    await user.wait(400);
    await user.press('accept-0');
    expect(send.mock.calls).toEqual([[0], [1]]);
  });

  test('repeated faster than the list loads still moves the screen, and only forwards', async () => {
    let count = 0;
    send.mockImplementation(async () => (rows = [{ id: 0, name: String((count += 1)) }]));
    const user = await renderKit(<List busy="never" />);
    loadIn(1500);

    // Each number is the count that the load on screen had read when it began. Taps come 900 ms
    // apart and a load takes 1500, so if every tap restarted the load, none would finish and
    // 'Aleví' would stay. The screen may lag or repeat a number, but must not go back.
    const shown: string[] = [];
    for (let tap = 0; tap < 6; tap += 1) {
      await user.press('accept-0');
      await user.wait(900);
      shown.push(...user.texts('row-0'));
    }
    expect(shown).toEqual(['Aleví', '1', '2', '2', '3', '5']);
    await user.wait(3000);
    await user.sees('6');
  });

  test('reloads once for two keys that begin the same entry', async () => {
    // The empty key is a prefix of every key, so both match the list. The two loads are the first
    // one and a single reload.
    const user = await renderKit(<List invalidates={[KEY, []]} />);
    await user.press('accept-0');
    expect(load).toHaveBeenCalledTimes(2);
  });
});

describe('a sheet', () => {
  function Editor({ list }: { list: ReturnType<typeof useRows> }) {
    const editor = useSheetForm({
      blank: { name: '' },
      edits: {
        source: list,
        find: withSameId<Row>,
        toForm: ({ name }) => ({ name }),
      },
      // The form has only the name, so the id comes from the record. Together they have the shape
      // of a `Row`, which `store` can take as sent.
      mutationFn: ({ form, item }) => send({ id: item?.id, ...form }),
      invalidates: [KEY],
      errorText: () => 'No s’ha desat',
    });
    return (
      <>
        {list.data?.map((row) => (
          <Text key={row.id} testID={`edit-${row.id}`} onPress={() => editor.openFor(row)} />
        ))}
        <CrudSheet {...editor.sheet} title="Categoria" testID="sheet">
          <Input
            value={editor.form.name}
            onChangeText={(name) => editor.change({ name })}
            testID="name"
          />
        </CrudSheet>
      </>
    );
  }

  function Page() {
    return <Editor list={useRows()} />;
  }

  // A hidden `Activity` keeps the state of its page but cleans up its effects, so an open sheet
  // remains while its subscriptions stop.
  function CoverablePage() {
    const [isCovered, setCovered] = useState(false);
    return (
      <>
        <Button onPress={() => setCovered(!isCovered)}>Porta</Button>
        <Activity mode={isCovered ? 'hidden' : 'visible'}>
          <Page />
        </Activity>
      </>
    );
  }

  type User = Awaited<ReturnType<typeof renderKit>>;

  // Builds a new array instead of changing the old one, which a load already under way may still
  // hold.
  const store = (saved: Row) => (rows = rows.map((row) => (row.id === saved.id ? saved : row)));
  const nameIn = async (user: User) => (await user.sees('name')).props.value;

  // Returns once Desar is pressed, without waiting for a slow answer, so a test can act while the
  // save is in flight.
  async function rename(user: User, id: number, name: string) {
    await user.press(`edit-${id}`);
    await user.type('name', name);
    await user.press('Desar');
  }

  test.each([
    ['its reload', 0, 5000],
    ['its answer', 5000, 0],
  ])('opened again while a save awaits %s fills from what was saved', async (_, saveMs, loadMs) => {
    const user = await renderKit(<Page />);
    send.mockImplementation(async (saved) => store(await slowly(saved, saveMs)));
    loadIn(loadMs);
    await rename(user, 0, 'Aleví A');
    // An instant save has closed the sheet by itself already.
    if (saveMs > 0) await user.press('sheet-close');

    await user.press('edit-0');
    await user.seesNo('Desar');
    await user.wait(5000);
    expect(await nameIn(user)).toBe('Aleví A');
  });

  test('covered while a save awaits its answer does not fill from the old values', async () => {
    const user = await renderKit(<CoverablePage />);
    send.mockImplementation(async (saved) => store(await slowly(saved)));
    loadIn(1000);
    await rename(user, 0, 'Aleví A');
    await user.press('sheet-close');
    await user.press('edit-0');
    await user.press('Porta');
    await user.wait(2000);
    await user.press('Porta');
    await user.seesNo('name');
    await user.wait(1000);
    expect(await nameIn(user)).toBe('Aleví A');
  });

  test('shows a failed reload in place of the old values, and no later load undoes typing', async () => {
    const user = await renderKit(<Page />);
    send.mockImplementation(async (saved) => store(saved));
    loadFails();
    await rename(user, 0, 'Aleví A');
    await user.press('edit-0');
    await user.seesNo('name');

    loadIn(0);
    await user.press('Tornar-ho a provar');
    expect(await nameIn(user)).toBe('Aleví A');
    await user.type('name', 'Aleví B');
    // Stands for a change made elsewhere: the refetch below brings a name that differs from both
    // the saved and the typed one.
    store({ id: 0, name: 'Benjamí' });
    void user.queryClient.refetchQueries();
    await user.settle();
    expect(await nameIn(user)).toBe('Aleví B');
  });

  test('does not fill from the old values when the connection went with the answer to a save', async () => {
    const user = await renderKit(<Page />);
    send.mockRejectedValue(new TypeError('Network request failed'));
    loadFails();
    // By default React Query pauses a fetch while offline instead of failing it, so the form
    // cannot count on a reload error to hold back the old values.
    onlineManager.setOnline(false);
    await rename(user, 0, 'Aleví A');
    await user.press('sheet-close');
    await user.press('edit-0');
    await user.seesNo('name');
  });

  test.each([
    ['closes', 'the same text', 'Aleví A', []],
    ['stays open', 'a correction', 'Aleví B', ['Categoria', 'Desar']],
  ])('%s after a save during which %s was typed', async (_, __, name, shown) => {
    const user = await renderKit(<Page />);
    send.mockImplementation(async (saved) => store(await slowly(saved)));
    await rename(user, 0, 'Aleví A');
    // The save has already left with 'Aleví A'. Typing the same text leaves nothing unsaved,
    // whereas closing on 'Aleví B' would lose the correction.
    await user.type('name', name);
    await user.wait(2000);
    expect(user.texts('sheet')).toEqual(shown);
  });

  test.each([
    ['success', () => null, []],
    ['failure', () => Promise.reject(refusal(500)), ['Error', 'No s’ha desat']],
  ])("is left alone by an earlier opening's late %s", async (_, answer, alert) => {
    const user = await renderKit(<Page />);
    send.mockImplementationOnce(() => slowly(null).then(answer));
    await rename(user, 0, 'Aleví A');
    await user.press('sheet-close');
    await user.press('edit-1');
    await user.type('name', 'Infantil B');
    await user.wait(2000);

    // A late failure is still told, or the user would believe row 0 saved, but neither outcome may
    // close or refill the sheet now open for row 1.
    expect(user.texts('app-dialog').slice(0, 2)).toEqual(alert);
    expect(user.texts('sheet')).toEqual(['Categoria', 'Desar']);
    expect(await nameIn(user)).toBe('Infantil B');
  });
});
